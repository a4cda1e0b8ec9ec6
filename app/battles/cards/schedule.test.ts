import { monotonicNow } from '@device/monotonic';
import { isBattleLive } from './schedule';

jest.mock('@device/monotonic');

test.each([
  ['not open when the list came', 0, false],
  ['open by now, though the list is older', 2000, true],
  ['over by now', 5000, false],
])('a battle that is %s', (_, passed, isLive) => {
  jest.mocked(monotonicNow).mockReturnValue(100 + passed);
  const times = { currentTime: '1000000', startTime: '1001000', endTime: '1004000' };
  expect(isBattleLive({ ...times, arrivedAt: 100 })).toBe(isLive);
});
