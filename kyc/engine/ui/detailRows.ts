/*
 * Builds the rows of text for a PAN and for address documents. Both builders read the details
 * through `readDetails`, which finds the number under the key from the configuration, and return
 * their rows in a fixed order, even if a text is empty.
 */
import { convertObjectToPairs } from '../details';
import type { DetailPair } from '../types';

export interface DetailRow {
  /** Label, shown directly before the value. */
  key: string;
  value: string;
  error: boolean;
}

/** Key and label of the document's number, from the UI configuration. */
export interface NumberField {
  key?: string;
  title?: string;
}

const DOT = ' • ';
const AADHAAR_METHODS = ['aadhar_lite', 'digilocker_aadhar'];
const HIDDEN_DIGITS = 'XXXXXXXX';

/**
 * Drops missing and empty texts first, so no dot is left over: a date of birth without a state
 * stays as it is.
 */
const joinWithDot = (...texts: (string | undefined)[]) => texts.filter(Boolean).join(DOT);

const row = (value = '', error = false, key = ''): DetailRow => ({ key, value, error });

const readDetails = (details: readonly DetailPair[], { key = '' }: NumberField) => {
  const values: Readonly<Record<string, string | undefined>> = convertObjectToPairs(details);
  return { name: values.name, dob: values.dob, state: values.state, number: values[key] };
};

export function panRows(
  details: readonly DetailPair[],
  field: NumberField,
  hasWrongName: boolean,
): DetailRow[] {
  const { name, number, dob } = readDetails(details, field);
  return [row(name, hasWrongName), row(number && dob ? joinWithDot(number, dob) : '')];
}

export function addressRows(
  details: readonly DetailPair[],
  field: NumberField,
  hasWrongName: boolean,
  method: string,
): DetailRow[] {
  // The default makes a missing Aadhaar number count as a partial one: its length 0 is at most 4,
  // so the row shows the mask alone.
  const { name, number = '', dob, state } = readDetails(details, field);
  // Often only the last four digits of an Aadhaar number are known.
  const isPart = AADHAAR_METHODS.includes(method) && number.length <= 4;
  return [
    row(name, hasWrongName),
    row(isPart ? HIDDEN_DIGITS + number : number, false, field.title ? field.title + DOT : ''),
    row(joinWithDot(dob, state)),
  ];
}
