import type { VerificationMethod } from '@kyc/engine/types';
import { DocumentStatus, DocumentType } from '@kyc/engine/vocabulary';
import type { Account } from '../accounts';
import { inIndia, now } from '../clock';
import { onControl } from '../control';
import { documentsOf, type Submission } from './records';

const person = { name: 'ARJUN MEHTA', dob: '1996-08-14' };
const home = { ...person, state: 'Maharashtra' };

/** What stands on the documents that players send. */
export const SPECIMENS: Readonly<Record<VerificationMethod, Submission>> = {
  pan: {
    documentType: DocumentType.PAN,
    method: 'pan',
    details: { ...person, panId: 'BQTPM4821K' },
  },
  aadhar_lite: {
    documentType: DocumentType.AADHAAR,
    method: 'aadhar_lite',
    details: { ...home, aadharId: '234123412346' },
  },
  digilocker_aadhar: {
    documentType: DocumentType.AADHAAR,
    method: 'digilocker_aadhar',
    details: { ...home, aadharId: '2346' },
  },
  driving_license: {
    documentType: DocumentType.DL,
    method: 'driving_license',
    details: { ...home, licenseId: 'MH1420110062821' },
  },
  voter: {
    documentType: DocumentType.VOTER,
    method: 'voter',
    details: { ...home, voterId: 'ABC1234567' },
  },
  bank: {
    documentType: DocumentType.BANK,
    method: 'bank',
    details: { name: person.name, accountNumber: '50100483726194', ifsc: 'KVBA0004821' },
  },
};

/** What can be the matter with a document, a number or an account. */
const TROUBLES = {
  unreadable: 'can’t be read, or doesn’t exist',
  minor: 'belongs to somebody of 14',
  barred: 'names a state without games for cash',
  other: 'belongs to somebody else',
  taken: 'is used by another player',
  review: 'must be looked at',
} as const;

export type DocumentDefect = keyof typeof TROUBLES;

const isTrouble = (name: string): name is DocumentDefect => Object.hasOwn(TROUBLES, name);

let next: DocumentDefect | undefined;

onControl(
  'kycNext',
  `{is}: what is the matter with the next document, number or account that a player sends. It
${Object.entries(TROUBLES)
  .map(([name, text]) => `"${name}": ${text}`)
  .join('; ')}.
A picture whose file is named so, as in "minor.jpg", needs no command, nor does a bank account that ends
in 0000 ("other") or 9999 ("unreadable").`,
  ({ is }) => {
    const name = String(is);
    if (!isTrouble(name)) {
      throw new Error(`No such trouble: ${name}`);
    }
    next = name;
  },
);

/** For one thing that is sent, by the names of its files if it has any. */
export function nextDefect(...files: string[]): DocumentDefect | undefined {
  const asked = next;
  next = undefined;
  return asked ?? files.flatMap((name) => name.toLowerCase().split(/[^a-z]+/)).find(isTrouble);
}

const OTHER_PERSON = { name: 'ROHAN VERMA', dob: '1990-02-11' };

/** Somebody who is 14 years old today. */
function minorsBirthday(): string {
  const day = inIndia(now());
  day.setUTCFullYear(day.getUTCFullYear() - 14);
  return day.toISOString().slice(0, 10);
}

/** Whatever a player sends next bears the name on his PAN, or else on what he has sent first. */
export function nameOf(account: Account): string {
  const sent = documentsOf(account).filter(
    ({ documentStatus, details }) =>
      documentStatus !== DocumentStatus.REJECTED && details.name !== OTHER_PERSON.name,
  );
  const known = sent.findLast(({ method }) => method === 'pan') ?? sent[0];
  return known?.details.name ?? person.name;
}

/** What stands on the document that this player sends now, when this is the matter with it. */
export function detailsFor(
  account: Account,
  method: VerificationMethod,
  trouble?: DocumentDefect,
): Record<string, string> {
  const details = { ...SPECIMENS[method].details, name: nameOf(account) };
  switch (trouble) {
    case 'minor':
      return { ...details, dob: minorsBirthday() };
    case 'barred':
      return { ...details, state: 'Assam' };
    case 'other':
      return { ...details, ...OTHER_PERSON };
    default:
      return details;
  }
}
