import { monotonicNow } from '@device/tools/monotonic';
import { isBattleLive, isBattleOver } from './schedule';

jest.mock('@device/tools/monotonic');

test.each([
  ['not open when the list came', 0, false, false],
  ['open by now, though the list is older', 2000, true, false],
  ['over by now', 5000, false, true],
])('a battle that is %s', (_, passed, isLive, isOver) => {
  jest.mocked(monotonicNow).mockReturnValue(100 + passed);
  const times = { currentTime: '1000000', startTime: '1001000', endTime: '1004000' };
  const battle = { ...times, arrivedAt: 100, isScheduled: true };
  expect([isBattleLive(battle), isBattleOver(battle)]).toEqual([isLive, isOver]);
});
