/*
 * Plays two long sessions through the app's screens and compares what they show with the
 * transactions recorded by the backend. The first breaks the connection at joins, during a search
 * and during a game, and checks the new wallet entries after each fee or refund. The second plays
 * a free game, claims a reward, pays a fee and compares the balance with the sum of the entries.
 * Within a session the order matters, because an expected balance results from the steps before
 * it.
 */
import assert from 'node:assert/strict';
import { advertisementData } from '../backend/paidApp';
import {
  AFTER_GAME,
  awaitTurn,
  cancelSearch,
  eventually,
  leaveTable,
  makeGamesShort,
  playToTheEnd,
  walletChanges,
  walletTotal,
} from './game';
import type { EndToEndTest } from './run';
import { LARGE, PATIENT_LOBBY, type Player, type TestEnvironment } from './testEnvironment';

/**
 * Balance before the first fee, and again once a fee has been refunded in full. The forfeited ₹10
 * at the end leaves ₹790.50 - ₹10 = ₹780.50.
 */
const FULL = '₹790.50';

/** Presses a button that joins, and breaks the connection after the server has handled the join. */
async function joinWithLostReply(
  { context, network, press }: Player,
  button: string,
): Promise<void> {
  let onDisconnected = () => {};
  const disconnected = new Promise<void>((done) => {
    onDisconnected = done;
  });
  // `fetch` resolves only when the server has replied, so the join has been handled before the
  // connection breaks. The app is already offline when `abort` tells it that the request failed.
  const forwardAndDisconnect = async (
    route: Parameters<Parameters<typeof context.route>[1]>[0],
  ) => {
    await route.fetch();
    network.disconnect();
    onDisconnected();
    await route.abort();
  };
  // Only the first join is caught. A repeated one after the connection returns goes to the server,
  // where a second charge would show up in the wallet.
  await context.route(/battleJoin$/, forwardAndDisconnect, { times: 1 });
  await press(button);
  await disconnected;
}

/** Returns a function that checks the transactions since its last call. */
function createWalletCheck(environment: TestEnvironment, mobile: string) {
  let checkedCount = 0;
  return (...expected: string[]) =>
    eventually(async () => {
      const all = await walletChanges(environment, mobile);
      assert.deepEqual(all.slice(checkedCount), expected);
      // Advances only after the comparison has passed, so a retry looks at the same entries. With
      // 'fee -10' checked, the count is 1 and the next call expects just 'refund 10'. A duplicate
      // fee that arrives later fails that next call.
      checkedCount = all.length;
    });
}

export const tests: EndToEndTest[] = [
  {
    name: 'a player on a bad connection is charged every fee once and gets every refund',
    async run(environment) {
      const mobile = '9000000501';
      await makeGamesShort(environment, 20);
      // Replaces the 300 that `makeGamesShort` has set. The search has to last until it is
      // cancelled, so no computer player may join.
      await environment.control('matchmaking', { computersAfter: null });
      await environment.control('contests', { open: 600_000, crowd: 600 });
      const player = await environment.phone({ signedIn: mobile, knowsRules: true });
      const { network, press, pressLast, see, waitUntilGone, page } = player;
      const expectNewChanges = createWalletCheck(environment, mobile);
      await see(FULL);

      await joinWithLostReply(player, 'Play for ₹10');
      await expectNewChanges('fee -10');
      network.unblock();
      await see('Matching...');
      await waitUntilGone('You have a poor internet connection.');
      network.disconnect();
      await see('You have a poor internet connection.');
      network.unblock();
      await waitUntilGone('You have a poor internet connection.');
      await cancelSearch(player);
      await see(FULL);
      await expectNewChanges('refund 10');

      await page.getByText('4 Player • 1 Winner').first().click();
      await see('Join the battle now and win');
      await joinWithLostReply(player, 'Join with ₹30');
      await expectNewChanges('fee -30');
      network.unblock();
      await see('Players joined');
      await environment.control('contest', { id: 5201, outcome: 'cancelled' });
      await expectNewChanges('refund 30');
      await page.reload();
      await see(FULL);

      await environment.control('matchmaking', { computersAfter: 300 });
      await press('Play for ₹10');
      await awaitTurn(player);
      await player.find(/^Throw something at /).tap();
      await Promise.all([
        player.find('Player0501: egg').waitFor({ state: 'attached' }),
        player.find('egg').tap(),
      ]);
      network.disconnect();
      await see(/internet/i);
      network.unblock();
      await awaitTurn(player);
      await leaveTable(player);
      await see('₹780.50');
      await expectNewChanges('fee -10');

      await pressLast('My Games');
      await press('Entry fee: ₹10');
      await see('- ₹10 Lost');
    },
  },
  {
    name: 'a player of the free build wins credits, pays fees with them, and finds the paid app',
    builds: ['free'],
    async run(environment) {
      const mobile = '9000000502';
      await makeGamesShort(environment, 1);
      // Keeps only the banner in the wallet. Other advertisements would cover buttons of this test.
      const { claimNowFromWalletBannerContainer } = advertisementData;
      const freeAppData = { advertisementData: { claimNowFromWalletBannerContainer } };
      const value = { common: { gameLobby: PATIENT_LOBBY }, freeAppData };
      await environment.control('file', { path: 'app/appConfig.json', value });
      const player = await environment.phone({ signedIn: mobile, knowsRules: true, size: LARGE });
      const { press, pressLast, see, waitUntilGone, page } = player;
      await see('120.00');
      await press('Play for FREE');
      await playToTheEnd(player);
      await press(AFTER_GAME);
      await pressLast('Earn More');
      await page.getByLabel('Claim Reward').first().click();
      await see('successfully claimed');
      await waitUntilGone('successfully claimed');

      await pressLast('Home');
      await press('Play for ₹5');
      await awaitTurn(player);
      const lines = await walletChanges(environment, mobile);
      // The reward must be booked before the fee. Earlier entries, such as those of the free game,
      // aren't compared.
      assert.deepEqual(lines.slice(-2), ['mission 5', 'fee -5']);
      await playToTheEnd(player);
      await press(AFTER_GAME);
      await pressLast('My Games');
      await press('Entry fee: ₹5');
      await see('applied');
      await press('Back');

      await pressLast('My Wallet');
      // `walletTotal` leaves out the welcome bonus, so the 120 shown at the start is added. With
      // just 'mission 5' and 'fee -5' the sum is 0, and the wallet would show 120.00.
      await see((120 + (await walletTotal(environment, mobile))).toFixed(2));
      await press('Claim Now');
      await page.getByText('Upgrade Now', { exact: true }).last().click();
      await see('Get Rara Tarvine Pro App Now!');
    },
  },
];
