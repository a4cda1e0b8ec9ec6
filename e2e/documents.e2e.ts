/*
 * Takes players through the KYC with documents and bank accounts that are at first refused, and
 * checks that they can recover without starting over. The tests prepare the backend with control
 * calls, act in the app, and then compare what the app shows with what the backend has recorded.
 * The order matters: a failure or a special answer has to be set before the press that sends the
 * request, and a wait for a short event has to begin before the press that causes it.
 */
import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { expectWalletChanges, tapTwice } from './game';
import type { EndToEndTest } from './run';
import type { Player, TestEnvironment } from './testEnvironment';

/**
 * Read once when the module loads, with a path relative to the working directory, so the tests
 * have to be started from the directory that contains "kyc".
 */
const picture = readFileSync('kyc/assets/pictures/samplePan.webp');

/** Opens the first screen of the KYC. */
async function openKyc(environment: TestEnvironment, mobile: string): Promise<Player> {
  const player = await environment.phone({ signedIn: mobile, knowsRules: true });
  await player.press('Open menu');
  await player.press('Verify KYC');
  await player.see('Complete your KYC');
  return player;
}

/**
 * Chooses a picture file for one side of a document. The file name decides how the backend reads
 * it.
 */
async function chooseFile(player: Player, side: string, name: string): Promise<void> {
  await player.press(side);
  // The wait begins before the press, because the event could otherwise be over before anybody
  // listens. It is awaited after the press, since it can't end earlier.
  const chooser = player.page.waitForEvent('filechooser');
  await player.press('Choose a file');
  // The bytes are the same for all names, so a test chooses the outcome by the name alone.
  await (await chooser).setFiles({ name, mimeType: 'image/webp', buffer: picture });
  await player.press('Use this');
}

/**
 * One picture as the backend reports it, in the order of arrival.
 */
interface Sent {
  name: string;
  type: string;
  size: number;
}

export const tests: EndToEndTest[] = [
  {
    name: 'a driving licence is verified with the corrected details, after a bad picture and a server error',
    async run(environment) {
      const mobile = '9000000181';
      await environment.control('kycWorkflow', { event: 'PARALLEL_', workflow: 'sequential' });
      await environment.control('signIn', { mobile });
      // The PAN is there before the app opens, so the test can go straight to the second document.
      await environment.control('kycDocument', { mobile, method: 'pan' });
      const player = await openKyc(environment, mobile);
      await player.press('Choose');
      await player.press('Driving licence');
      await player.press('Upload licence');

      await chooseFile(player, 'Front side', 'unreadable.webp');
      await chooseFile(player, 'Back side', 'back.webp');
      await player.press('Continue');
      await player.see('We could not read the picture. Please take another one.');
      // Only the front side is replaced. The app keeps the back side and sends it again.
      await chooseFile(player, 'Re-upload, Front side', 'barred.webp');
      // Makes the next check fail on the server. The following press of "Continue" has to work
      // with the pictures that are already chosen.
      await environment.control('fail', { path: 'kyc/gateway/guardian/v1/documents/extract' });
      await player.press('Continue');
      await player.see('We could not check your driving licence. Please try again.');
      await player.press('Continue');

      // The state that was read from the card doesn't allow cash games. The player corrects it.
      await player.see('Games for cash are not allowed in Assam.');
      await player.press('Change it');
      await player.press(/^State, /);
      await player.press('Karnataka');
      await player.press('Go on');
      await player.type('Licence', 'KA0120110062821');
      await player.press('Yes, submit');
      await player.see('Your driving licence is verified');
      // The number and the state shown are the ones that the player entered, not those read from
      // the card.
      await player.see('Licence • KA0120110062821');
      await player.see('KARNATAKA');

      const sent = await environment.control<Sent[]>('kycPictures');
      // "Continue" was pressed three times, but the list holds two pairs: the unreadable front
      // with the back, and the replaced front with the same back. The request that got the server
      // error adds nothing to it.
      assert.deepEqual(
        sent.map(({ name }) => name),
        ['unreadable.webp', 'back.webp', 'barred.webp', 'back.webp'],
      );
    },
  },
  {
    name: 'a player who has refused access in DigiLocker is told what to do, and can then allow it',
    async run(environment) {
      const player = await openKyc(environment, '9000000182');
      const pages = player.page.frameLocator('iframe');
      // Goes from the KYC screen to the last DigiLocker page and presses the given button there.
      // It needs the "Choose" button on the screen, so each call has to start with the earlier
      // dialogs closed.
      const answerInDigiLocker = async (last: string) => {
        await player.press('Choose');
        await player.press('Aadhaar with DigiLocker');
        await player.press('Open DigiLocker');
        // The app ignores touches on a page that has just opened. Playwright notices that only from
        // outside the iframe.
        await player.page.locator('iframe').click({ trial: true });
        // All these pages have a button with the same name. Waiting for the title of each page
        // keeps a click from landing on the page before.
        for (const title of ['Sign in', 'We have sent', 'Your phone', 'Enter your PIN']) {
          await pages.getByText(title).waitFor();
          await pages.getByRole('button', { name: 'Continue' }).click();
        }
        await pages.getByRole('button', { name: last }).click();
      };

      // The player cancels the start, so its late failure shows no error.
      const path = 'kyc/gateway/guardian/v1/documents/verify/initiate';
      // The delay of two seconds leaves time to see "Loading..." and to cancel before the failure
      // arrives.
      await environment.control('fail', { path, delay: 2000 });
      const failure = player.page.waitForResponse(/verify\/initiate/);
      await player.press('Choose');
      await player.press('Aadhaar with DigiLocker');
      await player.press('Open DigiLocker');
      await player.see('Loading...');
      await player.page.keyboard.press('Escape');
      // Going on before the late reply has arrived would leave the cancelled start untested.
      await failure;
      // Closes the card, which is still open.
      await player.press('Address');

      await answerInDigiLocker('Deny');
      await player.see('Nothing was shared. Allow it, or choose another document.');
      await player.press('Okay');
      await answerInDigiLocker('Allow');
      await pages.getByText('You can go back now.').waitFor();
      // The player returns from the last DigiLocker page by going back in the history, without a
      // button of the app.
      await player.page.goBack();
      await player.see('Aadhaar • XXXXXXXX2346');
    },
  },
  {
    name: 'a bank account of another person is refused, and the player’s own one is accepted',
    async run(environment) {
      const player = await openKyc(environment, '9000000183');
      await player.press('Verify');
      await player.type('Account number', '50100483720000');
      // Differs from the first number in its last digit only, 1 instead of 0.
      await player.type('Confirm account number', '50100483720001');
      await player.type('IFSC', 'KVBA0004821');
      await player.see('The two account numbers are not the same.');
      await player.type('Confirm account number', '50100483720000');
      // The access token of the KYC SDK expires while the player fills in the form.
      await environment.control('kycTokens');
      // The button that opened the form has the same label, so the last one on the screen is
      // meant.
      await player.pressLast('Verify');
      await player.see('We could not verify your account');
      await player.see('This account belongs to somebody else. Please add one in your own name.');

      await player.press('Edit');
      for (const field of ['Account number', 'Confirm account number']) {
        // Typed with spaces, as numbers are often printed. The account shown at the end has the
        // same 14 digits without them.
        await player.type(field, '5010 0483 7261 94');
      }
      const path = 'kyc/gateway/guardian/v1/workflowDetails';
      // The number is high enough that repeated attempts of the app fail as well, until "heal"
      // ends the failure.
      await environment.control('fail', { path, times: 100 });
      await player.pressLast('Verify');
      // The server has accepted the account, but the app can't load the new status.
      await player.see('We could not load your documents.');
      await environment.control('heal');
      await player.press('Try again');
      await player.see('Account : 50100483726194');
      // The refusal of the first account must not stay beside the accepted one.
      await player.find(/belongs to somebody else/).waitFor({ state: 'hidden' });
    },
  },
  {
    name: 'entering the PAN continues the join for which it was needed',
    async run(environment) {
      const mobile = '9000000184';
      await environment.control('matchmaking', { computersAfter: null });
      // This answer is what makes the join stop and ask for the PAN. It is set before the player
      // presses "Play".
      const reply = { cumulativeWinningKycPopup: true, userTotalWinningAmount: 1200 };
      await environment.control('reply', { call: 'cumulativeBuyInStatus', reply });
      const player = await environment.phone({ signedIn: mobile, knowsRules: true });
      await player.press('Play for ₹10');
      await player.see('Enter your PAN');
      // No changes are listed, so this checks that the interrupted join has not taken the fee yet.
      await expectWalletChanges(environment, mobile);
      await player.type('PAN', 'bqtpm4821k');
      await player.page.getByRole('checkbox').click();
      // Holds for one check. The second press sends the same number and is accepted.
      await environment.control('kycNext', { is: 'taken' });
      await player.press('Check my PAN');
      await player.see('Another player uses this number. Please enter your own.');
      await player.press('Check my PAN');
      await player.see('Only ARJUN MEHTA will be able to withdraw from this account.');
      await player.press('Yes, this is me');
      // Two quick taps must join only once, which the single fee below confirms.
      await tapTwice(player, 'Play now');
      await player.see('Matching...');
      await expectWalletChanges(environment, mobile, 'fee -10');
    },
  },
];
