/*
 * Tests the way from a search through a match to its result, mostly by its effect on the wallets:
 * fees, refunds and prizes must add up. Fake timers drive the searches, countdowns and turns, so
 * minutes of play pass at once. Accounts, games and matchmaking rules live in modules that the
 * tests share. Therefore each test opens new accounts, time runs on after each test until its
 * games are over, and a test that changes the rules sets them again at its end.
 */
import { Hono } from 'hono';
import { type Account, openAccount } from '../accounts';
import { controlRoutes } from '../control';
import { seededRandom } from '../table/dice';
import { balance, transactionsOf } from '../wallet';
import { freeBattlesLeft } from './freeBattles';
import { endSearch, gameOf, missedGameOf, searchOf, startSearch } from './matchmaking';
import { findTemplate, type Template } from './templates';

const MINUTE = 60_000;
const battleForTwo = findTemplate(5002) as Template;
const battleForFour = findTemplate(5004) as Template;
/**
 * Counts up across the tests, so that no test gets an account with earlier transactions.
 */
let mobile = 9_100_000_000;

beforeEach(() => jest.useFakeTimers());
// Ends all searches and games, so that the next test starts without any.
afterEach(() => jest.advanceTimersByTime(60 * MINUTE));

function newPlayers(count: number): Account[] {
  return Array.from({ length: count }, () => {
    mobile += 1;
    return openAccount(String(mobile));
  });
}

/** Returns what each player has won or lost since the account was opened, in paisa. */
function walletChanges(players: Account[]): number[] {
  return players.map(({ userId }) => {
    const { deposit, winnings, bonus } = balance(userId);
    // A new account starts with 790.50 rupees over these three balances. Credits aren't counted.
    return deposit + winnings + bonus - 790_50;
  });
}

function leaveGame({ userId }: Account): void {
  gameOf(userId)?.table.match.leave(userId);
}

/** Makes all players at this player's table join, so that the game can start. */
function joinAll({ userId }: Account): void {
  const match = gameOf(userId)?.table.match;
  for (const player of match?.players ?? []) {
    match?.join(player.userId);
  }
}

// The fee of 10 rupees is due when the search starts. The winner gets 18 rupees, which makes a
// gain of 8. Ravi leaves twice to show that this doesn't pay the prize again.
test('two players who search for the same battle play each other, and the winner gets the prize once', () => {
  const [asha, ravi] = newPlayers(2) as [Account, Account];
  startSearch(asha, battleForTwo);
  startSearch(ravi, battleForTwo);
  expect(walletChanges([asha, ravi])).toEqual([-10_00, -10_00]);
  jest.advanceTimersByTime(2000);
  expect(gameOf(asha.userId)).toBe(gameOf(ravi.userId));
  leaveGame(ravi);
  leaveGame(ravi);
  jest.advanceTimersByTime(10 * MINUTE);
  expect(walletChanges([asha, ravi])).toEqual([8_00, -10_00]);
});

test('computer players take empty seats, and a player who has left a game can join another', () => {
  const players = newPlayers(2) as [Account, Account];
  for (const player of players) {
    startSearch(player, battleForFour);
  }
  jest.advanceTimersByTime(5000);
  const [first, second] = players;
  const game = gameOf(first.userId);
  // Two of the four seats were still empty.
  expect(game?.seats.filter(({ computer }) => computer)).toHaveLength(2);
  leaveGame(first);
  expect(gameOf(first.userId)).toBeUndefined();
  expect(gameOf(second.userId)).toBe(game);
  expect(startSearch(first, battleForTwo)).toBe('searching');
});

test('a player who lost all lives while offline is shown the result, until the next search', () => {
  // Four accounts fill the table, so each seat belongs to a player whose missed game can be looked
  // up.
  const accounts = newPlayers(4);
  for (const account of accounts) {
    startSearch(account, battleForFour);
  }
  jest.advanceTimersByTime(2000);
  const game = gameOf(accounts[0]?.userId ?? 0);
  // The order at the table may differ from that of `accounts`, so the account is looked up by its
  // user ID further down.
  const [first, second] = game?.table.match.players ?? [];
  for (const { userId } of accounts) {
    game?.table.match.join(userId);
  }
  // Nobody makes a move, so time alone costs the player the lives. The loop relies on that to end.
  while (!first?.out) {
    jest.advanceTimersByTime(1000);
  }
  // The game goes on for the others, but no longer counts as the current game of the player who is
  // out.
  expect([game?.table.match.phase, gameOf(first.userId)]).toEqual(['running', undefined]);
  expect(missedGameOf(first.userId)).toBe(game);

  // After another search the old game is never shown again.
  startSearch(accounts.find(({ userId }) => userId === first.userId) as Account, battleForTwo);
  endSearch(first.userId);
  jest.advanceTimersByTime(10 * MINUTE);
  expect(game?.table.match.phase).toBe('over');
  expect(missedGameOf(first.userId)).toBeUndefined();
  // The second player hasn't searched again, so the same game is still on offer here.
  expect(missedGameOf(second?.userId ?? 0)).toBe(game);
});

// The first case ends the search twice, to show that the second call refunds nothing more. In the
// other case nobody joins the match, so it is cancelled within the minute.
test.each<[string, (player: Account) => void]>([
  ['cancelled', ({ userId }) => [endSearch(userId), endSearch(userId)]],
  ['matched, but not played', () => jest.advanceTimersByTime(MINUTE)],
])('the fee of a search that is %s is refunded once', (_, end) => {
  const [player] = newPlayers(1) as [Account];
  startSearch(player, battleForTwo);
  end(player);
  jest.advanceTimersByTime(MINUTE);
  expect(walletChanges([player])).toEqual([0]);
  // The player must not be left in any of the three states, or the app would still show a search
  // or a game.
  const shown = [searchOf, gameOf, missedGameOf].map((find) => find(player.userId));
  expect(shown).toEqual([undefined, undefined, undefined]);
});

test('a cancelled free game does not count towards the daily limit', () => {
  const [player] = newPlayers(1) as [Account];
  const free = findTemplate(5103) as Template;
  startSearch(player, free);
  jest.advanceTimersByTime(5000);
  // The battle counts as soon as it is matched, so 9 of 10 are left. The player never joins, and
  // the cancelled game gives it back.
  expect(freeBattlesLeft(player.userId)).toBe(9);
  jest.advanceTimersByTime(MINUTE);
  expect([gameOf(player.userId), freeBattlesLeft(player.userId)]).toEqual([undefined, 10]);
});

test('a search is refused if the balance is too low, or if the player already searches or plays', () => {
  const [player] = newPlayers(1) as [Account];
  // 800 rupees are more than the 790.50 of a new account. The copy leaves the shared template
  // unchanged.
  const expensive = { ...battleForTwo, fee: 800 };
  expect(startSearch(player, expensive)).toBe('lowBalance');
  expect([searchOf(player.userId), walletChanges([player])]).toEqual([undefined, [0]]);
  startSearch(player, battleForTwo);
  expect(startSearch(player, battleForFour)).toBe('busy');
  jest.advanceTimersByTime(5000);
  expect(gameOf(player.userId)?.template).toBe(battleForTwo);
  expect(startSearch(player, battleForFour)).toBe('busy');
  // Only the first search has cost a fee. The two refused ones took nothing.
  expect(walletChanges([player])).toEqual([-10_00]);
});

const app = new Hono();
controlRoutes(app);
/**
 * The rules are set through the control's route, so callers must await this before they start a
 * search.
 */
const setRules = (body: object) =>
  app.request('/control/matchmaking', { method: 'POST', body: JSON.stringify(body) });

test('a game with the same seed has the same opponents, seats and dice', async () => {
  const [player] = newPlayers(1) as [Account];
  const play = async (seed: number) => {
    await setRules({ rules: { seed } });
    startSearch(player, battleForFour);
    jest.advanceTimersByTime(5000);
    // Taken before the player leaves, because `gameOf` finds nothing after that.
    const { seats = [], table } = gameOf(player.userId) ?? {};
    joinAll(player);
    jest.advanceTimersByTime(MINUTE);
    // After a minute without moves by the player, the steps of the pawns depend on the dice and
    // the computer players, so they show whether both repeat.
    const pawns = table?.match.players.map(({ colour, pawns: own }) => [
      colour,
      own.map(({ steps }) => steps),
    ]);
    leaveGame(player);
    return JSON.stringify([table?.match.players.map(({ userId }) => userId), seats, pawns]);
  };
  // The first game of a player has a longer countdown, so it isn't compared.
  await play(4);
  // The games run one after the other, since the same player can't be in two at once.
  const games = [await play(5), await play(5), await play(6)];
  await setRules({ rules: {} });
  expect(games[1]).toBe(games[0]);
  expect(games[2]).not.toBe(games[0]);
});

// The second value lists the sums that one game may pay, in paisa: for four players 90 rupees with
// both prizes, or 60 with the first alone.
test.each([
  [battleForTwo, [18_00]],
  // Players who leave win nothing, so the second prize is not always paid.
  [battleForFour, [60_00, 90_00]],
])(
  'with random actions, each game takes all fees and pays its prizes once (%#)',
  async (template, sums) => {
    // Without computer players each seat is taken by an account of this test, so fees and prizes
    // can be compared in full.
    await setRules({ computersAfter: null });
    // A fixed seed repeats the same actions in each run, so a failure can be reproduced.
    const chance = seededRandom('crowd');
    const players = newPlayers(template.players * 3);
    const actions: ((player: Account) => void)[] = [
      (player) => startSearch(player, template),
      ({ userId }) => endSearch(userId),
      ({ userId }) => gameOf(userId)?.table.match.join(userId),
      joinAll,
      leaveGame,
    ];
    for (let step = 0; step < 5000; step += 1) {
      const player = players[chance(players.length)] as Account;
      actions[chance(actions.length)]?.(player);
      // Holds after each step: a player who searches has no game. The expression is also undefined
      // if there is no search.
      expect(searchOf(player.userId) && gameOf(player.userId)).toBeUndefined();
      // Mostly waits less than 2 seconds, so that actions meet running searches and games. About
      // every tenth wait can last up to 40 seconds, enough for countdowns to run out.
      jest.advanceTimersByTime(chance(10) ? chance(2000) : chance(40_000));
    }
    jest.advanceTimersByTime(60 * MINUTE);
    expect(players.filter(({ userId }) => searchOf(userId) ?? gameOf(userId))).toEqual([]);

    const transactions = players.flatMap(({ userId }) => transactionsOf(userId));
    const count = (of: string) => transactions.filter(({ reason }) => reason === of).length;
    const paid = new Map<string, number>();
    for (const { key, reason, amounts } of transactions) {
      // The second part of a transaction key is the battle's ID, which brings the prizes of one
      // game together.
      const [, battleId = ''] = key.split(':');
      if (reason === 'prize') {
        paid.set(battleId, (paid.get(battleId) ?? 0) + (amounts.winnings ?? 0));
      }
    }
    // These two minimums make sure that the random actions led to enough cancelled and finished
    // games for the checks below to mean something.
    expect(count('refund')).toBeGreaterThan(100);
    expect(paid.size).toBeGreaterThan(20);
    // Each fee is either refunded or belongs to a game that paid a prize. With 25 such games for
    // two, 50 fees must remain.
    expect(count('fee') - count('refund')).toBe(paid.size * template.players);
    expect([...paid.values()].filter((sum) => !sums.includes(sum))).toEqual([]);
    await setRules({ computersAfter: 4000 });
  },
);
