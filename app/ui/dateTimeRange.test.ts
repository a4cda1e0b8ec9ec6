/*
 * Checks the written periods with the clock fixed at 9 am on 4 March 2026, which decides what
 * "Today" means.
 */
import { getDateTimeRangeText } from './dateTimeRange';

beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 2, 4, 9) }));
afterEach(() => jest.useRealTimers());

/**
 * Months count from 0, so 2 is March.
 */
const march = (day: number, hour: number, minute = 0) => new Date(2026, 2, day, hour, minute);

test.each([
  [march(4, 17), march(4, 19, 30), 'Today • 5-7:30 pm'],
  [march(4, 11), march(4, 13), 'Today • 11 am - 1 pm'],
  [march(22, 0), march(22, 11), '22nd Mar • 12-11 am'],
  [march(5, 11), march(6, 13, 30), '5th Mar 11am • 6th Mar 1:30pm'],
  [new Date(Number.NaN), march(6, 13), ''],
])('the period from %s to %s is written as "%s"', (start, end, text) => {
  expect(getDateTimeRangeText(start, end)).toBe(text);
});
