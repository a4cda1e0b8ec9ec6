/*
 * Tests the life of a league from the sale of an entry through its games to prizes or refunds,
 * mostly by calling the league functions directly. Time is simulated: the tests move a fake clock,
 * and the timers behind searches, matches and schedules fire on the way. Helpers open accounts,
 * add leagues relative to the current time and play a game to a chosen score. The plain import of
 * `leagueMessages` is needed for its listeners, which send the push message that one test expects.
 */
import { BATTLE_RESULT_TYPE } from '@app/protocol/table/vocabulary';
import { type Account, openAccount } from '../accounts';
import { sendPushMessage } from '../externalServices';
import { gameOf, startSearch } from '../lobby/matchmaking';
import { finishedGames } from '../myGames';
import type { Match } from '../table/match';
import { gameState } from '../table/records';
import { amountsOf, balance, transactionsOf } from '../wallet';
import { addLeague, allLeagues, scheduleFrom } from './calendar';
import { buyEntry } from './entries';
import { leagueTemplateOf } from './games';
import { type Kind, kinds } from './kinds';
import { currentEntry, gamesLeft, type League, stateOf } from './league';
import { cancel } from './lifecycle';
import { prizePoolOf, prizesOf, rankingOf } from './ranking';
import { gameHistory, gamesOfEntry } from './rankRecords';
import { tournamentInfo } from './records';
import './leagueMessages';

jest.mock('../externalServices');

const MINUTE = 60_000;
/**
 * Players and leagues share this counter, so no id is used twice and tests that run in one process
 * don't see each other's entries.
 */
let count = 0;

beforeEach(() => jest.useFakeTimers());
// Lets the leagues of a test run out while its clock still exists, before the next test installs a
// new one.
afterEach(() => jest.advanceTimersByTime(60 * MINUTE));

function newPlayer(): Account {
  count += 1;
  return openAccount(String(9_300_000_000 + count));
}

/** Adds a league that starts in this number of minutes, or has started if it is negative. */
function newLeague(minutes: number, changes: Partial<Kind> = {}, others = 60): League {
  count += 1;
  const kind = { ...kinds.guaranteed, seats: 100, ...changes };
  const schedule = scheduleFrom(Date.now() + minutes * MINUTE);
  return addLeague({ id: 100 + count, kind, schedule, others });
}

/**
 * Leaves out the welcome money and adds up the kinds of money in a transaction, from paisa to
 * rupees: amounts that total -2500 become -25.
 */
const paid = ({ userId }: Account) =>
  transactionsOf(userId)
    .filter(({ reason }) => reason !== 'welcome')
    .map(({ reason, amounts }) => [
      reason,
      Object.values(amounts).reduce((sum, amount) => sum + amount, 0) / 100,
    ]);

/** Plays a game that ends immediately with this score. The opponent has 0 points. */
function play(
  league: League,
  player: Account,
  score: number,
  end = (match: Match) => match.finish('Time is over'),
): void {
  expect(startSearch(player, leagueTemplateOf(league))).toBe('searching');
  // The search needs this time to end in a match, which the next line relies on.
  jest.advanceTimersByTime(4500);
  const match = gameOf(player.userId)?.table.match as Match;
  // Sets the points at the table, not the recorded result: a win with 100 points counts as 150 in
  // the league.
  Object.assign(match.playerOf(player.userId) as object, { score });
  end(match);
}

test('an entry is sold once, at the confirmed price, while the league has seats and is open', () => {
  const player = newPlayer();
  const league = newLeague(10);
  expect(buyEntry(league, player, 20)).toBe('The Buy-in is ₹25 now');
  expect(buyEntry(league, player, 25)).toBeUndefined();
  // Buying again with unplayed games left succeeds without a second fee, so a repeated request is
  // harmless.
  expect(buyEntry(league, player, 25)).toBeUndefined();
  expect(paid(player)).toEqual([['fee', -25]]);

  const late = newPlayer();
  // Half a minute before the start the price has risen from 25 to 30, so a confirmation of 25 no
  // longer holds.
  jest.advanceTimersByTime(9.5 * MINUTE);
  expect(buyEntry(league, late, 25)).toBe('The Buy-in is ₹30 now');
  // Entries are still sold after the start, but no longer 28 minutes later.
  expect(buyEntry(newLeague(-28), late, 30)).toBe('This league takes no more entries');
  expect(buyEntry(newLeague(10, { seats: 0 }), late, 25)).toBe('This league takes no more entries');
  expect(paid(late)).toEqual([]);
});

test('players who have joined early get a message when the league starts', () => {
  const [player, other] = [newPlayer(), newPlayer()];
  // The mock keeps its calls from earlier tests, and the exact list below would include them.
  jest.mocked(sendPushMessage).mockClear();
  const league = newLeague(10);
  buyEntry(league, player, 25);
  buyEntry(newLeague(20), other, 25);
  // One millisecond past the start of the first league. The other player's league starts 10
  // minutes later, so that player must not appear in the list.
  jest.advanceTimersByTime(10 * MINUTE + 1);
  expect(jest.mocked(sendPushMessage).mock.calls).toEqual([
    [
      player.userId,
      expect.objectContaining({ link: `raratarvine://app/leaderboard?id=${league.id}` }),
    ],
  ]);
});

test('an entry counts its best game, and can be followed by another entry when all games are played', () => {
  const player = newPlayer();
  const league = newLeague(-5, { games: 2 });
  buyEntry(league, player, 30);
  play(league, player, 100);
  play(league, player, 20);
  const entry = currentEntry(league, player.userId);
  expect(gamesLeft(league, entry)).toBe(0);
  expect(entry && gamesOfEntry(league, entry)).toMatchObject([
    { score: 150, bestScore: true },
    { bestScore: false },
  ]);
  const info = () => tournamentInfo(league, player.userId);
  // The next entry is offered for 20, although the first one cost 30.
  expect(info()).toMatchObject({ userState: 1, matchesLeft: 0, currentEntryFee: 20 });
  // The player has confirmed 10 credits as part of the price, but only 5 can be used.
  expect(buyEntry(league, player, 20, 10)).toBe('This entry takes ₹15 of your cash now');
  expect(buyEntry(league, player, 20)).toBeUndefined();
  expect(info()).toMatchObject({ userState: 2, matchesLeft: 2, reJoinCount: 1 });
  // The second entry has no finished game yet, so it has no score and no row in the ranking.
  expect(rankingOf(league).filter(({ userId }) => userId === player.userId)).toHaveLength(1);
});

// With 'points', three games are left at 10 points each: 40, 100 and 50 become 30, 90 and 40. With
// 'game', leaving the first game keeps its 40 points but takes away the third game, so only two
// are played and the second costs 10 points.
test.each<[Kind['leavingCosts'], string[], string[]]>([
  ['points', ['10 points', '10 points', '10 points'], ['30 pts', '90 pts', '40 pts']],
  ['game', ['a game', '10 points'], ['40 pts', '90 pts', 'Penalty']],
])(
  'leaving a game costs the penalty that the table has announced (%s)',
  (leavingCosts, warnings, results) => {
    const player = newPlayer();
    const league = newLeague(-5, { leavingCosts });
    buyEntry(league, player, 30);
    for (const [index, warning] of warnings.entries()) {
      play(league, player, [40, 100, 50][index] ?? 0, (match) => {
        // Reads the warning before leaving, since the penalty has to match what the player saw at
        // that moment.
        const { gameConfig } = gameState(match, player.userId, Date.now());
        const points = `${gameConfig?.pointsDeductedOnForfeit} points`;
        expect(gameConfig?.isForFeitPeanalizeFlag === 'true' ? 'a game' : points).toBe(warning);
        match.leave(player.userId);
      });
    }
    const entry = currentEntry(league, player.userId);
    expect(gamesLeft(league, entry)).toBe(0);
    expect(entry && gamesOfEntry(league, entry).map(({ text }) => text)).toEqual(results);
  },
);

test('the penalty for leaving applies at once, while the opponent still decides how to go on', () => {
  const league = newLeague(-5, { leavingCosts: 'game' });
  const [leaver, stayer] = [newPlayer(), newPlayer()];
  for (const player of [leaver, stayer]) {
    buyEntry(league, player, 30);
    startSearch(player, leagueTemplateOf(league));
  }
  jest.advanceTimersByTime(4500);
  const match = gameOf(leaver.userId)?.table.match;
  match?.join(leaver.userId);
  match?.join(stayer.userId);
  jest.advanceTimersByTime(6000);
  match?.leave(leaver.userId);
  const left = () => tournamentInfo(league, leaver.userId).matchesLeft;
  // Of three games, one is being played and one is lost as the penalty, which leaves 1 even though
  // the match isn't over.
  expect([match?.phase, left()]).toEqual(['offer', 1]);
  expect(startSearch(leaver, leagueTemplateOf(league))).toBe('searching');
  jest.advanceTimersByTime(15_000);
  expect(left()).toBe(0);
});

test('the history shows an entry although the game that its player left first still runs', () => {
  const player = newPlayer();
  const league = newLeague(-5);
  buyEntry(league, player, 30);
  // Drives the league's side of the games without a table, which allows the second game to end
  // before the first.
  const seat = { userId: player.userId, name: '', avatar: '' };
  const side = leagueTemplateOf(league).league;
  side?.begin('left', [seat])?.left(player.userId);
  side?.begin('next', [seat]);
  side?.over('next', [{ ...seat, outcome: 'won', rank: 1, score: 90, prize: 0 }]);
  expect(finishedGames(player.userId)).toMatchObject([{ startedAt: Date.now() }]);
  // Ends the first game too, because a league with a running game doesn't pay its prizes.
  side?.over('left', [{ ...seat, outcome: 'left', rank: 2, score: 0, prize: 0 }]);
});

test('the game history shows a draw as a tie for both players', () => {
  const player = newPlayer();
  const league = newLeague(-5);
  buyEntry(league, player, 30);
  // The opponent also has 0 points, so both sides get rank 1.
  play(league, player, 0);
  const { joinedId = '' } = currentEntry(league, player.userId) ?? {};
  const [first] = gameHistory(league, joinedId)?.gameResults ?? [];
  const tied = { position: 1, score: 0, winType: BATTLE_RESULT_TYPE.TIE };
  expect(first).toMatchObject({ gameResult: [tied, tied] });
});

test('a league pays exactly its prize pool, as soon as its last game is over', () => {
  const player = newPlayer();
  const prizes = [
    { from: 1, to: 1, amount: 500 },
    { from: 2, to: 20, amount: 50 },
  ];
  // After 26 minutes the league still sells entries. Without a guarantee, its prizes shrink with
  // the share of seats taken once sales have closed.
  const league = newLeague(-26, { prizes, isGuaranteed: false });
  buyEntry(league, player, 30);
  const before = balance(player.userId).winnings;
  const seat = { userId: player.userId, name: '', avatar: '' };
  const side = leagueTemplateOf(league).league;
  side?.begin('1', [seat]);
  jest.advanceTimersByTime(6 * MINUTE);
  // The time for the prizes has come, but the running game holds them back. Its end triggers
  // `advance`, which settles the league immediately.
  expect(stateOf(league)).toBe(8);
  side?.over('1', [{ ...seat, outcome: 'won', rank: 1, score: 300, prize: 0 }]);
  expect(stateOf(league)).toBe(9);

  // 61 of 100 seats were taken.
  expect(prizesOf(league).map(({ amount }) => amount)).toEqual([305, 30]);
  const ranking = rankingOf(league);
  // The sum includes the prizes of simulated players, which belong to the pool but aren't paid
  // out.
  expect(ranking.reduce((sum, { prize }) => sum + prize, 0)).toBe(prizePoolOf(league));
  expect(balance(player.userId).winnings - before).toBe(305_00);
  // Later steps of the schedule must not pay the prize again.
  jest.advanceTimersByTime(10 * MINUTE);
  expect(balance(player.userId).winnings - before).toBe(305_00);
  // The player's history shows the league as one game with the same fee and prize.
  const pastGames = finishedGames(player.userId).map(({ feeKey, prizeKey }) => [
    amountsOf(feeKey),
    amountsOf(prizeKey),
  ]);
  expect(pastGames).toMatchObject([[{ deposit: -30_00 }, { winnings: 305_00 }]]);
});

test('a cancelled league refunds each entry once, and a cancelled game can be played again', () => {
  const player = newPlayer();
  const league = newLeague(-5);
  buyEntry(league, player, 30);
  startSearch(player, leagueTemplateOf(league));
  jest.advanceTimersByTime(4500);
  gameOf(player.userId)?.table.match.cancel();
  // The cancelled game doesn't count, so all three games are left.
  expect(gamesLeft(league, currentEntry(league, player.userId))).toBe(3);
  cancel(league);
  // The second call must not add another refund to the list below.
  cancel(league);
  expect(paid(player)).toEqual([
    ['fee', -30],
    ['refund', 30],
  ]);
});

test('a game that is cancelled after the next entry was bought can still be played', () => {
  const player = newPlayer();
  const league = newLeague(-5, { games: 2 });
  buyEntry(league, player, 30);
  play(league, player, 100);
  startSearch(player, leagueTemplateOf(league));
  jest.advanceTimersByTime(4500);
  // The first entry has no game left to start while its second one runs, so this buys a new entry.
  buyEntry(league, player, 20);
  gameOf(player.userId)?.table.match.cancel();

  const left = () => tournamentInfo(league, player.userId).matchesLeft;
  // One game returned to the first entry plus two of the second.
  expect(left()).toBe(3);
  for (const expected of [2, 1, 0]) {
    play(league, player, 50);
    expect(left()).toBe(expected);
  }
  // One of the three games went to the first entry, so neither entry exceeds its two games.
  expect(league.entries.map(({ games }) => games.length)).toEqual([2, 2]);
});

test('at any time there is a cash league that can be joined', () => {
  // Checks every minute of an hour, so that a gap between two leagues would show up. Calling
  // `allLeagues` also creates the leagues that are due.
  for (let minute = 0; minute < 60; minute += 1) {
    jest.advanceTimersByTime(MINUTE);
    const open = allLeagues().filter(
      (league) => league.kind.currency === 'cash' && [3, 4, 5].includes(stateOf(league)),
    );
    expect(open.length).toBeGreaterThan(0);
  }
});
