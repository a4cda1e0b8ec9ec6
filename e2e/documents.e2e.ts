import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { expectWalletChanges, tapTwice } from './game';
import type { EndToEndTest } from './run';
import type { Player, TestEnvironment } from './testEnvironment';

const picture = readFileSync('kyc/assets/pictures/samplePan.webp');

/** The landing screen of the identity check. */
async function openKyc(environment: TestEnvironment, mobile: string): Promise<Player> {
  const player = await environment.phone({ signedIn: mobile, knowsRules: true });
  await player.press('Open menu');
  await player.press('Verify KYC');
  await player.see('Complete your KYC');
  return player;
}

/** Hands a picture in for one side of a document. */
async function supply(player: Player, side: string, name: string): Promise<void> {
  await player.press(side);
  const chooser = player.page.waitForEvent('filechooser');
  await player.press('Choose a file');
  await (await chooser).setFiles({ name, mimeType: 'image/webp', buffer: picture });
  await player.press('Use this');
}

interface Sent {
  name: string;
  type: string;
  size: number;
}

export const tests: EndToEndTest[] = [
  {
    name: 'a licence of two sides is read, corrected and verified as it stands on the screen',
    async run(environment) {
      const mobile = '9000000181';
      await environment.control('kycWorkflow', { event: 'PARALLEL_', workflow: 'sequential' });
      await environment.control('signIn', { mobile });
      await environment.control('kycDocument', { mobile, method: 'pan' });
      const player = await openKyc(environment, mobile);
      await player.press('Choose');
      await player.press('Driving licence');
      await player.press('Upload licence');

      await supply(player, 'Front side', 'unreadable.webp');
      await supply(player, 'Back side', 'back.webp');
      await player.press('Continue');
      await player.see('We could not read the picture. Please take another one.');
      await supply(player, 'Re-upload, Front side', 'barred.webp');
      await environment.control('fail', { path: 'kyc/gateway/guardian/v1/documents/extract' });
      await player.press('Continue');
      await player.see('We could not check your driving licence. Please try again.');
      await player.press('Continue');

      // The card names a state without games for cash: it was read wrong.
      await player.see('Games for cash are not allowed in Assam.');
      await player.press('Change it');
      await player.press('State');
      await player.press('Karnataka');
      await player.press('Go on');
      await player.type('Licence', 'KA0120110062821');
      await player.press('Yes, submit');
      await player.see('Your driving licence is verified');
      await player.see('Licence • KA0120110062821');
      await player.see('KARNATAKA');

      const sent = await environment.control<Sent[]>('kycPictures');
      assert.deepEqual(
        sent.map(({ name }) => name),
        ['unreadable.webp', 'back.webp', 'barred.webp', 'back.webp'],
      );
    },
  },
  {
    name: 'who refuses DigiLocker reads what to do, and then lets it hand his Aadhaar over',
    async run(environment) {
      const player = await openKyc(environment, '9000000182');
      const pages = player.page.frameLocator('iframe');
      const answer = async (last: string) => {
        await player.press('Choose');
        await player.press('Aadhaar with DigiLocker');
        await player.press('Open DigiLocker');
        // A page that has just opened takes no touch, which can't be seen from inside it.
        await player.page.locator('iframe').click({ trial: true });
        for (const title of ['Sign in', 'We have sent', 'Your phone', 'Enter your PIN']) {
          await pages.getByText(title).waitFor();
          await pages.getByRole('button', { name: 'Continue' }).click();
        }
        await pages.getByRole('button', { name: last }).click();
      };
      await answer('Deny');
      await player.see('Nothing was shared. Allow it, or choose another document.');
      await player.press('Okay');
      await answer('Allow');
      await pages.getByText('You can go back now.').waitFor();
      await player.page.goBack();
      await player.see('Aadhaar • XXXXXXXX2346');
    },
  },
  {
    name: 'a bank account of somebody else is refused, and the player’s own one taken',
    async run(environment) {
      const player = await openKyc(environment, '9000000183');
      await player.press('Verify');
      await player.type('Account number', '50100483720000');
      await player.type('Confirm account number', '50100483720001');
      await player.type('IFSC', 'KVBA0004821');
      await player.see('The two account numbers are not the same.');
      await player.type('Confirm account number', '50100483720000');
      // The kit's token has run out while he looked for his cheque book.
      await environment.control('kycTokens');
      await player.pressLast('Verify');
      await player.see('We could not verify your account');
      await player.see('This account belongs to somebody else. Please add one in your own name.');

      await player.press('Edit');
      for (const field of ['Account number', 'Confirm account number']) {
        await player.type(field, '50100483726194');
      }
      const path = 'kyc/gateway/guardian/v1/workflowDetails';
      await environment.control('fail', { path, times: 100 });
      await player.pressLast('Verify');
      // It was taken, but the page doesn't know.
      await player.see('We could not load your documents.');
      await environment.control('heal');
      await player.press('Try again');
      await player.see('Account : 50100483726194');
      await player.find(/belongs to somebody else/).waitFor({ state: 'hidden' });
    },
  },
  {
    name: 'who has won much types his PAN, and the join that it interrupted goes on',
    async run(environment) {
      const mobile = '9000000184';
      await environment.control('matchmaking', { computersAfter: null });
      const reply = { cumulativeWinningKycPopup: true, userTotalWinningAmount: 1200 };
      await environment.control('reply', { call: 'cumulativeBuyInStatus', reply });
      const player = await environment.phone({ signedIn: mobile, knowsRules: true });
      await player.press('Play for ₹10');
      await player.see('Enter your PAN');
      await expectWalletChanges(environment, mobile);
      await player.type('PAN', 'bqtpm4821k');
      await player.page.getByRole('checkbox').click();
      await environment.control('kycNext', { is: 'taken' });
      await player.press('Check my PAN');
      await player.see('Another player uses this number. Please enter your own.');
      await player.press('Check my PAN');
      await player.see('Only ARJUN MEHTA will be able to withdraw from this account.');
      await player.press('Yes, this is me');
      await tapTwice(player, 'Play now');
      await player.see('Matching...');
      await expectWalletChanges(environment, mobile, 'fee -10');
    },
  },
];
