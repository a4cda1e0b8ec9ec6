import type { EndToEndTest } from './run';

const NUMBER = '9000000001';
const WRONG = 'Wrong code. Check the SMS and try again.';

export const tests: EndToEndTest[] = [
  {
    name: 'a new player mistypes the code, pastes it from the SMS and stands in the lobby',
    builds: ['web', 'free'],
    async run({ control, phone }) {
      const { page, press, see, type, letPass } = await phone();
      await type('Mobile number', `+91 ${NUMBER}`);
      await press('Get Started');
      await press('Digit 1 of 4');
      const code = await control<string>('code', { mobile: NUMBER });
      await page.keyboard.type(code === '1111' ? '2222' : '1111');
      await press('Verify');
      await see(WRONG);
      // For half a second after a press nothing is sent again.
      await letPass(500);
      await page.keyboard.insertText(code);
      await see('My Games');
      await page.reload();
      await see('My Games');
    },
  },
  {
    name: 'a server that fails and an account that is locked say so',
    async run({ control, phone }) {
      const { press, see, type } = await phone();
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
