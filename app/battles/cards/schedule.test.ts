/*
 * Checks that the battle's state follows the time passed since the list arrived, using a mocked
 * clock.
 */
import { monotonicNow } from '@device/tools/monotonic';
import { isBattleLive, isBattleOver } from './schedule';

jest.mock('@device/tools/monotonic');

test.each([
  ['that has not started yet is neither live nor over', 0, false, false],
  ['that has started since the list arrived is live', 2000, true, false],
  ['that has ended since the list arrived is over', 5000, false, true],
])('a battle %s', (_, passed, isLive, isOver) => {
  // With 2000 ms passed, the server's time is 1002000, between start and end; with 5000 it is
  // 1005000, after the end.
  jest.mocked(monotonicNow).mockReturnValue(100 + passed);
  const times = { currentTime: '1000000', startTime: '1001000', endTime: '1004000' };
  const battle = { ...times, arrivedAt: 100, isScheduled: true };
  expect([isBattleLive(battle), isBattleOver(battle)]).toEqual([isLive, isOver]);
});
