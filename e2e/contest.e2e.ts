/*
 * Tests contests that players join from the lobby: instant matches for ₹20, which wait for one
 * opponent, and pooling contests for ₹30, which start or are cancelled later. The tests first set
 * the timing of the contests, then open a phone, and bring about the next event themselves with a
 * control call or a second phone. Nearly all of them end with the wallet, because reloads, double
 * clicks and refused games must not cost a second fee.
 */
import assert from 'node:assert/strict';
import { eventually, expectAbsent, expectWalletChanges } from './game';
import type { EndToEndTest } from './run';
import type { Player, TestEnvironment } from './testEnvironment';

const REQUEST = 'Request Instant Match, ₹20';
const POOL = '4 Player • 1 Winner';

/**
 * Returns a locator, which searches the page anew at each use, so repeated counts see images that
 * appear later.
 */
const profileImages = ({ page }: Player) => page.getByLabel(/^Player from /);

/** Joins a pooling contest: opens its card, confirms the fee, and waits for the map. */
async function enterPool(environment: TestEnvironment, mobile: string): Promise<Player> {
  // The fee is paid on joining and not at the start of the game. Callers can rely on "fee -30" as
  // the first change in the wallet.
  const player = await environment.phone({ signedIn: mobile, knowsRules: true });
  await player.page.getByText(POOL).first().click();
  await player.see('Join the battle now and win');
  await player.press('Join with ₹30');
  await player.see('Game starts in');
  await expectWalletChanges(environment, mobile, 'fee -30');
  return player;
}

export const tests: EndToEndTest[] = [
  {
    name: 'a request for an instant match can wait in the lobby, and opens the table when an opponent comes',
    async run(environment) {
      // No opponent comes by itself, so the request waits until the second phone joins.
      await environment.control('contests', {
        opponentAfter: null,
        longest: 600_000,
        quiet: 600_000,
      });
      const [mobile, friend] = ['9000000421', '9000000422'];
      const player = await environment.phone({ signedIn: mobile, knowsRules: true });
      const card = player.page.getByLabel(REQUEST);
      // Clicks the card itself, next to its button.
      await card.locator('xpath=ancestor::*[contains(., "Prize Pool")][1]').click({
        position: { x: 8, y: 8 },
      });
      await player.see('We will help you find a match in less than');
      // The second click of the double click must not send another request. The wallet check at
      // the end would show a second fee.
      await card.last().dblclick();
      await player.see('Inviting players for you');
      await eventually(async () => assert.ok((await profileImages(player).count()) > 1));

      await player.press('Back to the lobby');
      await player.see('Instant Match Requested');
      await player.waitUntilGone('Inviting players for you');
      // After a return to the app, the server sends the status of the search. The player stays in
      // the lobby. The server offers the contest to all players except those who have already paid
      // for it.
      await player.leaveApp();
      await player.returnToApp();
      await environment.control('contestTile', { id: 5202 });
      await expectAbsent(player.page.getByText('Inviting players for you'));
      assert.equal(await player.page.getByText('Join ₹20').count(), 0);
      // The way back to the search is the same card in the lobby, which now has another label.
      await player.press('Instant Match Requested');
      await player.see('Inviting players for you');
      await player.press('Back to the lobby');
      await player.press('Play for ₹10');
      // The waiting request blocks other games, and the refused one costs nothing.
      await player.see('You are already searching for another game');

      const second = await environment.phone({ signedIn: friend, knowsRules: true });
      // The friend presses the ordinary Play button for ₹20 and is matched with the waiting
      // request.
      await second.press('Play for ₹20');
      await Promise.all([awaitTable(player), awaitTable(second)]);
      await expectWalletChanges(environment, mobile, 'fee -20');
      await expectWalletChanges(environment, friend, 'fee -20');
    },
  },
  {
    name: 'a player who waits for an instant match can enter a league, but not start its games',
    async run(environment) {
      await environment.control('contests', {
        opponentAfter: null,
        longest: 600_000,
        quiet: 600_000,
      });
      const mobile = '9000000425';
      const player = await environment.phone({ signedIn: mobile, knowsRules: true });
      await player.page.getByLabel(REQUEST).click();
      await player.see('Inviting players for you');
      await player.press('Back to the lobby');
      await player.see('Instant Match Requested');

      // The league has to exist before the link is opened, because the link contains its id.
      const { id } = await environment.control<{ id: number }>('league', {
        state: 'LEADERBOARD_STARTED',
      });
      // Opens the link inside the running app. Loading it as a page would restart the app and end
      // the state that this test needs. The link is passed as an argument, because the function
      // runs in the browser and can't see variables of the test.
      await player.page.evaluate((link) => {
        window.dispatchEvent(new CustomEvent('applink', { detail: link }));
      }, `raratarvine://app/leaderboard?id=${id}`);
      await player.pressLast('Join for ₹30');
      await player.see('joined the League');
      await player.page.getByRole('button', { name: /^Play/ }).last().click();
      await player.see('You are already searching for another game');
      await player.press('Back to the lobby');
      await player.see('Instant Match Requested');
      // 20 for the instant match and 30 for the league. The refused league game adds nothing.
      await expectWalletChanges(environment, mobile, 'fee -20', 'fee -30');
    },
  },
  {
    name: 'a contest that starts opens the table, even if the player has reloaded the app',
    async run(environment) {
      // The contest stays open until the control call below starts it, which leaves time for the
      // reload.
      await environment.control('contests', { open: 600_000, crowd: 600 });
      const mobile = '9000000423';
      const player = await enterPool(environment, mobile);
      await eventually(async () => assert.ok((await profileImages(player).count()) > 1));
      await player.page.reload();
      // Shows that the app has found its contest again after the reload. Only then may the contest
      // start.
      await player.see('Players joined');
      await environment.control('contest', { id: 5201, outcome: 'starts' });
      await awaitTable(player);
      await expectWalletChanges(environment, mobile, 'fee -30');
    },
  },
  {
    name: 'a link to an unknown contest says that it is over, and a link to another battle offers no entry',
    async run(environment) {
      const path = '/app/contestconfirm?templateId=1';
      const { page, see, waitUntilGone } = await environment.phone({
        signedIn: '9000000426',
        path,
      });
      await see('This contest is over');
      // Clicks outside the bottom sheet, as soon as it accepts clicks.
      await page
        .getByLabel('Close', { exact: true })
        .first()
        .click({ position: { x: 180, y: 100 } });
      await waitUntilGone('This contest is over');
      // `goto` needs a full URL, so the path is joined with the origin of the current page.
      await page.goto(new URL('/app/zorvakintro?templateId=5002', page.url()).href);
      // `count` doesn't wait, so the screen has to be there before the missing button is checked.
      await page.getByLabel('Okay').waitFor();
      assert.equal(await page.getByText('Join with').count(), 0);
    },
  },
  {
    name: 'a cancelled contest refunds the fee and offers another battle, which the refund can pay',
    async run(environment) {
      const mobile = '9000000424';
      const player = await enterPool(environment, mobile);
      // Without the refund, the rest is too little for the next battle.
      await environment.control('money', { mobile, deposit: -720 });
      // After a return, the app loads the balance again.
      await player.leaveApp();
      // The wait for the response starts before the return to the app. In the other order, a quick
      // response could be missed.
      await Promise.all([player.page.waitForResponse(/currentBalance/), player.returnToApp()]);
      await environment.control('contest', { id: 5201, outcome: 'cancelled' });
      await player.see('Your buy-in has not been charged');
      // The refund equals the fee, so the contest itself costs nothing in the end.
      const changes = ['fee -30', 'deposit -720', 'refund 30'];
      await expectWalletChanges(environment, mobile, ...changes);
      await player.press('Play ₹10 battle');
      await awaitTable(player);
      // The battle is paid after the refund, so its fee is the last change.
      await expectWalletChanges(environment, mobile, ...changes, 'fee -10');
    },
  },
];

/**
 * The tests above can use this constant although it is defined below them, because they run only
 * after the whole module has been evaluated.
 */
const awaitTable = ({ page }: Player) =>
  page
    .getByText(/^Game #/)
    .first()
    .waitFor();
