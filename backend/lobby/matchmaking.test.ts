import { Hono } from 'hono';
import { type Account, openAccount } from '../accounts';
import { controlRoutes } from '../control';
import { chanceOf } from '../table/dice';
import { balance, transactionsOf } from '../wallet';
import { freeBattlesLeft } from './freeBattles';
import { endSearch, gameOf, missedGameOf, searchOf, startSearch } from './matchmaking';
import { findTemplate, type Template } from './templates';

const MINUTE = 60_000;
const duel = findTemplate(5002) as Template;
const foursome = findTemplate(5004) as Template;
let mobile = 9_100_000_000;

beforeEach(() => jest.useFakeTimers());
// No search or game is left over for the players of the next test.
afterEach(() => jest.advanceTimersByTime(60 * MINUTE));

function newPlayers(count: number): Account[] {
  return Array.from({ length: count }, () => {
    mobile += 1;
    return openAccount(String(mobile));
  });
}

/** What each has won or lost, in paisa, since the account was opened. */
function gains(players: Account[]): number[] {
  return players.map(({ userId }) => {
    const { deposit, winnings, bonus } = balance(userId);
    return deposit + winnings + bonus - 790_50;
  });
}

function leaveGame({ userId }: Account): void {
  gameOf(userId)?.table.match.leave(userId);
}

/** All who sit at this player's table are there in time. */
function comeTogether({ userId }: Account): void {
  const match = gameOf(userId)?.table.match;
  for (const player of match?.players ?? []) {
    match?.join(player.userId);
  }
}

test('two who wait play each other, and the winner gets the prize once', () => {
  const [asha, ravi] = newPlayers(2) as [Account, Account];
  startSearch(asha, duel);
  startSearch(ravi, duel);
  expect(gains([asha, ravi])).toEqual([-10_00, -10_00]);
  jest.advanceTimersByTime(2000);
  expect(gameOf(asha.userId)).toBe(gameOf(ravi.userId));
  leaveGame(ravi);
  leaveGame(ravi);
  jest.advanceTimersByTime(10 * MINUTE);
  expect(gains([asha, ravi])).toEqual([8_00, -10_00]);
});

test('computers join whoever stays alone, and who left a game is free for the next one', () => {
  const players = newPlayers(2) as [Account, Account];
  for (const player of players) {
    startSearch(player, foursome);
  }
  jest.advanceTimersByTime(5000);
  const [first, second] = players;
  const game = gameOf(first.userId);
  expect(game?.seats.filter(({ computer }) => computer)).toHaveLength(2);
  leaveGame(first);
  expect(gameOf(first.userId)).toBeUndefined();
  expect(gameOf(second.userId)).toBe(game);
  expect(startSearch(first, duel)).toBe('searching');
});

test('who lost all lives hears of it when he is back, though the others play on', () => {
  const accounts = newPlayers(4);
  for (const account of accounts) {
    startSearch(account, foursome);
  }
  jest.advanceTimersByTime(2000);
  const game = gameOf(accounts[0]?.userId ?? 0);
  const [first, second] = game?.table.match.players ?? [];
  for (const { userId } of accounts) {
    game?.table.match.join(userId);
  }
  while (!first?.out) {
    jest.advanceTimersByTime(1000);
  }
  expect([game?.table.match.phase, gameOf(first.userId)]).toEqual(['running', undefined]);
  expect(missedGameOf(first.userId)).toBe(game);

  // Once he plays again, the old game never comes between.
  startSearch(accounts.find(({ userId }) => userId === first.userId) as Account, duel);
  endSearch(first.userId);
  jest.advanceTimersByTime(10 * MINUTE);
  expect(game?.table.match.phase).toBe('over');
  expect(missedGameOf(first.userId)).toBeUndefined();
  expect(missedGameOf(second?.userId ?? 0)).toBe(game);
});

test.each<[string, (player: Account) => void]>([
  ['left', ({ userId }) => [endSearch(userId), endSearch(userId)]],
  ['played by nobody', () => jest.advanceTimersByTime(MINUTE)],
])('the fee of a search that is %s comes back whole, once', (_, end) => {
  const [player] = newPlayers(1) as [Account];
  startSearch(player, duel);
  end(player);
  jest.advanceTimersByTime(MINUTE);
  expect(gains([player])).toEqual([0]);
  const led = [searchOf, gameOf, missedGameOf].map((lead) => lead(player.userId));
  expect(led).toEqual([undefined, undefined, undefined]);
});

test('a free game that was called off counts as none of the day’s', () => {
  const [player] = newPlayers(1) as [Account];
  const free = findTemplate(5103) as Template;
  startSearch(player, free);
  jest.advanceTimersByTime(5000);
  expect(freeBattlesLeft(player.userId)).toBe(9);
  jest.advanceTimersByTime(MINUTE);
  expect([gameOf(player.userId), freeBattlesLeft(player.userId)]).toEqual([undefined, 10]);
});

test('nobody searches on credit, nor twice at a time', () => {
  const [player] = newPlayers(1) as [Account];
  const dear = { ...duel, fee: 800 };
  expect(startSearch(player, dear)).toBe('lowBalance');
  expect([searchOf(player.userId), gains([player])]).toEqual([undefined, [0]]);
  startSearch(player, duel);
  expect(startSearch(player, foursome)).toBe('busy');
  jest.advanceTimersByTime(5000);
  expect(gameOf(player.userId)?.template).toBe(duel);
  expect(startSearch(player, foursome)).toBe('busy');
  expect(gains([player])).toEqual([-10_00]);
});

const app = new Hono();
controlRoutes(app);
const set = (body: object) =>
  app.request('/control/matchmaking', { method: 'POST', body: JSON.stringify(body) });

test('the same seed repeats a game with its opponents, seats and dice', async () => {
  const [player] = newPlayers(1) as [Account];
  const play = async (seed: number) => {
    await set({ rules: { seed } });
    startSearch(player, foursome);
    jest.advanceTimersByTime(5000);
    const { seats = [], table } = gameOf(player.userId) ?? {};
    comeTogether(player);
    jest.advanceTimersByTime(MINUTE);
    const pawns = table?.match.players.map(({ colour, pawns: own }) => [
      colour,
      own.map(({ steps }) => steps),
    ]);
    leaveGame(player);
    return JSON.stringify([table?.match.players.map(({ userId }) => userId), seats, pawns]);
  };
  // Newcomers are given more time before it begins.
  await play(4);
  const games = [await play(5), await play(5), await play(6)];
  await set({ rules: {} });
  expect(games[1]).toBe(games[0]);
  expect(games[2]).not.toBe(games[0]);
});

test.each([
  [duel, [18_00]],
  // Whoever leaves wins nothing, so the second prize may stay where it is.
  [foursome, [60_00, 90_00]],
])(
  'whatever players do, and when, each game is paid for and pays once (%#)',
  async (template, sums) => {
    await set({ computersAfter: null });
    const chance = chanceOf('crowd');
    const players = newPlayers(template.players * 3);
    const acts: ((player: Account) => void)[] = [
      (player) => startSearch(player, template),
      ({ userId }) => endSearch(userId),
      ({ userId }) => gameOf(userId)?.table.match.join(userId),
      comeTogether,
      leaveGame,
    ];
    for (let step = 0; step < 5000; step += 1) {
      const player = players[chance(players.length)] as Account;
      acts[chance(acts.length)]?.(player);
      expect(searchOf(player.userId) && gameOf(player.userId)).toBeUndefined();
      jest.advanceTimersByTime(chance(10) ? chance(2000) : chance(40_000));
    }
    jest.advanceTimersByTime(60 * MINUTE);
    expect(players.filter(({ userId }) => searchOf(userId) ?? gameOf(userId))).toEqual([]);

    const booked = players.flatMap(({ userId }) => transactionsOf(userId));
    const count = (of: string) => booked.filter(({ reason }) => reason === of).length;
    const paid = new Map<string, number>();
    for (const { key, reason, amounts } of booked) {
      const [, battleId = ''] = key.split(':');
      if (reason === 'prize') {
        paid.set(battleId, (paid.get(battleId) ?? 0) + (amounts.winnings ?? 0));
      }
    }
    expect(count('refund')).toBeGreaterThan(100);
    expect(paid.size).toBeGreaterThan(20);
    expect(count('fee') - count('refund')).toBe(paid.size * template.players);
    expect([...paid.values()].filter((sum) => !sums.includes(sum))).toEqual([]);
    await set({ computersAfter: 4000 });
  },
);
