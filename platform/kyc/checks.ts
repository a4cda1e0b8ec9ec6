import {
  checkIfDobIsMinor,
  convertDateToYYYYMMDD,
  formatYYYYMMDDToDDMMYYYY,
} from '@kyc/engine/dates';
import { COLORS, KYC_METHOD_STATUS } from './constants';

/** For pages of an app that ask for details themselves; the kit's own pages have their patterns served. */

export function isPanFormDataValid(text: string): boolean {
  return /^[A-Za-z]{5}\d{4}[A-Za-z]$/.test(text);
}

export function isIfscValid(text: string): boolean {
  return /^[A-Z]{4}0[A-Z0-9]{6}$/.test(text);
}

/** By the calendar of the phone; nothing is known of somebody without a date. */
export function isMinorAge(dateOfBirth?: Date): boolean {
  return checkIfDobIsMinor(convertDateToYYYYMMDD(dateOfBirth));
}

export { isMinorAge as isUserMinorAge };

/** Both in milliseconds. */
export function isTimeoutReached(start: number, limit: number): boolean {
  return Date.now() - start >= limit;
}

/** "31/12/2026" */
export function formatDate(date: Date): string {
  return formatYYYYMMDDToDDMMYYYY(convertDateToYYYYMMDD(date));
}

/** "2026-12-31" */
export function formatYearMonthDate(date: Date): string {
  return convertDateToYYYYMMDD(date);
}

/** Of a notice, by a `KYC_METHOD_STATUS`. */
export function getInfoColors(status?: number): { color: string; backgroundColor: string } {
  switch (status) {
    case KYC_METHOD_STATUS.MANUAL_REVIEW:
      return { color: COLORS.buttercup, backgroundColor: COLORS.buttercup10 };
    case KYC_METHOD_STATUS.REJECTED:
      return { color: COLORS.bittersweet, backgroundColor: COLORS.bittersweet10 };
    default:
      return { color: COLORS.white, backgroundColor: COLORS.white10 };
  }
}
