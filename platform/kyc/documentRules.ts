/**
 * Checks of typed details, for apps that ask for documents on their own screens. The screens of the
 * KYC SDK get their rules from the server.
 */
import {
  checkIfDobIsMinor,
  convertDateToYYYYMMDD,
  formatYYYYMMDDToDDMMYYYY,
} from '@kyc/engine/dates';
import { COLORS, KYC_METHOD_STATUS } from './constants';

export function isPanFormDataValid(text: string): boolean {
  return /^[A-Za-z]{5}\d{4}[A-Za-z]$/.test(text);
}

export function isIfscValid(text: string): boolean {
  return /^[A-Z]{4}0[A-Z0-9]{6}$/.test(text);
}

/** Returns false if there is no date. */
export function isMinorAge(dateOfBirth?: Date): boolean {
  return checkIfDobIsMinor(convertDateToYYYYMMDD(dateOfBirth));
}

export { isMinorAge as isUserMinorAge };

/** `start` and `limit` are in milliseconds. */
export function isTimeoutReached(start: number, limit: number): boolean {
  return Date.now() - start >= limit;
}

/** Returns "31/12/2026", for example. */
export function formatDate(date: Date): string {
  return formatYYYYMMDDToDDMMYYYY(convertDateToYYYYMMDD(date));
}

/** Returns "2026-12-31", for example. */
export function formatYearMonthDate(date: Date): string {
  return convertDateToYYYYMMDD(date);
}

/** Returns the colours of a message about a document. `status` is a `KYC_METHOD_STATUS`. */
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
