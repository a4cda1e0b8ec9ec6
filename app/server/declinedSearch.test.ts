/*
 * Runs `declineSearch` and `endDeclined` against a mocked API, to pin when a status from the
 * server counts as declined. Each test declines battle 5002 first and then feeds in statuses one
 * by one. Their order matters, because every answer may change what is remembered for the next
 * status.
 */
import type { BattleMatchStatus } from '@app/protocol/lobby/lobbySchema';
import { JOIN_STATUS_CODES, MATCH_STATUS } from '@app/protocol/lobby/vocabulary';
import '@app/store/rootStore';
import { clearAsyncStorage } from '@platform/core/cache';
import { playerLifetime } from '@platform/core/lifetime';
import { leaveGameBattleV3 } from './api';
import { allLeft, declineSearch, endDeclined, leaveDeclinedSearch } from './declinedSearch';

jest.mock('./api');

const { IDLE, SEARCHING, MATCH_FOUND } = MATCH_STATUS;
const isOver = (status: number, templateId = '5002', battleURL = '') =>
  endDeclined({ status, battleTemplate: { templateId }, battleURL } as BattleMatchStatus);

beforeEach(() => {
  // The time limit in `allLeft` and the pauses before a retry can't fire by themselves.
  jest.useFakeTimers();
  playerLifetime.end();
  // By default a leave stays under way, so no reply can mark the search as known behind a test's
  // back.
  jest.mocked(leaveGameBattleV3).mockReturnValue(new Promise(() => {}));
});

test('what one player has declined, the next one on this phone may search', async () => {
  declineSearch(5002);
  expect(await isOver(SEARCHING)).toBe(true);
  playerLifetime.end();
  await clearAsyncStorage();
  expect(await isOver(SEARCHING)).toBe(false);
});

test('a join on its way is declined until it has arrived; the next search of its battle is new', async () => {
  declineSearch(5002);
  expect(await isOver(IDLE)).toBe(false);
  // Another battle's status doesn't end a declined join that the server hasn't spoken of yet.
  expect(await isOver(SEARCHING, '5003')).toBe(false);
  expect(await isOver(SEARCHING)).toBe(true);
  // The status before made the search known, so this idle one forgets it.
  expect(await isOver(IDLE)).toBe(false);
  expect(await isOver(SEARCHING)).toBe(false);
});

test('a join that never came is over once the server has let the player go', async () => {
  const reply = { data: { statusCode: JOIN_STATUS_CODES.SUCCESS } };
  jest.mocked(leaveGameBattleV3).mockResolvedValue({ isError: false, data: reply });
  declineSearch(5002);
  leaveDeclinedSearch(5002);
  await allLeft();
  expect(await isOver(IDLE)).toBe(false);
  // Begun on another phone.
  expect(await isOver(SEARCHING)).toBe(false);
});

test('a match is declined with its search where the fee was promised back, whatever the clock says', async () => {
  declineSearch(5002, { isKnown: true, isRefundPromised: true });
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 24 * 60 * 60_000);
  expect(await isOver(MATCH_FOUND, '5002', 'ws://one')).toBe(true);
  expect(await isOver(MATCH_FOUND, '5002', 'ws://one')).toBe(true);
  expect(await isOver(MATCH_FOUND, '5002', 'ws://two')).toBe(false);
  declineSearch(5002, { isKnown: true });
  expect(await isOver(MATCH_FOUND)).toBe(false);
});
