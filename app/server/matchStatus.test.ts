import { mixpanelEvent } from '@app/config/analytics';
import type { BattleMatchStatus } from '@app/protocol/lobby/lobbySchema';
import { MATCH_STATUS } from '@app/protocol/lobby/vocabulary';
import { processGameSearchMsg, shouldSkipUpdate } from './matchStatus';

jest.mock('@app/config/analytics');
jest.mock('@app/navigation/openTable');

test.each([
  ['MATCH_FOUND', 2000, 'SEARCHING', true],
  ['MATCH_FOUND', 2001, 'SEARCHING', false],
  ['RESUME_GAME', 0, 'MATCH_FOUND', false],
  ['SEARCHING', 0, 'SEARCHING', false],
] as const)('after %s and another %i ms, %s is skipped: %s', (status, passed, next, expected) => {
  jest.spyOn(performance, 'now').mockReturnValue(10_000 + passed);
  // The phone's clock may change, so it must not matter.
  jest.spyOn(Date, 'now').mockReturnValue(0);
  expect(shouldSkipUpdate({ status, time: 10_000 }, next)).toBe(expected);
});

test('a resumed game sends one analytics event', async () => {
  const frame: Partial<BattleMatchStatus> = {
    status: MATCH_STATUS.MATCH_FOUND,
    isRunning: true,
    battleURL: 'ws://table',
    players: [],
  };
  await processGameSearchMsg(frame as BattleMatchStatus);
  expect(jest.mocked(mixpanelEvent).mock.calls).toEqual([
    ['MPF_CASUAL_BATTLE_WS_RECONN', { isSeachScreen: false }],
  ]);
});
