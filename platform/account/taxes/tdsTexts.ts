/** Texts about taxes. A financial year in India runs from April to March of the next year. */

import { MONTHS } from '@platform/core/utils/dates';

/** Returns "2024-25", for example. */
export function getFinancialYear(startYear?: number): string {
  // 0 counts as missing. The second year keeps two digits: 2024 + 1 = 2025, and 2025 % 100 = 25.
  const year = startYear || new Date().getFullYear();
  return `${year}-${(year + 1) % 100}`;
}

/** Returns "2024-2025", for example. */
export function getConsecutiveYearsText(endYear: number): string {
  // The argument is the year in which the financial year ends, whereas `getFinancialYear` takes
  // the first one. 0 and NaN count as no year.
  const year = Math.trunc(endYear);
  return year ? `${year - 1}-${endYear}` : '00-00';
}

export function getQuarterText(quarterIndex?: number): string {
  // The check is for undefined because 0 is a valid index: it gives "Quarter 1".
  return quarterIndex === undefined ? '' : `Quarter ${quarterIndex + 1}`;
}

/** Returns "Apr 2024 - Jun 2024", for example. */
export function getQuarterInterval(quarterIndex: number, startYear: number): string {
  // Quarters count from April, so index 3 lies in the next calendar year: 2024 gives "Jan 2025 -
  // Mar 2025".
  const quarters = [
    ['Apr', 'Jun', startYear],
    ['July', 'Sep', startYear],
    ['Oct', 'Dec', startYear],
    ['Jan', 'Mar', startYear + 1],
  ] as const;
  // An index outside 0 to 3 leaves `year` undefined, which gives an empty text.
  const [first, last, year] = quarters[quarterIndex] ?? [];
  return year ? `${first} ${year} - ${last} ${year}` : '';
}

/** Returns "2:05PM | 7 Jan '25", for example. */
export function getFormattedDateWithTime(time?: number): string | undefined {
  if (!time) {
    return undefined;
  }
  const date = new Date(time);
  const hours = date.getHours();
  const minutes = String(date.getMinutes()).padStart(2, '0');
  const year = String(date.getFullYear()).slice(-2);
  // 14 % 12 is 2, but hours 0 and 12 both give 0, which `|| 12` turns into 12.
  const clock = `${hours % 12 || 12}:${minutes}${hours < 12 ? 'AM' : 'PM'}`;
  return `${clock} | ${date.getDate()} ${MONTHS[date.getMonth()]} '${year}`;
}

export const TdsTransactionStatus = {
  Pending: 'PENDING',
  Failed: 'FAILED',
  Success: 'SUCCESS',
  Added: 'ADDED',
} as const;

export const TdsTransactionType = {
  Withdrawal: 'WITHDRAWAL',
  ReturnToSource: 'RETURN_TO_SOURCE',
  YearEnding: 'YEAR_ENDING',
} as const;

const STATUSES: Readonly<Record<number, keyof typeof TdsTransactionStatus>> = {
  1: 'Pending',
  3: 'Failed',
  4: 'Added',
};
const TYPES: Readonly<Record<number, keyof typeof TdsTransactionType>> = {
  2: 'ReturnToSource',
  3: 'YearEnding',
};

/**
 * A code that isn't in `STATUSES`, such as 99, counts as a success.
 */
export const getTdsTransactionStatus = (code: number) =>
  TdsTransactionStatus[STATUSES[code] ?? 'Success'];

/**
 * Code 2 leads through "ReturnToSource" to "RETURN_TO_SOURCE". A code that isn't in `TYPES` counts
 * as a withdrawal.
 */
export const getTdsTransactionType = (code: number) =>
  TdsTransactionType[TYPES[code] ?? 'Withdrawal'];
