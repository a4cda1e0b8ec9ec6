/*
 * Pins the id to the text between the first two underscores after `__g_key`, or "" without that
 * marker.
 */
import { extractBattleIdFromWsUrl } from './battleId';

test.each([
  ['wss://tables/game?id=__g_key_98765_a&playerId=7', '98765'],
  ['wss://tables/game?id=__g_key_A_B_C&playerId=1', 'A'],
  ['wss://tables/game?id=7', ''],
  ['', ''],
])('the URL "%s" contains the battle id "%s"', (url, battleId) => {
  expect(extractBattleIdFromWsUrl(url)).toBe(battleId);
});
