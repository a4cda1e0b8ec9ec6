/*
 * Checks the date conversions and the age limit in local time; months given to `Date` count from
 * 0, so 1 is February.
 */
import {
  checkIfDobIsMinor,
  convertDateToYYYYMMDD,
  convertYYYYMMDDToDate,
  formatYYYYMMDDToDDMMYYYY,
} from './dates';

test('a date keeps its day when it is converted to a string and back', () => {
  expect(convertDateToYYYYMMDD(new Date(2001, 1, 3))).toBe('2001-02-03');
  expect(convertYYYYMMDDToDate('2001-02-03')).toEqual(new Date(2001, 1, 3));
  expect(formatYYYYMMDDToDDMMYYYY('2001-02-03')).toBe('03/02/2001');
});

test('an incomplete or invalid date is converted to undefined or an empty string', () => {
  expect([convertYYYYMMDDToDate(''), convertYYYYMMDDToDate('2001-02')]).toEqual([
    undefined,
    undefined,
  ]);
  expect([convertDateToYYYYMMDD(), convertDateToYYYYMMDD(new Date('x'))]).toEqual(['', '']);
});

test.each([
  ['2008-12-22', false],
  ['2008-12-23', false],
  ['2008-12-24', true],
  ['2009-01-01', true],
])('on 23 December 2026, checkIfDobIsMinor for a birth on %s returns %p', (born, isMinor) => {
  // Half past midnight is still the previous day in UTC for zones further east. Someone born on 23
  // December 2008 turns 18 on this day and is no minor.
  jest.useFakeTimers({ now: new Date(2026, 11, 23, 0, 30) });
  expect(checkIfDobIsMinor(born)).toBe(isMinor);
  jest.useRealTimers();
});
