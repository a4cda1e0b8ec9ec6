import { convertObjectToPairs } from '../details';
import type { DetailPair } from '../types';

export interface DetailRow {
  /** Goes right before the value. */
  key: string;
  value: string;
  error: boolean;
}

/** Where a document's number is found among its details, and what it is called. */
export interface NumberField {
  key?: string;
  title?: string;
}

const DOT = ' • ';
const AADHAAR_METHODS = ['aadhar_lite', 'digilocker_aadhar'];
const HIDDEN_DIGITS = 'XXXXXXXX';

const joined = (...texts: (string | undefined)[]) => texts.filter(Boolean).join(DOT);

const row = (value = '', error = false, key = ''): DetailRow => ({ key, value, error });

const read = (details: readonly DetailPair[], { key = '' }: NumberField) => {
  const values: Readonly<Record<string, string | undefined>> = convertObjectToPairs(details);
  return { name: values.name, dob: values.dob, state: values.state, number: values[key] };
};

export function panRows(
  details: readonly DetailPair[],
  field: NumberField,
  hasWrongName: boolean,
): DetailRow[] {
  const { name, number, dob } = read(details, field);
  return [row(name, hasWrongName), row(number && dob ? joined(number, dob) : '')];
}

export function addressRows(
  details: readonly DetailPair[],
  field: NumberField,
  hasWrongName: boolean,
  method: string,
): DetailRow[] {
  const { name, number = '', dob, state } = read(details, field);
  // Of an Aadhaar number often only the last four digits are known.
  const isPart = AADHAAR_METHODS.includes(method) && number.length <= 4;
  return [
    row(name, hasWrongName),
    row(isPart ? HIDDEN_DIGITS + number : number, false, field.title ? field.title + DOT : ''),
    row(joined(dob, state)),
  ];
}
