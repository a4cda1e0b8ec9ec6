/*
 * Checks which units a countdown picks and the text that they give, joined by `textOf` into one
 * string such as '02h 15m'.
 */
import { bestUnits, narrowUnits, timeUnitTexts } from './timeUnits';

const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

const textOf = (seconds: number, units: string) =>
  timeUnitTexts(seconds, units)
    .map(({ digits, unit }) => digits + unit)
    .join(' ');

// A day and 30 minutes show '00h': digits are rounded down, and minutes aren't among the units.
test.each([
  [3 * DAY + 4 * HOUR, '03d 04h'],
  [2 * HOUR + 15 * MINUTE, '02h 15m'],
  [50 * MINUTE, '50m 00s'],
  [DAY + 30 * MINUTE, '01d 00h'],
  [0, '00m 00s'],
])('a countdown that started with days and hours shows %d seconds as "%s"', (seconds, text) => {
  expect(textOf(seconds, narrowUnits(seconds, 'DH'))).toBe(text);
});

// 1400 minutes are over 23 hours, yet 'MS' stays. 30 hours stay in 'HM', because without a 'D' in
// the units the days count as 0.
test('a countdown never returns to larger units', () => {
  expect(narrowUnits(1400 * MINUTE, 'MS')).toBe('MS');
  expect(narrowUnits(30 * HOUR, 'HM')).toBe('HM');
});

// 50,000 seconds are 13 hours and 3,200 seconds, which are 53 full minutes.
test.each([
  [DAY + HOUR + 1, '01d 01h'],
  [50_000, '13h 53m'],
  [3000, '50m 00s'],
])('the two best units for %d seconds show "%s"', (seconds, text) => {
  expect(textOf(seconds, bestUnits(seconds))).toBe(text);
});
