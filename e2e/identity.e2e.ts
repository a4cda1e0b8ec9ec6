/*
 * Checks the KYC screens, the PAN question and the joins that lead to them, by setting document
 * states and server failures through `environment.control` and then pressing what a player would
 * press. Several tests begin in the menu, which `openMenu` opens, and others start at a join in
 * the lobby. A failure or prepared reply is set before the press that runs into it. Where a retry
 * follows, the obstacle is removed first, so the second press shows that the first failure has
 * left nothing broken.
 */
import assert from 'node:assert/strict';
import { expectWalletChanges } from './game';
import type { EndToEndTest } from './run';
import type { TestEnvironment } from './testEnvironment';

/**
 * Opens the app's menu. The returned `setDocument` sets the status of one of the player's
 * documents.
 */
async function openMenu(environment: TestEnvironment, mobile: string) {
  const player = await environment.phone({ signedIn: mobile, knowsRules: true });
  await player.see('All Battles');
  await player.press('Open menu');
  const setDocument = (method: string, status: number, more: object = {}) =>
    environment.control('kycDocument', { mobile, method, status, ...more });
  return { player, setDocument };
}

/**
 * Statuses for `setDocument`. With the PAN number at PARTIALLY_VERIFIED and the other documents at
 * VALIDATED, the KYC still asks for a document.
 */
const PARTIALLY_VERIFIED = 3;
const VALIDATED = 8;
const REJECTED = 5;

export const tests: EndToEndTest[] = [
  {
    name: 'the KYC is verified once rejected documents and different names have been corrected',
    async run(environment) {
      const { player, setDocument } = await openMenu(environment, '9000000181');
      await player.press('Verify KYC');
      await player.see('Complete your KYC');
      await player.pressLast('Back');

      await setDocument('pan', VALIDATED);
      // The different name is set from the start, but its message is expected only after the bank
      // account has been corrected and the KYC submitted.
      await setDocument('voter', VALIDATED, { details: { name: 'ASHA RAO' } });
      await setDocument('bank', REJECTED, { reason: 'WRONG_ACCOUNT' });
      await player.press('Verify KYC');
      await player.see('We could not reach this account.');
      await player.pressLast('Back');
      await player.press('Leave');

      await setDocument('bank', VALIDATED);
      // The access token expires. The KYC SDK renews it without a message.
      await environment.control('kycTokens');
      await player.press('Verify KYC');
      await player.press('Verify my KYC');
      await player.see('The name differs from the one on your PAN card.');
      await player.pressLast('Back');
      await player.press('Leave');

      await setDocument('voter', VALIDATED);
      await player.press('Verify KYC');
      await player.press('Verify my KYC');
      await player.see('We are checking your KYC');
      await player.leaveApp();
      // The clock moves while the app is in the background, so the result has to appear on return
      // without another press.
      await environment.control('clock', { move: 60_000 });
      await player.returnToApp();
      await player.see('Your KYC is complete');
      await player.pressLast('Back');
      await player.see('VERIFIED');
    },
  },
  {
    name: 'a KYC without a PAN card asks for it, and can be closed while it is loading',
    async run(environment) {
      const { player, setDocument } = await openMenu(environment, '9000000186');
      // Only the number of the PAN card is set here, not the `pan` document that the first test
      // validates.
      await setDocument('panNumber', PARTIALLY_VERIFIED);
      await setDocument('voter', VALIDATED);
      await setDocument('bank', VALIDATED);
      await player.press('Verify KYC');
      await player.press('Verify my KYC');
      await player.see('Please add this document first.');

      await player.press('Edit');
      await player.see('Add your bank account');
      const path = 'kyc/gateway/guardian/v1/workflowDetails';
      // Set only now, so that the screens up to the form load normally. The long delay keeps
      // 'Loading...' on the screen until Escape and the second 'Leave' close it.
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
    name: 'a KYC form keeps its input while the landing page reloads behind it and a KYC link arrives',
    async run(environment) {
      const { player, setDocument } = await openMenu(environment, '9000000188');
      await setDocument('panNumber', PARTIALLY_VERIFIED);
      await setDocument('voter', VALIDATED);
      await setDocument('bank', VALIDATED);
      await player.press('Verify KYC');
      await player.see('Complete your KYC');
      const gateway = 'kyc/gateway/guardian/v1';
      // The 3 seconds leave time to open the form before the verification ends, so the landing
      // page reloads while the form is open. That reload then hangs for 60 seconds.
      await environment.control('fail', { path: `${gateway}/workflow/verify`, delay: 3000 });
      const slow = { path: `${gateway}/workflowDetails`, late: true, delay: 60_000 };
      await environment.control('fail', slow);
      // Listens before the press, because a request sent earlier than the listener would be
      // missed. It is awaited after typing, so the link arrives when the input is there and the
      // reload has begun.
      const reload = player.page.waitForRequest(/workflowDetails/);
      await player.press('Verify my KYC');
      await player.press('Edit');
      await player.type('Account number', '5010 0483 7261 94');
      await reload;
      await player.page.evaluate(() =>
        window.dispatchEvent(new CustomEvent('applink', { detail: 'raratarvine://app/kyc' })),
      );
      // The click fails if anything covers the form.
      await player.press('Confirm account number');
      const number = player.page.getByLabel('Account number', { exact: true });
      // The spaces typed between the groups are gone from the field, but all 14 digits must still
      // be there.
      assert.equal(await number.inputValue(), '50100483726194');
    },
  },
  {
    name: 'the KYC opens at the next press if its server failed the first time',
    async run(environment) {
      // `times` is high enough for automatic repeats to fail too, until `heal` ends the failure.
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
    name: 'a player with high winnings can join no game before entering the PAN',
    async run(environment) {
      const mobile = '9000000183';
      await environment.control('signIn', { mobile });
      // The ₹1500 exceed the ₹1000 named in the server's refusal below, so both joins have to be
      // stopped.
      await environment.control('money', { mobile, prize: 1500 });
      await environment.control('fail', {
        path: 'api/experiment/result',
        late: true,
        delay: 20_000,
      });
      const player = await environment.phone({ signedIn: mobile, knowsRules: true });
      await player.press('Play for ₹10');
      await player.see('Enter your PAN');
      // The lobby stays visible behind the bottom sheet.
      await player.see('All Battles');
      await player.press('Close');

      // The app can't load the player's limits, so it sends the join, and the server refuses it.
      await environment.control('fail', { path: 'api/cumulativeBuyInStatus', times: 100 });
      await player.press('Play for ₹10');
      await player.see(
        'You have won more than ₹1000. Please verify your PAN to play on for money.',
      );
      await player.see('All Battles');
      // The whole list is compared, so a fee would fail the test even if it had been refunded.
      await expectWalletChanges(environment, mobile, 'prize 1500');
    },
  },
  {
    name: 'the KYC opens at the next press if the experiment group could not be loaded',
    async run(environment) {
      // Set before the app starts, so the group is unknown when the menu opens. The lobby and the
      // menu have to work without it.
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
    name: 'a player who has paid high fees is asked for the KYC in the lobby, and sees when it is down',
    async run(environment) {
      const ostraKycConfig = { parallelEnabledNew: true, modalEnabled: true };
      await environment.control('config', { name: 'rara_app_config', value: { ostraKycConfig } });
      const player = await environment.phone({ signedIn: '9000000185', knowsRules: true });
      await Promise.all([player.page.waitForResponse(/VDTheme/), player.page.reload()]);
      const join = async () => {
        // Prepared anew for each of the three joins, so that each one is told to ask for the KYC.
        const reply = { cumulativeBuyinKycPopup: true, userTotalBuyInAmount: 12_000 };
        await environment.control('reply', { call: 'cumulativeBuyInStatus', reply });
        await player.press('Play for ₹10');
      };
      await environment.control('fail', { path: 'kyc/gateway', times: 100 });
      await join();
      await player.see('Something went wrong. Please retry');
      await environment.control('heal');
      // The player can go back while the KYC is loading.
      await environment.control('fail', { path: 'kyc/gateway', delay: 60_000 });
      // Escape must not come before the KYC has begun to load, so the request is awaited along
      // with the join.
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
    name: 'the lobby stays usable if the code of the KYC cannot be downloaded, and the next press loads it',
    async run(environment) {
      // With the start on launch switched off, the code isn't requested before the route below
      // blocks it, as the phone opens the app first.
      const ostraKycConfig = { modalEnabled: true, initOstraKycOnStart: false };
      await environment.control('config', { name: 'rara_app_config', value: { ostraKycConfig } });
      const reply = { cumulativeBuyinKycPopup: true, userTotalBuyInAmount: 12_000 };
      await environment.control('reply', { call: 'cumulativeBuyInStatus', reply });
      const player = await environment.phone({ signedIn: '9000000187', knowsRules: true });
      const code = /OstraComplianceSDK/;
      await player.context.route(code, (route) => route.abort());
      await player.press('Play for ₹10');
      await player.see('Something went wrong. Please retry');
      // Lets the download through again. The next press has to request the code anew instead of
      // reusing the failed attempt.
      await player.context.unroute(code);
      await environment.control('reply', { call: 'cumulativeBuyInStatus', reply });
      await player.press('Play for ₹10');
      await player.see('Verify who you are');
    },
  },
];
