/*
 * Drives the sign-in screen on phones that start signed out, using `control` to read the SMS code
 * or to prepare server failures before the app asks for a code.
 */
import type { EndToEndTest } from './run';

const NUMBER = '9000000001';
const WRONG = 'Wrong code. Check the SMS and try again.';

export const tests: EndToEndTest[] = [
  {
    name: 'a new player can sign in with the code from the SMS after entering a wrong one',
    builds: ['web', 'free'],
    async run({ control, phone }) {
      const { page, press, see, type, skipTime } = await phone();
      await type('Mobile number', `+91 ${NUMBER}`);
      await press('Get Started');
      await press('Digit 1 of 4');
      const code = await control<string>('code', { mobile: NUMBER });
      // Must differ from the real code: if that is 1111, 2222 is typed, otherwise 1111.
      await page.keyboard.type(code === '1111' ? '2222' : '1111');
      await press('Verify');
      await see(WRONG);
      // The app ignores further attempts within half a second.
      await skipTime(500);
      // Inserts all digits in one input event, without key presses, unlike the wrong code above.
      await page.keyboard.insertText(code);
      await see('My Games');
      // The session must survive a restart of the page.
      await page.reload();
      await see('My Games');
    },
  },
  {
    name: 'the sign-in screen shows a server error and a locked account',
    async run({ control, phone }) {
      const { press, see, type } = await phone();
      // Expected to affect only the first request, so that the second press reaches the lock.
      await control('fail', { path: 'api/auth/v4/getOTP' });
      await control('block', { mobile: NUMBER, as: 'locked' });
      await type('Mobile number', NUMBER);
      await press('Get Started');
      await see('Something went wrong. Try again');
      await press('Get Started');
      await see('Your login is locked');
    },
  },
];
