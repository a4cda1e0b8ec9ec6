/** Dates are passed as strings in the format YYYY-MM-DD, and mean days in the phone's time zone. */

import { DEFAULT_MINOR_AGE } from './vocabulary';

export function convertYYYYMMDDToDate(text: string): Date | undefined {
  const [year, month, day] = text.split('-').map(Number);
  // An empty text gives 0 and a missing part `undefined`, so both end here as `undefined`. Days
  // that are too high roll over: "2001-02-31" becomes 3 March.
  return year && month && day ? new Date(year, month - 1, day) : undefined;
}

const twoDigits = (value: number) => String(value).padStart(2, '0');

export function convertDateToYYYYMMDD(date?: Date): string {
  if (!date || Number.isNaN(date.getTime())) {
    return '';
  }
  // Uses the local getters, because `toISOString` could shift the day.
  return [date.getFullYear(), date.getMonth() + 1, date.getDate()].map(twoDigits).join('-');
}

export const formatYYYYMMDDToDDMMYYYY = (text: string): string =>
  text.split('-').reverse().join('/');

export function checkIfDobIsMinor(dateOfBirth: string): boolean {
  const born = convertYYYYMMDDToDate(dateOfBirth);
  if (!born) {
    return false;
  }
  const today = new Date();
  const hadBirthday =
    today.getMonth() > born.getMonth() ||
    (today.getMonth() === born.getMonth() && today.getDate() >= born.getDate());
  // Born on 24 December 2008, on 23 December 2026: 2026 - 2008 - 1 = 17.
  const age = today.getFullYear() - born.getFullYear() - (hadBirthday ? 0 : 1);
  return age < DEFAULT_MINOR_AGE;
}
