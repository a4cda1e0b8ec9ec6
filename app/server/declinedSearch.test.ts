import type { BattleMatchStatus } from '@app/protocol/lobby/lobbySchema';
import { MATCH_STATUS } from '@app/protocol/lobby/vocabulary';
import { clearAsyncStorage } from '@platform/core/cache';
import { playerLifetime } from '@platform/core/lifetime';
import { declineSearch, findDeclined } from './declinedSearch';

const { IDLE, SEARCHING, MATCH_FOUND } = MATCH_STATUS;
const speaksOfDeclined = async (status: number, templateId = '5002', battleURL = '') =>
  Boolean(
    await findDeclined({ status, battleTemplate: { templateId }, battleURL } as BattleMatchStatus),
  );

test('what one player has declined, the next one on this phone may search', async () => {
  declineSearch(5002);
  expect(await speaksOfDeclined(SEARCHING)).toBe(true);
  playerLifetime.end();
  await clearAsyncStorage();
  expect(await speaksOfDeclined(SEARCHING)).toBe(false);
});

test('a join on its way is declined until it has arrived; the next search of its battle is new', async () => {
  declineSearch(5002);
  expect(await speaksOfDeclined(IDLE)).toBe(false);
  expect(await speaksOfDeclined(SEARCHING, '5003')).toBe(false);
  expect(await speaksOfDeclined(SEARCHING)).toBe(true);
  expect(await speaksOfDeclined(IDLE)).toBe(false);
  expect(await speaksOfDeclined(SEARCHING)).toBe(false);
});

test('with a search its match is declined, and no other', async () => {
  declineSearch(5002, { isKnown: true, isRefundPromised: true });
  expect(await speaksOfDeclined(MATCH_FOUND, '5002', 'ws://one')).toBe(true);
  expect(await speaksOfDeclined(MATCH_FOUND, '5002', 'ws://one')).toBe(true);
  expect(await speaksOfDeclined(MATCH_FOUND, '5002', 'ws://two')).toBe(false);
});
