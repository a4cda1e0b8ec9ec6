import type { VerificationMethod } from '@kyc/engine/types';
import { DocumentStatus, DocumentType } from '@kyc/engine/vocabulary';
import type { Account } from '../accounts';
import { inIndia, now } from '../clock';
import { onControl } from '../control';
import { documentsOf, type Submission } from './submittedDocuments';

const person = { name: 'ARJUN MEHTA', dob: '1996-08-14' };
const home = { ...person, state: 'Maharashtra' };

/** Sample documents. Pictures aren't really read: every upload has the details of the sample. */
export const SAMPLE_DOCUMENTS: Readonly<Record<VerificationMethod, Submission>> = {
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

/** Defects that a document, number or account can have for tests, with their descriptions for `/control`. */
const DEFECTS = {
  unreadable: 'can’t be read, or doesn’t exist',
  minor: 'belongs to a person aged 14',
  barred: 'names a state in which cash games are restricted',
  other: 'belongs to another person',
  taken: 'is used by another player',
  review: 'needs a manual review',
} as const;

export type DocumentDefect = keyof typeof DEFECTS;

const isDefect = (name: string): name is DocumentDefect => Object.hasOwn(DEFECTS, name);

/** Defect that the control command `kycNext` has requested for the next document. */
let requestedDefect: DocumentDefect | undefined;

onControl(
  'kycNext',
  `{is}: gives the next document, number or account that a player submits this defect.
${Object.entries(DEFECTS)
  .map(([name, text]) => `"${name}": ${text}.`)
  .join('\n')}
Without this command, a picture has the defect that its file name contains, as in "minor.jpg". A bank
account is "other" if its number ends in 0000, and "unreadable" if it ends in 9999.`,
  ({ is }) => {
    const name = String(is);
    if (!isDefect(name)) {
      throw new Error(`No such defect: ${name}`);
    }
    requestedDefect = name;
  },
);

/** Returns the defect requested by `kycNext`, and clears it; otherwise the one that a file name contains. */
export function nextDefect(...files: string[]): DocumentDefect | undefined {
  const requested = requestedDefect;
  requestedDefect = undefined;
  return requested ?? files.flatMap((name) => name.toLowerCase().split(/[^a-z]+/)).find(isDefect);
}

const OTHER_PERSON = { name: 'ROHAN VERMA', dob: '1990-02-11' };

/** Date of birth of a person who turns 14 today. */
function minorsBirthday(): string {
  const day = inIndia(now());
  day.setUTCFullYear(day.getUTCFullYear() - 14);
  return day.toISOString().slice(0, 10);
}

/** The name on the player's next document: that on the PAN, or else on the first document submitted. */
export function nameOf(account: Account): string {
  const sent = documentsOf(account).filter(
    ({ documentStatus, details }) =>
      documentStatus !== DocumentStatus.REJECTED && details.name !== OTHER_PERSON.name,
  );
  const known = sent.findLast(({ method }) => method === 'pan') ?? sent[0];
  return known?.details.name ?? person.name;
}

/** Details of the document that the player submits now, changed as the defect requires. */
export function detailsFor(
  account: Account,
  method: VerificationMethod,
  defect?: DocumentDefect,
): Record<string, string> {
  const details = { ...SAMPLE_DOCUMENTS[method].details, name: nameOf(account) };
  switch (defect) {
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
