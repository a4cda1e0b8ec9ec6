import { expectWalletChanges } from './game';
import type { EndToEndTest } from './run';
import type { TestEnvironment } from './testEnvironment';

/** A player at the menu, and what the gateway says of his documents. */
async function openMenu(environment: TestEnvironment, mobile: string) {
  const player = await environment.phone({ signedIn: mobile, knowsRules: true });
  await player.see('All Battles');
  await player.press('Open menu');
  const send = (method: string, status: number, more: object = {}) =>
    environment.control('kycDocument', { mobile, method, status, ...more });
  return { player, send };
}

const PARTIALLY_VERIFIED = 3;
const READ = 8;
const REJECTED = 5;

export const tests: EndToEndTest[] = [
  {
    name: 'a KYC goes from nothing sent over a refusal to verified',
    async run(environment) {
      const { player, send } = await openMenu(environment, '9000000181');
      await player.press('Verify KYC');
      await player.see('Complete your KYC');
      await player.pressLast('Back');

      await send('pan', READ);
      await send('voter', READ, { details: { name: 'ASHA RAO' } });
      await send('bank', REJECTED, { reason: 'WRONG_ACCOUNT' });
      await player.press('Verify KYC');
      await player.see('We could not reach this account.');
      await player.pressLast('Back');
      await player.press('Leave');

      await send('bank', READ);
      // The kit's token runs out meanwhile, and nobody notices.
      await environment.control('kycTokens');
      await player.press('Verify KYC');
      await player.press('Verify my KYC');
      await player.see('The name differs from the one on your PAN card.');
      await player.pressLast('Back');
      await player.press('Leave');

      await send('voter', READ);
      await player.press('Verify KYC');
      await player.press('Verify my KYC');
      await player.see('We are checking your KYC');
      await player.pressLast('Back');
      await environment.control('clock', { move: 60_000 });
      await player.press('Verify KYC');
      await player.see('Your KYC is complete');
      await player.pressLast('Back');
      await player.see('VERIFIED');
    },
  },
  {
    name: 'who has sent all but his PAN card is told so, and gets out of a KYC that stops loading',
    async run(environment) {
      const { player, send } = await openMenu(environment, '9000000186');
      await send('panNumber', PARTIALLY_VERIFIED);
      await send('voter', READ);
      await send('bank', READ);
      await player.press('Verify KYC');
      await player.press('Verify my KYC');
      await player.see('Please add this document first.');

      await player.press('Edit');
      await player.see('Add your bank account');
      const path = 'kyc/gateway/guardian/v1/workflowDetails';
      await environment.control('fail', { path, times: 100, delay: 60_000 });
      await player.pressLast('Back');
      await player.press('Leave');
      await player.see('Loading...');
      await player.page.keyboard.press('Escape');
      await player.press('Leave');
      await player.find('Loading...').waitFor({ state: 'hidden' });
      await player.press('My Profile');
    },
  },
  {
    name: 'a KYC that could not start opens at the next press',
    async run(environment) {
      await environment.control('fail', { path: 'kyc/base', times: 100 });
      const { player } = await openMenu(environment, '9000000182');
      await player.press('Verify KYC');
      await player.see('Something went wrong. Please retry');
      await environment.control('heal');
      await player.press('Verify KYC');
      await player.see('Complete your KYC');
    },
  },
  {
    name: 'who has won much joins nothing before his PAN is known, however early he presses',
    async run(environment) {
      const mobile = '9000000183';
      await environment.control('signIn', { mobile });
      await environment.control('money', { mobile, prize: 1500 });
      await environment.control('fail', {
        path: 'api/experiment/result',
        late: true,
        delay: 20_000,
      });
      const player = await environment.phone({ signedIn: mobile, knowsRules: true });
      await player.press('Play for ₹10');
      await player.see('Enter your PAN');
      // The lobby stays in sight behind the sheet.
      await player.see('All Battles');
      await player.press('Close');

      // Nobody can tell the app about his limits: the join goes out, and is refused.
      await environment.control('fail', { path: 'api/cumulativeBuyInStatus', times: 100 });
      await player.press('Play for ₹10');
      await player.see(
        'You have won more than ₹1000. Please verify your PAN to play on for money.',
      );
      await player.see('All Battles');
      await expectWalletChanges(environment, mobile, 'prize 1500');
    },
  },
  {
    name: 'who could not be told at the start what he sees still gets to his KYC',
    async run(environment) {
      await environment.control('fail', { path: 'api/experiment/result', times: 100 });
      const { player } = await openMenu(environment, '9000000184');
      await player.press('Verify KYC');
      await player.see('Something went wrong. Please retry');
      await environment.control('heal');
      await player.press('Verify KYC');
      await player.see('Complete your KYC');
    },
  },
  {
    name: 'who has paid much is asked for his KYC above the lobby, and told when that is down',
    async run(environment) {
      const ostraKycConfig = { parallelEnabledNew: true, modalEnabled: true };
      await environment.control('config', { name: 'rara_app_config', value: { ostraKycConfig } });
      const player = await environment.phone({ signedIn: '9000000185', knowsRules: true });
      await Promise.all([player.page.waitForResponse(/VDTheme/), player.page.reload()]);
      const join = async () => {
        const reply = { cumulativeBuyinKycPopup: true, userTotalBuyInAmount: 12_000 };
        await environment.control('reply', { call: 'cumulativeBuyInStatus', reply });
        await player.press('Play for ₹10');
      };
      await environment.control('fail', { path: 'kyc/gateway', times: 100 });
      await join();
      await player.see('Something went wrong. Please retry');
      await environment.control('heal');
      // Who doesn't want to wait goes back.
      await environment.control('fail', { path: 'kyc/gateway', delay: 60_000 });
      await Promise.all([player.page.waitForRequest(/workflows\/_search/), join()]);
      await player.page.keyboard.press('Escape');
      await join();
      await player.see('Verify who you are');
      await player.press('Start');
      await player.see('Complete your KYC');
      await player.pressLast('Back');
      await player.see('All Battles');
    },
  },
  {
    name: 'a KYC whose code has not come leaves the lobby usable, and opens at the next press',
    async run(environment) {
      const ostraKycConfig = { modalEnabled: true, initOstraKycOnStart: false };
      await environment.control('config', { name: 'rara_app_config', value: { ostraKycConfig } });
      const reply = { cumulativeBuyinKycPopup: true, userTotalBuyInAmount: 12_000 };
      await environment.control('reply', { call: 'cumulativeBuyInStatus', reply });
      const player = await environment.phone({ signedIn: '9000000187', knowsRules: true });
      const code = /OstraComplianceSDK/;
      await player.context.route(code, (route) => route.abort());
      await player.press('Play for ₹10');
      await player.see('Something went wrong. Please retry');
      await player.context.unroute(code);
      await environment.control('reply', { call: 'cumulativeBuyInStatus', reply });
      await player.press('Play for ₹10');
      await player.see('Verify who you are');
    },
  },
];
