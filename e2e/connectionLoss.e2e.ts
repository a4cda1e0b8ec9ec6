import assert from 'node:assert/strict';
import {
  AFTER_GAME,
  awaitNewLine,
  awaitTurn,
  boardOf,
  eventually,
  expectWalletChanges,
  playQuickly,
  staysAway,
  tapOnce,
} from './game';
import type { EndToEndTest } from './run';
import { PATIENT_LOBBY, type Player, type TestEnvironment } from './testEnvironment';

async function sitDown(environment: TestEnvironment, mobile: string): Promise<Player> {
  await playQuickly(environment, 20);
  const player = await environment.phone({ signedIn: mobile, knowsRules: true });
  await player.press('Play for ₹10');
  await awaitTurn(player);
  return player;
}

/** After whatever happened the board is as it was, and the player moves on it. */
async function playsOn(player: Player, before: string[]): Promise<void> {
  await awaitTurn(player);
  await eventually(async () => assert.deepEqual(await boardOf(player), before));
  await tapOnce(player);
}

async function leaveOverDeadLine(player: Player): Promise<void> {
  await player.press('Leave the game');
  await player.see('Want to leave the game?');
  player.network.disconnect();
  await player.page.getByText('Leave the game', { exact: true }).click();
  await player.see('All Battles');
}

export const tests: EndToEndTest[] = [
  {
    name: 'a press on Play over a line that went silent is soon answered, and costs nothing',
    async run(environment) {
      const mobile = '9000000030';
      const value = { common: { gameLobby: { ...PATIENT_LOBBY, maxConsecutivePingMisses: 2 } } };
      await environment.control('file', { path: 'app/appConfig.json', value });
      await playQuickly(environment, 1);
      const player = await environment.phone({ signedIn: mobile, knowsRules: true });
      await player.see('All Battles');
      player.network.block();
      await player.press('Play for ₹10');
      await player.see('Please check your internet connection');
      player.network.unblock();
      await player.press('Play for ₹10');
      await awaitTurn(player);
      await expectWalletChanges(environment, mobile, 'fee -10');
    },
  },
  {
    name: 'a slow link is no dead one: a join waits for its answers, and nothing covers the search',
    async run(environment) {
      const value = { common: { gameLobby: { ...PATIENT_LOBBY, pingThreshold: 600 } } };
      await environment.control('file', { path: 'app/appConfig.json', value });
      await environment.control('matchmaking', { computersAfter: null });
      const player = await environment.phone({ signedIn: '9000000037', knowsRules: true });
      await player.see('All Battles');
      player.network.delay(700);
      await environment.control('fail', { path: 'api/user/blockStatus', late: true, delay: 4000 });
      await player.press('Play for ₹10');
      await player.see('Matching...');
      await staysAway(player.page.getByText(/internet/i));
    },
  },
  {
    name: 'a turn goes on after the line was cut',
    async run(environment) {
      const player = await sitDown(environment, '9000000031');
      await tapOnce(player);
      await player.find(/^Move /).waitFor();
      const before = await boardOf(player);
      player.network.disconnect();
      await player.see(/internet/i);
      player.network.unblock();
      await playsOn(player, before);
    },
  },
  {
    name: 'a turn goes on after the line went silent',
    async run(environment) {
      const player = await sitDown(environment, '9000000032');
      const before = await boardOf(player);
      player.network.block();
      await player.see(/internet/i);
      player.network.unblock();
      await playsOn(player, before);
    },
  },
  {
    name: 'a turn goes on after a reload and after the app was in the background',
    async run(environment) {
      const player = await sitDown(environment, '9000000033');
      const before = await boardOf(player);
      await player.page.reload();
      await playsOn(player, before);

      await awaitTurn(player);
      const later = await boardOf(player);
      await player.leaveApp();
      const isBack = awaitNewLine(player, '/table');
      await player.returnToApp();
      await isBack;
      await playsOn(player, later);
    },
  },
  {
    name: 'a game that another window has taken over stays there until the player wants it back',
    async run(environment) {
      const mobile = '9000000035';
      const player = await sitDown(environment, mobile);
      const other = await player.openWindow();
      await awaitTurn(other);
      await player.see('You are playing this game in another window');
      // What tells of the running game again, as after an unanswered ping.
      const areBack = Promise.all([awaitNewLine(player, '/lobby'), awaitNewLine(other, '/table')]);
      player.network.disconnect();
      player.network.unblock();
      await areBack;
      await player.press('Play here');
      await awaitTurn(player);
      await other.see('You are playing this game in another window');

      await environment.control('endGame', { mobile, outcome: 'won' });
      await player.see('Congratulations!');
      await other.press('OK');
      await other.see('₹798.50');
    },
  },
  {
    name: 'who leaves a game over a dead line has left it, whatever comes first when the line is back',
    async run(environment) {
      const mobile = '9000000037';
      const player = await sitDown(environment, mobile);
      await leaveOverDeadLine(player);
      player.network.unblock();
      await player.page.reload();
      await eventually(async () =>
        assert.deepEqual(await environment.control('games', { mobile }), {
          count: 1,
          last: 'left',
        }),
      );
      await player.press('Play for ₹10');
      await awaitTurn(player);
      await leaveOverDeadLine(player);
      const isBack = awaitNewLine(player, '/lobby');
      player.network.unblock();
      await isBack;
      await player.press('Play for ₹10');
      await expectWalletChanges(environment, mobile, 'fee -10', 'fee -10', 'fee -10');
    },
  },
  {
    name: 'a game that was left, and whose table stays out of reach, bars no other once it is over',
    async run(environment) {
      const mobile = '9000000039';
      const player = await sitDown(environment, mobile);
      await player.context.routeWebSocket(/\/table\?/, (socket) => void socket.close());
      await leaveOverDeadLine(player);
      const isBack = awaitNewLine(player, '/lobby');
      player.network.unblock();
      await isBack;
      await player.press('Play for ₹10');
      await player.see('Your last match is still being called off');
      await environment.control('endGame', { mobile, outcome: 'lost' });
      await player.press('Play for ₹10');
      await expectWalletChanges(environment, mobile, 'fee -10', 'fee -10');
    },
  },
  {
    name: 'who can’t reach the table is told of the match that was called off, and is free',
    async run(environment) {
      const mobile = '9000000038';
      const player = await environment.phone({ signedIn: mobile, knowsRules: true });
      await player.context.routeWebSocket(/\/table\?/, (socket) => void socket.close());
      await player.press('Play for ₹10');
      await player.see('Waiting for opponent');
      const told = player.glimpse('Your match was cancelled, and your buy-in is back');
      await environment.control('endGame', { mobile, outcome: 'cancelled' });
      await told;
      await player.see('₹790.50');
      await player.page.reload();
      await player.see('All Battles');
      await staysAway(player.page.getByText('Reconnecting...'));
      await expectWalletChanges(environment, mobile, 'fee -10', 'refund 10');
    },
  },
  {
    name: 'who reloads before he has seen the result still sees it, and only once',
    async run(environment) {
      const mobile = '9000000036';
      const player = await sitDown(environment, mobile);
      await environment.control('endGame', { mobile, outcome: 'won' });
      await player.page.reload();
      await player.see('Congratulations!');
      // The server never hears that he has.
      player.network.disconnect();
      player.network.unblock();
      await player.press(AFTER_GAME);
      await player.see('All Battles');
      await player.miss('Congratulations!');
      await player.leaveApp();
      await player.returnToApp();
      await staysAway(player.page.getByText('Congratulations!'));
      await player.page.reload();
      // The server has spoken by then.
      await player.see(/\d Online/);
      await staysAway(player.page.getByText('Reconnecting...'));
    },
  },
  {
    name: 'a search goes on after a reload, and is paid once',
    async run(environment) {
      const mobile = '9000000034';
      await playQuickly(environment, 1);
      await environment.control('matchmaking', { computersAfter: null });
      const player = await environment.phone({ signedIn: mobile, knowsRules: true });
      await player.press('Play for ₹10');
      await player.see('Matching...');
      await player.page.reload();
      await player.see('Matching...');
      await environment.control('endSearch', { mobile });
      await awaitTurn(player);
      await expectWalletChanges(environment, mobile, 'fee -10');
    },
  },
];
