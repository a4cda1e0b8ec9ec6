import assert from 'node:assert/strict';
import type { WebSocketRoute } from 'playwright-core';
import { emojiConfig } from '../backend/emojis';
import { type Colour, cellAt } from '../backend/table/board';
import { type ServerMessage, writeFrame } from '../backend/table/frames';
import { AFTER_GAME, awaitTurn, eventually, playQuickly, playToTheEnd, tapOnce } from './game';
import type { EndToEndTest } from './run';
import { LARGE, type Player, type TestEnvironment } from './testEnvironment';

const ARCHIVE = 'app/emoji/assets.zip';
const FIRST_HINT = 'Tap here to roll the dice!';

const onlyAfterKills = {
  ...emojiConfig,
  ftuxConfig: { 1: { afterSelfGetsKilled: { show: true } } },
};

/** Lets a test speak to the app as the table's server would. */
async function listenIn({ page }: Player): Promise<(message: ServerMessage) => void> {
  let table: WebSocketRoute | undefined;
  await page.routeWebSocket(/\/table\?/, (socket) => {
    table = socket;
    socket.connectToServer();
  });
  await page.reload();
  return (message) => table?.send(Buffer.from(writeFrame(message)));
}

async function sizeOf(player: Player, label: string): Promise<number> {
  return (await player.find(label).boundingBox())?.width ?? 0;
}

async function playAlone(environment: TestEnvironment, mobile: string): Promise<Player> {
  await playQuickly(environment, 20);
  const player = await environment.phone({ signedIn: mobile, knowsRules: true });
  await player.press('Play for ₹10');
  return player;
}

export const tests: EndToEndTest[] = [
  {
    name: 'an egg flies to the opponent, and he sees it and answers',
    async run(environment) {
      await playQuickly(environment, 20);
      await environment.control('matchmaking', { computersAfter: null });
      const [one, two] = await Promise.all([
        environment.phone({ signedIn: '9000000151', knowsRules: true }),
        environment.phone({ signedIn: '9000000152', knowsRules: true, size: LARGE }),
      ]);
      await Promise.all([one, two].map((player) => player.press('Play for ₹10')));
      await Promise.race([awaitTurn(one), awaitTurn(two)]);

      const button = one.find('Throw something at Player0152');
      await button.tap();
      await Promise.all([
        ...[one, two].map((player) =>
          player.find('Player0151: egg').waitFor({ state: 'attached' }),
        ),
        // One at a time for each of the others.
        button.waitFor({ state: 'detached' }),
        one.find('egg').tap(),
      ]);
      await button.waitFor();

      await two.press('Emojis');
      const answer = one.find('Player0152: angry');
      await Promise.all([answer.waitFor({ state: 'attached' }), two.find('angry').tap()]);
      await answer.waitFor({ state: 'detached' });
    },
  },
  {
    name: 'after a kill the app suggests an answer',
    async run(environment) {
      await environment.control('config', {
        name: 'rara_app_config',
        value: { emojis: onlyAfterKills },
      });
      await playQuickly(environment, 20);
      const player = await environment.phone({ signedIn: '9000000153', knowsRules: true });
      const say = await listenIn(player);
      await player.press('Play for ₹10');
      await awaitTurn(player);
      await player.find('Emojis').waitFor();
      const usual = await sizeOf(player, 'Emojis');
      await player.find('Roll the dice').tap();
      const move = player.find(/^Move /);
      const [, colour = 'green', , pawn] =
        (await move.getAttribute('aria-label'))?.split(' ') ?? [];
      await move.tap();
      assert.equal(await sizeOf(player, 'Emojis'), usual);

      const props = { pathIndex: String(cellAt(colour as Colour, 0)) };
      const victim = { id: `${colour[0]}${pawn}`, props, message: 'isKilled' };
      say({ name: 'ForcedPositionUpdate', body: { gameObjects: [victim] } });
      // After a six the turn is still his, and the suggestion waits.
      const next = player.find('Roll the dice').or(move).first();
      await eventually(async () => {
        await next.tap({ timeout: 1000 }).catch(() => {});
        assert.ok((await sizeOf(player, 'Emojis')) > 1.5 * usual);
      });
    },
  },
  {
    name: 'a question closes the throw panel, and the result can be left from its end',
    async run(environment) {
      const mobile = '9000000157';
      const player = await playAlone(environment, mobile);
      const { page } = player;
      await awaitTurn(player);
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
      const { y = -1 } = (await player.find('Close').boundingBox()) ?? {};
      assert.ok(y >= 0);
      await player.press('Close');
      await player.see('All Battles');
    },
  },
  {
    name: 'a first game comes with hints, a second one without what the player knows',
    async run(environment) {
      await playQuickly(environment, 1);
      const player = await environment.phone({ signedIn: '9000000154', knowsRules: true });
      await Promise.all([
        player.glimpse(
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
      assert.equal(await player.page.getByText(FIRST_HINT).count(), 0);
    },
  },
  {
    name: 'emojis that arrive broken are fetched again; without them the game is as good',
    async run(environment) {
      await environment.control('fail', { path: ARCHIVE, status: 200, body: 'half an archive' });
      const one = await playAlone(environment, '9000000155');
      await one.find('Emojis').waitFor({ timeout: 30_000 });

      await environment.control('fail', { path: ARCHIVE, status: 404, times: 1000 });
      const two = await playAlone(environment, '9000000156');
      await awaitTurn(two);
      await tapOnce(two);
      await two.find(/^Move /).tap();
      assert.equal(await two.find('Emojis').count(), 0);
    },
  },
];
