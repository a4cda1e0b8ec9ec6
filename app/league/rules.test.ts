/*
 * Checks the league rules that work without a screen: the button state, the entry fee, the game
 * markers and the text for the time of play. The button cases form a table of expected state,
 * league status and league data.
 */
import { gameMarkers } from './join/gameMarkers';
import { entryOffer } from './join/offer';
import { getLeaderboardDetailsHeader } from './playTime';
import { buttonStateOf, type League } from './rules';

/**
 * User state 1 stands for a player with an entry, and a case can pass another state to override
 * it.
 */
const joined = (matchesLeft: number, userState = 1): League => ({ userState, matchesLeft });
const FULL: League = { fillRate: { totalSeats: 50, totalFilledSeats: 50 } };

// The rows with 0 and -1 games left expect the same state, because negative counts are raised to
// 0. A full league still expects PLAY while a game is left, since seats matter only for buying an
// entry.
test.each<[string, number | undefined, League]>([
  ['LOADING', undefined, {}],
  ['LOADING', 1, { userState: 0 }],
  ['NOTIFY', 2, { userState: 0 }],
  ['JOIN', 3, { userState: 0 }],
  ['FULL', 3, { userState: 0, ...FULL }],
  ['JOINED', 4, joined(3)],
  ['PLAY', 5, joined(3)],
  ['PLAY', 5, { ...joined(1, 2), ...FULL }],
  ['REJOIN', 5, joined(0)],
  ['REJOIN', 5, joined(-1)],
  ['FULL', 5, { ...joined(0), ...FULL }],
  ['LOADING', 5, joined(0, 3)],
  ['PLAY', 6, joined(1)],
  ['CLOSED', 6, joined(0)],
  ['CLOSED', 6, { userState: 0 }],
  ['CLOSED', 9, joined(1)],
  ['CLOSED', 10, joined(3)],
])('the button is %s if the league is in state %s with the data %j', (expected, status, league) => {
  // Spread first, so that a case with FULL replaces these free seats.
  const fillRate = { totalSeats: 50, totalFilledSeats: 9 };
  expect(buttonStateOf({ fillRate, ...league, status })).toBe(expected);
});

test('the fee is rounded to whole paise and never negative', () => {
  // In floating point, 5 - 4.9 is slightly less than 0.1, so this fails without rounding.
  expect(entryOffer({ currentEntryFee: 5, currentDiscount: 4.9 }).finalFee).toBe(0.1);
  const free = { currentEntryFee: 10, currentDiscount: 12, isInsufficientFund: true };
  expect(entryOffer(free)).toMatchObject({ finalFee: 0, hasSufficientBalance: true });
});

test('with more than 5 games, only markers near the next game show numbers', () => {
  // Five of ten games are played, so game 6 is next.
  const shown = gameMarkers(10, 5).filter(({ isSmall }) => !isSmall);
  expect(shown.map(({ number, state }) => `${number} ${state}`)).toEqual([
    '4 ticked',
    '5 ticked',
    '6 active',
    '7 open',
  ]);
  expect(gameMarkers(5, 0).some(({ isSmall }) => isSmall)).toBe(false);
});

test('the time of play contains the date and leaves out ":00" minutes', () => {
  // Months count from 0, so 11 is December.
  const at = (hour: number, minute: number) => new Date(2031, 11, 17, hour, minute).getTime();
  expect(getLeaderboardDetailsHeader(at(9, 0), at(22, 15))).toBe('17th Dec •  9 am - 10:15 pm');
  expect(getLeaderboardDetailsHeader(Number.NaN, at(9, 0))).toBe('');
});
