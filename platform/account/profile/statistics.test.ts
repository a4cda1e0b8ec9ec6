/*
 * Checks the parsers for the player's statistics and the rules for display names, using small
 * hand-written server replies. The cases concentrate on missing data: empty parts, absent amounts
 * and no games at all. One test switches the global platform configuration to the free build, so
 * the configuration is restored after each test.
 */
import { APP_TYPE } from '@platform/core/constants';
import { KivoraPlatform } from '@platform/core/registry';
import { findNameProblem } from './displayName';
import {
  parseGamePerformanceData,
  parseTotalSummaryData,
  parseUserPerformanceData,
} from './statistics';

/**
 * Reduces a card to its type followed by its values, such as ['Mission', 4, '₹55.00']. The titles
 * of the single statistics are not compared.
 */
const titlesAndValues = (items: ReturnType<typeof parseUserPerformanceData>) =>
  items.map(({ type, stats }) => [type, ...stats.map(({ value }) => value)]);

/**
 * Keeps the initial configuration, because `initialize` changes state that all tests here share.
 * Without the reset, the free build would leak into the tests that follow.
 */
const platform = KivoraPlatform.platformConfig;
afterEach(() => KivoraPlatform.initialize(platform));

test('cards keep their order, are left out without data, and show no money in the free build', () => {
  const summary = {
    Mission: { claimed: 4, earnings: 55, unclaimed: 3 },
    Cashback: { count: 3, earning: 12.5 },
    Referrals: {},
  };
  // The summary lists Mission first, yet Cashback comes out first: the parser sets the order, not
  // the reply. The empty `Referrals` gives no card.
  expect(titlesAndValues(parseUserPerformanceData(summary))).toEqual([
    ['Rewards & Benefits Earned', 3, '₹12.50'],
    ['Mission', 4, '₹55.00'],
  ]);
  expect(parseUserPerformanceData()).toEqual([]);
  KivoraPlatform.initialize({ ...platform, appType: APP_TYPE.CASUAL, freeAppConfig: {} });
  expect(titlesAndValues(parseUserPerformanceData(summary))[1]).toEqual(['Mission', 4]);
});

test('missing winnings of a game are shown as 0, and missing games give no cards', () => {
  const games = parseGamePerformanceData({ Rummy: { battle: 5, winning: 100 }, Casual: {} });
  expect(games?.map(({ stats }) => stats.map(({ title, value }) => `${title} ${value}`))).toEqual([
    ['Cash Games 5', 'Winnings ₹100.00'],
    ['Battles undefined', 'Winnings ₹0.00'],
  ]);
  expect(parseGamePerformanceData({})).toBeNull();
  // `toEqual` ignores properties that are undefined, so the absent `gamesplayed` does not fail
  // this.
  expect(parseTotalSummaryData({ winning: 1234.567 })).toEqual({ winning: 1234.57 });
});

// 'é1' breaks two rules and must report the length, which is checked first. 'Asha_Mehta1' has 11
// characters, one too many, and ' abc' is long enough but contains a space.
test.each([
  ['ab', 'at least 3'],
  ['é1', 'at least 3'],
  ['Asha_Mehta1', 'exceed 10'],
  [' abc', 'You can use only'],
  ['a.b-c_d9', ''],
])('the error for the display name "%s" contains "%s"', (name, problem) => {
  expect(findNameProblem(name)).toContain(problem);
  // Every string contains '', so the line above proves nothing for the valid name. This one does.
  expect(findNameProblem(name) === '').toBe(problem === '');
});
