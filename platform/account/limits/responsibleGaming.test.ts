/*
 * Checks the play time arithmetic with fixed times, handing records from one function to the next
 * without storage or the real clock.
 */
import { pausePlayTime, playTimeToday, resumePlayTime } from './responsibleGaming';

const MINUTE = 60_000;
/**
 * Uses local time, because the code under test also takes midnight from the phone's time zone.
 */
const at = (day: number, hour: number, minute = 0) =>
  new Date(2026, 5, day, hour, minute).getTime();

test('play time counts for the day on which it ends, but only from midnight on', () => {
  const morning = resumePlayTime({ limit: 2 }, at(1, 10));
  expect(pausePlayTime(morning, at(1, 10, 30)).totalPlayTime).toBe(30 * MINUTE);

  const night = resumePlayTime({ limit: 2, isDailyLimitReachedPopUpShown: true }, at(1, 23, 50));
  // At 0:20 the result is 20 - 1 = 19 minutes. The ten minutes before midnight are dropped.
  const afterMidnight = pausePlayTime(
    { ...night, isDailyLimitReachedPopUpShown: true },
    at(2, 0, 20),
  );
  expect(afterMidnight).toMatchObject({
    totalPlayTime: 19 * MINUTE,
    isDailyLimitReachedPopUpShown: false,
  });
});

test('turning the clock back does not reduce the play time', () => {
  const today = { limit: 1, totalPlayTime: 70 * MINUTE, lastTimeStamp: at(2, 12) };
  expect(playTimeToday(today, at(1, 9)).played).toBe(70 * MINUTE);
  expect(resumePlayTime(today, at(1, 9)).totalPlayTime).toBe(70 * MINUTE);
  expect(playTimeToday(today, at(3, 0, 1)).played).toBe(0);
});
