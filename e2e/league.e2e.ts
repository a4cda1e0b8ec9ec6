/*
 * Tests paid leagues from the first join to the prize, comparing what the phone shows with what
 * the backend has booked. Each test first brings the league into the wanted state with `control`
 * commands, then drives one or two phones through the screens, and finally checks the wallet and
 * often the games left. A league goes from `newLeague` to `openLeague`, or is opened from its tile
 * in the lobby. Each test has mobile numbers of its own, so the bookings of one can't disturb
 * another.
 */
import assert from 'node:assert/strict';
import {
  awaitTurn,
  eventually,
  expectAbsent,
  expectWalletChanges,
  leaveTable,
  makeGamesShort,
  playToTheEnd,
} from './game';
import type { EndToEndTest } from './run';
import type { Player, TestEnvironment } from './testEnvironment';

/**
 * The pattern is tied to the end of the URL, so it fits only the join itself and not a longer path
 * below it.
 */
const JOIN = /leaderboard\/join\/v1$/;

interface League {
  id: number;
}

/**
 * The options are spread last, so a test can replace the default state, as the one with
 * `PRE_REGISTER` does.
 */
const newLeague = (environment: TestEnvironment, options: object = {}) =>
  environment.control<League>('league', { state: 'LEADERBOARD_STARTED', ...options });

/**
 * The link has a `?` and a `=` of its own, so it is encoded to stay one value of the outer query.
 * For id 5 the path is `/?link=raratarvine%3A%2F%2Fapp%2Fleaderboard%3Fid%3D5`.
 */
const openLeague = (environment: TestEnvironment, { id }: League, mobile: string) => {
  const link = encodeURIComponent(`raratarvine://app/leaderboard?id=${id}`);
  return environment.phone({ signedIn: mobile, knowsRules: true, path: `/?link=${link}` });
};

/**
 * Returns the button in the footer of the screen. The card above may have one with the same name.
 */
const lastButton = ({ page }: Player, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).last();

async function gamesLeft(
  environment: TestEnvironment,
  { id }: League,
  mobile: string,
): Promise<number> {
  // The same command with the same fields enters a player in other tests, so ask only about
  // players who have already joined.
  const entry = await environment.control<{ gamesLeft: number }>('leagueEntry', { id, mobile });
  return entry.gamesLeft;
}

export const tests: EndToEndTest[] = [
  {
    name: 'a league opens from its tile, charges its fee once, and shows the ranks after a game',
    async run(environment) {
      const mobile = '9000000071';
      await makeGamesShort(environment, 1);
      const league = await newLeague(environment);
      const player = await environment.phone({ signedIn: mobile, knowsRules: true });
      await player.see('All Battles');
      // Repeated, because the first tiles get lost if the lobby connection isn't open yet.
      await eventually(async () => {
        await environment.control('leagueTile', { ids: [league.id] });
        // The short limit ends an attempt without a tile early, so that the next attempt can send
        // the tile again.
        await player.find(/^\w+ League$/).waitFor({ timeout: 3000 });
      });
      await player.press(/^\w+ League$/);
      await player.see('610 winners');

      // The player presses twice, and the replies get lost.
      await player.dropReplies(JOIN);
      await lastButton(player, 'Join for ₹30').dblclick();
      await player.see('joined the League');
      // Playwright ignores `exact` for a pattern, so this takes any button whose name begins with
      // "Play", whatever follows.
      await lastButton(player, /^Play/).click();
      await playToTheEnd(player, player.page.getByText('Your Games'));
      await player.press('View Live Leaderboard');
      await player.see('Your Ranks');
      // A second press or a repeated request that was charged again would show up here as another
      // `fee -30`.
      await expectWalletChanges(environment, mobile, 'fee -30');
      // An entry is good for three games, and one has been played: 3 - 1 = 2.
      assert.equal(await gamesLeft(environment, league, mobile), 2);

      // The exact match keeps "Rank 10" and the like from being taken for "Rank 1".
      await player.page.getByLabel('Rank 1', { exact: true }).first().click();
      await player.see('Current Rank');
      await player.see("'s");
    },
  },
  {
    name: 'the lobby shows paid league games at every visit, and leaving a game costs one more as announced',
    async run(environment) {
      const mobile = '9000000078';
      await environment.control('announcements', { isTold: true, delay: 0 });
      // After the reload, the introduction to contests could cover the tile of the league.
      await environment.control('contests', { intros: false });
      await environment.control('matchmaking', { shortest: 300, computersAfter: 300 });
      const league = await newLeague(environment, { leavingCosts: 'game' });
      const player = await openLeague(environment, league, mobile);
      const { page, press, pressLast, see } = player;
      // The locator is evaluated anew at each use, so it finds the tile before the game, after it
      // and after the reload. `games?` also accepts the singular, which is needed once a single
      // game is left.
      const tile = page.getByLabel(/^\w+ League: \d games? left to play$/);
      await lastButton(player, 'Join for ₹30').click();
      await see('joined the League');
      await pressLast('Close');
      await pressLast('Back');
      await tile.click();

      await lastButton(player, /^Play/).click();
      await awaitTurn(player);
      await press('Leave the game');
      await see('will be cancelled as penalty');
      // The confirmation has the same name as the button that asked for it. This looks for the
      // text alone, not for a label, and Playwright refuses the click if two elements match.
      await page.getByText('Leave the game', { exact: true }).click();
      // The tile has to be there right after leaving, before the reload gives the lobby a chance
      // to load everything afresh.
      await tile.waitFor();
      await page.reload();
      await tile.click();
      // Of three games, one was started and one more is taken for leaving it: 3 - 1 - 1 = 1.
      await see('( 1 game available )');
      await expectWalletChanges(environment, mobile, 'fee -30');
    },
  },
  {
    name: 'a league can be entered again after all games are played, but not after it has closed',
    async run(environment) {
      const mobile = '9000000072';
      const league = await newLeague(environment, { minutes: -20 });
      await environment.control('signIn', { mobile });
      // Three scores use up all games of the entry, which is what makes the footer offer to join
      // again.
      const games = { id: league.id, mobile, scores: [90, 20, 30] };
      await environment.control('leagueEntry', games);
      const player = await openLeague(environment, league, mobile);
      await lastButton(player, /^Re-join for ₹20/).click();
      await player.see('Re-join League');
      // The first press only opened "Re-join League", which has a button of the same name. Waiting
      // for its title keeps the double click off the earlier button.
      await lastButton(player, /^Re-join for ₹20/).dblclick();
      // Discount credits pay a part of the fee, so the player has to confirm it.
      await lastButton(player, 'Join Now').dblclick();
      // The next game starts without another press.
      await player.see('Inviting players for you');
      // The entry made by command cost 30 and the new one 20. The double clicks must not add a
      // third booking.
      await expectWalletChanges(environment, mobile, 'fee -30', 'fee -20');

      // A player without any bookings makes it visible whether the refused join has cost
      // something.
      const late = '9000000073';
      const other = await openLeague(environment, league, late);
      const path = 'api/casual/leaderboard/join';
      await environment.control('fail', { path, late: true, delay: 600_000 });
      // The wait is set up together with the click, because the request could be gone before a
      // later wait began.
      await Promise.all([
        other.page.waitForRequest(JOIN),
        lastButton(other, 'Join for ₹30').click(),
      ]);
      // The league closes only after the join has left the phone. If it closed earlier, the app
      // could refuse by itself, and the server's answer would go untested.
      await environment.control('league', { id: league.id, state: 'LEADERBOARD_CLOSED' });
      await environment.control('heal');
      await other.see('This league takes no more entries');
      await other.see('Go to Lobby');
      await expectWalletChanges(environment, late);
    },
  },
  {
    name: 'a league that starts while the phone is offline can be played after reconnecting',
    async run(environment) {
      const mobile = '9000000077';
      const league = await newLeague(environment, { state: 'PRE_REGISTER' });
      await environment.control('signIn', { mobile });
      await environment.control('leagueEntry', { id: league.id, mobile });
      const player = await openLeague(environment, league, mobile);
      // The screen must have loaded the entry before the connection is cut, or the test would only
      // show a first load after the start.
      await lastButton(player, 'Joined').waitFor();
      player.network.disconnect();
      // The change happens while the phone is cut off, so the app has to learn of the start by
      // itself once it is back.
      await environment.control('league', { id: league.id, state: 'LEADERBOARD_STARTED' });
      player.network.unblock();
      await lastButton(player, /^Play/).waitFor();
    },
  },
  {
    name: 'a league that ends pays its prize once and congratulates the winner in the lobby',
    async run(environment) {
      const mobile = '9000000074';
      const league = await newLeague(environment);
      await environment.control('signIn', { mobile });
      await environment.control('leagueEntry', { id: league.id, mobile, scores: [900] });
      const player = await environment.phone({ signedIn: mobile, knowsRules: true });
      await player.see('All Battles');
      // The lobby is already open at this point, so the congratulations have to appear without a
      // reload.
      await environment.control('league', { id: league.id, state: 'SETTLEMENT_ENDED' });
      await player.see('Congratulations! You Won');
      await player.see('₹6,000');
      await player.press('Share winnings');
      await player.see('Hey, I won ₹6,000 real winnings');
      // The picture to share is embedded in the page as a JPEG, so waiting for this source shows
      // that it has been made.
      await player.page.locator('[role=alertdialog] img[src^="data:image/jpeg"]').waitFor();
      await player.page.getByText('Close', { exact: true }).last().click();
      await player.page.keyboard.press('Escape');
      await player.waitUntilGone('Congratulations! You Won');
      // The amount includes what the player had before, so it changes with the starting balance as
      // well as with the prize. Unlike the prize above, it has no thousands separator.
      await player.see('₹6760.50');
      await expectWalletChanges(environment, mobile, 'fee -30', 'prize 6000');

      await player.page.reload();
      await player.see('All Battles');
      // Absence means something only after "All Battles" is visible, since a page that is still
      // loading shows no congratulations either.
      await expectAbsent(player.page.getByText('Congratulations! You Won'));
    },
  },
  {
    name: 'a player whose opponent leaves a league game can cancel it and play another one for free',
    async run(environment) {
      const mobiles = ['9000000075', '9000000076'] as const;
      await makeGamesShort(environment, 5);
      // Without computer players the two phones can only meet each other, and the one who searches
      // again later keeps waiting.
      await environment.control('matchmaking', { computersAfter: null });
      const league = await newLeague(environment);
      const players: Player[] = [];
      for (const mobile of mobiles) {
        await environment.control('signIn', { mobile });
        await environment.control('leagueEntry', { id: league.id, mobile });
        players.push(await openLeague(environment, league, mobile));
      }
      // The loop has added the players in the order of `mobiles`, so the stayer is `mobiles[0]`
      // and the leaver `mobiles[1]`.
      const [stayer, leaver] = players as [Player, Player];
      await Promise.all(players.map((player) => lastButton(player, /^Play/).click()));
      // Either player may have the first turn, and one turn is enough to know that the game has
      // begun. Leaving earlier would test something else.
      await Promise.race(players.map((player) => awaitTurn(player)));
      await leaveTable(leaver);
      await stayer.see('Your opponent has');
      await stayer.see('Your current score');
      await Promise.all([
        stayer.page.waitForResponse(/leaderboard\/startMatch$/),
        lastButton(stayer, 'Cancel and search again').click(),
      ]);
      await stayer.see('Inviting players for you');
      // The cancelled game is given back, so the stayer has all three again. The leaver, checked
      // next, has lost one: 3 - 1 = 2.
      await eventually(async () =>
        assert.equal(await gamesLeft(environment, league, mobiles[0]), 3),
      );
      assert.equal(await gamesLeft(environment, league, mobiles[1]), 2);
      await expectWalletChanges(environment, mobiles[0], 'fee -30');

      // The league ends while the player is still waiting for an opponent.
      await environment.control('league', { id: league.id, state: 'LEADERBOARD_ENDED' });
      await stayer.see('Sorry! League has');
      await stayer.page.keyboard.press('Escape');
      await stayer.see('All Battles');
    },
  },
];
