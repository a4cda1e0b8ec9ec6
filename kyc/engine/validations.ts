import { checkIfDobIsMinor, convertYYYYMMDDToDate } from './dates';
import { kycState } from './kycState';
import type { NumberedDocument } from './uiConfig';

/**
 * Tests a value with a pattern of the UI configuration. A missing or invalid pattern accepts every
 * value, because the gateway checks it again.
 */
export function regexMatch(value: string, pattern = ''): boolean {
  try {
    return new RegExp(pattern).test(value);
  } catch {
    return true;
  }
}

/** Tests an input of the "verification by number" screen with its configured pattern. */
function matchesInput(document: NumberedDocument, input: 'documentNumber' | 'dob', value: string) {
  const { minPoa } = kycState.get().configurations;
  return regexMatch(value, minPoa?.verificationScreen[document].inputs[input]?.regex);
}

// Tables of the Verhoeff algorithm, which checks the last digit of an Aadhaar number.
const PRODUCTS = [
  [0, 1, 2, 3, 4, 5, 6, 7, 8, 9],
  [1, 2, 3, 4, 0, 6, 7, 8, 9, 5],
  [2, 3, 4, 0, 1, 7, 8, 9, 5, 6],
  [3, 4, 0, 1, 2, 8, 9, 5, 6, 7],
  [4, 0, 1, 2, 3, 9, 5, 6, 7, 8],
  [5, 9, 8, 7, 6, 0, 4, 3, 2, 1],
  [6, 5, 9, 8, 7, 1, 0, 4, 3, 2],
  [7, 6, 5, 9, 8, 2, 1, 0, 4, 3],
  [8, 7, 6, 5, 9, 3, 2, 1, 0, 4],
  [9, 8, 7, 6, 5, 4, 3, 2, 1, 0],
];
const PERMUTATIONS = [
  [0, 1, 2, 3, 4, 5, 6, 7, 8, 9],
  [1, 5, 7, 6, 2, 8, 3, 0, 9, 4],
  [5, 8, 0, 3, 7, 9, 6, 1, 4, 2],
  [8, 9, 1, 6, 0, 4, 3, 5, 2, 7],
  [9, 4, 5, 3, 1, 2, 6, 8, 7, 0],
  [4, 2, 8, 6, 5, 7, 3, 9, 0, 1],
  [2, 7, 9, 3, 8, 0, 6, 4, 1, 5],
  [7, 0, 4, 6, 9, 1, 3, 2, 5, 8],
];

function verhoeffCheck(value: string): boolean {
  if (!/^[0-9]+$/.test(value)) {
    return false;
  }
  const digits = Array.from(value, Number).reverse();
  const sum = digits.reduce(
    (checksum, digit, position) =>
      PRODUCTS[checksum]?.[PERMUTATIONS[position % 8]?.[digit] ?? 0] ?? 0,
    0,
  );
  return sum === 0;
}

export const AadharValidation = () => ({
  checkLength: (value: string) => value.length === 12,
  verhoeffCheck,
  regexCheck: (value: string) => matchesInput('aadhar', 'documentNumber', value),
});

export const VoterIdValidations = () => ({
  regexCheck: (value: string) => matchesInput('voter', 'documentNumber', value),
  checkLength: (value: string) => value.length >= 1 && value.length <= 17,
});

export const DrivingLicenseValidations = () => ({
  regexCheck: (value: string) => matchesInput('drivingLicense', 'documentNumber', value),
  checkLength: (value: string) => value.length >= 1,
});

/** Checks for a date of birth in the format YYYY-MM-DD. */
export const DobValidations = () => ({
  isUserAdult: (value: string) =>
    convertYYYYMMDDToDate(value) !== undefined && !checkIfDobIsMinor(value),
  regexCheck: (value: string) => matchesInput('drivingLicense', 'dob', value),
  checkLength: (value: string) => value.length === 10,
});

export const bankValidations = () => ({
  areAccountNumberSame: (first: string, second: string) => first === second,
  accountNumberRegexCheck: (value: string) => /[0-9]/.test(value),
});
