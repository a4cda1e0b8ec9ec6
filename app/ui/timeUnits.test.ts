import { bestUnits, narrowUnits, timeFigures } from './timeUnits';

const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

const written = (seconds: number, units: string) =>
  timeFigures(seconds, units)
    .map(({ figure, unit }) => figure + unit)
    .join(' ');

test.each([
  [3 * DAY + 4 * HOUR, '03d 04h'],
  [2 * HOUR + 15 * MINUTE, '02h 15m'],
  [50 * MINUTE, '50m 00s'],
  // Without a whole hour beside the day, minutes take over and count them all.
  [DAY + 30 * MINUTE, '1470m 00s'],
  [0, '00m 00s'],
])('a card with %d seconds left', (seconds, text) => {
  expect(written(seconds, narrowUnits(seconds, 'DH'))).toBe(text);
});

test('units never widen again', () => {
  expect(narrowUnits(1400 * MINUTE, 'MS')).toBe('MS');
  expect(narrowUnits(30 * HOUR, 'HM')).toBe('HM');
});

test.each([
  [DAY + HOUR + 1, '01d 01h'],
  [50_000, '13h 53m'],
  [3000, '50m 00s'],
])('a short countdown with %d seconds left', (seconds, text) => {
  expect(written(seconds, bestUnits(seconds))).toBe(text);
});
