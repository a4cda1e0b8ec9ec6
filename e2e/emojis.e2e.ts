/*
 * Plays real games to check the emojis, the throw panel and the hints that appear at the table.
 * Two tests change what reaches the app: one adds a made-up message to the table connection, the
 * other damages or withholds the emoji files. Many of the things checked are on the screen for a
 * moment only, so their waits start together with the tap that causes them, and checks that
 * something is absent come after a step that proves the game has begun.
 */
import assert from 'node:assert/strict';
import type { WebSocketRoute } from 'playwright-core';
import { emojiConfig } from '../backend/emojis';
import { type Colour, cellAt } from '../backend/table/board';
import { type ServerMessage, writeFrame } from '../backend/table/frames';
import {
  AFTER_GAME,
  awaitTurn,
  eventually,
  makeGamesShort,
  playToTheEnd,
  rollOrMove,
} from './game';
import type { EndToEndTest } from './run';
import { LARGE, type Player, type TestEnvironment } from './testEnvironment';

const ARCHIVE = 'app/emoji/assets.zip';
/**
 * Used both where the hint has to appear and where it must be absent, so a changed text can't make
 * the second check pass unnoticed.
 */
const FIRST_HINT = 'Tap here to roll the dice!';

/** Emoji settings under which the app suggests an emoji only after the player has lost a pawn. */
const onlyAfterCaptures = {
  ...emojiConfig,
  ftuxConfig: { 1: { afterSelfGetsKilled: { show: true } } },
};

/**
 * Reloads the app with a proxy on its table connection. Returns a function that sends the app a
 * message as if it came from the table server.
 */
async function interceptTable({ page }: Player): Promise<(message: ServerMessage) => void> {
  // Holds the newest table connection. It is undefined until the app opens a table, and a message
  // sent before that is dropped silently.
  let table: WebSocketRoute | undefined;
  await page.routeWebSocket(/\/table\?/, (socket) => {
    table = socket;
    // No message handlers are set, so everything passes between the app and the server unchanged.
    socket.connectToServer();
  });
  // A route applies only to connections that are opened after it is set, so the app has to start
  // again.
  await page.reload();
  return (message) => table?.send(Buffer.from(writeFrame(message)));
}

async function widthOf(player: Player, label: string): Promise<number> {
  // An element without a box on the screen has the width 0.
  return (await player.find(label).boundingBox())?.width ?? 0;
}

async function playAlone(environment: TestEnvironment, mobile: string): Promise<Player> {
  await makeGamesShort(environment, 20);
  const player = await environment.phone({ signedIn: mobile, knowsRules: true });
  await player.press('Play for ₹10');
  return player;
}

export const tests: EndToEndTest[] = [
  {
    name: 'both players see a thrown egg, and the emoji that answers it',
    async run(environment) {
      await makeGamesShort(environment, 20);
      await environment.control('matchmaking', { computersAfter: null });
      const [one, two] = await Promise.all([
        environment.phone({ signedIn: '9000000151', knowsRules: true }),
        environment.phone({ signedIn: '9000000152', knowsRules: true, size: LARGE }),
      ]);
      await Promise.all([one, two].map((player) => player.press('Play for ₹10')));
      // It doesn't matter who begins. A turn on either phone shows that the game is running.
      await Promise.race([awaitTurn(one), awaitTurn(two)]);

      // The name ends with the last four digits of the mobile number, here 0152.
      const button = one.find('Throw something at Player0152');
      await button.tap();
      // The entries are evaluated in order, so the waits are already running when the last one
      // taps the egg. "attached" is enough, because a flying emoji may have no visible box yet.
      await Promise.all([
        ...[one, two].map((player) =>
          player.find('Player0151: egg').waitFor({ state: 'attached' }),
        ),
        // While the egg flies, the player can't throw another one.
        button.waitFor({ state: 'detached' }),
        one.find('egg').tap(),
      ]);
      // The button returns after the flight, so the player can throw again.
      await button.waitFor();

      await two.press('Emojis');
      const answer = one.find('Player0152: angry');
      await Promise.all([answer.waitFor({ state: 'attached' }), two.find('angry').tap()]);
      await answer.waitFor({ state: 'detached' });
    },
  },
  {
    name: 'the app suggests an emoji after the opponent has captured a pawn',
    async run(environment) {
      await environment.control('config', {
        name: 'rara_app_config',
        value: { emojis: onlyAfterCaptures },
      });
      await makeGamesShort(environment, 20);
      const player = await environment.phone({ signedIn: '9000000153', knowsRules: true });
      const sendToApp = await interceptTable(player);
      await player.press('Play for ₹10');
      await awaitTurn(player);
      await player.find('Emojis').waitFor();
      // Measured before anything is suggested. A suggestion shows itself by making this button
      // wider.
      const usualWidth = await widthOf(player, 'Emojis');
      await player.find('Roll the dice').tap();
      const move = player.find(/^Move /);
      // Takes the second and the fourth word of the label. With "green" as the second and "2" as
      // the fourth, the id of the victim below is "g2".
      const [, colour = 'green', , pawn] =
        (await move.getAttribute('aria-label'))?.split(' ') ?? [];
      await move.tap();
      // The player's own move must not cause a suggestion.
      assert.equal(await widthOf(player, 'Emojis'), usualWidth);

      const props = { pathIndex: String(cellAt(colour as Colour, 0)) };
      const victim = { id: `${colour[0]}${pawn}`, props, message: 'isKilled' };
      // Only the app gets this message. The game on the server goes on as if no pawn had been
      // captured.
      sendToApp({ name: 'ForcedPositionUpdate', body: { gameObjects: [victim] } });
      // The suggestion appears when the opponent's turn starts. After a six the player has to roll
      // again first.
      const next = player.find('Roll the dice').or(move).first();
      await eventually(async () => {
        // During the opponent's turn there may be nothing to tap. The short timeout and the
        // ignored error let each attempt reach the check of the width.
        await next.tap({ timeout: 1000 }).catch(() => {});
        assert.ok((await widthOf(player, 'Emojis')) > 1.5 * usualWidth);
      });
    },
  },
  {
    name: 'the dialog for leaving closes the throw panel, and a scrolled result can still be closed',
    async run(environment) {
      const mobile = '9000000157';
      const player = await playAlone(environment, mobile);
      const { page } = player;
      await awaitTurn(player);
      // The opponent's name isn't known here, so the label is matched by its beginning.
      await page.getByLabel(/^Throw something at/).tap();
      const egg = page.getByLabel('egg', { exact: true });
      await egg.waitFor();
      await player.press('Leave the game');
      await player.see('Want to leave the game?');
      await egg.waitFor({ state: 'detached' });

      await environment.control('endGame', { mobile, outcome: 'lost' });
      await player.see('Better luck next time');
      await page
        .getByLabel(/^Play for/)
        .last()
        .scrollIntoViewIfNeeded();
      // Scrolling to the last button could push "Close" above the top edge, which would give a
      // negative y. A missing box gives -1 and fails as well.
      const { y = -1 } = (await player.find('Close').boundingBox()) ?? {};
      assert.ok(y >= 0);
      await player.press('Close');
      await player.see('All Battles');
    },
  },
  {
    name: 'the first game shows hints, and the second one does not repeat them',
    async run(environment) {
      await makeGamesShort(environment, 1);
      const player = await environment.phone({ signedIn: '9000000154', knowsRules: true });
      // The hints disappear by themselves, so the app is watched from before the press.
      await Promise.all([
        player.seeBriefly(
          'Each players will get',
          'Your pawns start here',
          'Rolling a 6 will give you an extra chance',
          FIRST_HINT,
        ),
        player.press('Play for ₹10'),
      ]);
      await playToTheEnd(player);
      await player.press(AFTER_GAME);
      await player.press('Play for ₹10');
      await awaitTurn(player);
      // Counting doesn't wait, so the check is meaningful only once the player's turn has begun.
      assert.equal(await player.page.getByText(FIRST_HINT).count(), 0);
    },
  },
  {
    name: 'damaged emoji files are downloaded again, and a game works without any',
    async run(environment) {
      // The status reports success, so the damage shows only in the content. The next download
      // gets the real file, which is why the button may take longer to appear.
      await environment.control('fail', { path: ARCHIVE, status: 200, body: 'half an archive' });
      const one = await playAlone(environment, '9000000155');
      await one.find('Emojis').waitFor({ timeout: 30_000 });

      // Enough failures for all further attempts, so this game has to do without the files.
      await environment.control('fail', { path: ARCHIVE, status: 404, times: 1000 });
      const two = await playAlone(environment, '9000000156');
      await awaitTurn(two);
      await rollOrMove(two);
      await two.find(/^Move /).tap();
      assert.equal(await two.find('Emojis').count(), 0);
    },
  },
];
