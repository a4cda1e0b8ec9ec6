/*
 * Checks the rules that turn a user's submitted documents into the status, title, subtitle and
 * name errors of the whole check, and the rules that choose and unlock documents in a sequential
 * workflow. The functions under test get plain objects built by `required`, `submitted` and
 * `workflow`, so no server or SDK session is needed. The tables hold one case per row, with the
 * expected result last.
 */
import { arePrerequisiteDocumentsVerified, filterUserDocs } from './sequentialRules';
import {
  checkKycStatus,
  getInProgressSubtitleText,
  getListOfMandatoryCrossDocError,
  getTitleAndStyle,
} from './statusRules';
import type { DocumentCategory, RequiredDocument, UserDocument, Workflow } from './types';
import { KYCStatus, DocumentStatus as Status, DocumentType as Type } from './vocabulary';

/**
 * The `types` are alternatives, of which one is enough. The status rules derive the category from
 * these types and not from `type`, which only the sequential rules read.
 */
const required = (
  type: DocumentCategory,
  types: Type[],
  preRequisiteDocumentType: DocumentCategory[] = [],
): RequiredDocument => ({
  type,
  options: types.map((documentType) => ({ documentType })),
  preRequisiteDocumentType,
});
const POI = required('POI', [Type.PAN]);
const POA = required('POA', [Type.AADHAAR, Type.DL], ['POI']);
const BANK = required('BANK', [Type.BANK], ['POI', 'POA']);

/**
 * The default reason is in the happy list of `config`, so a document has no problem unless `more`,
 * spread last, replaces the reason.
 */
const submitted = (
  documentType: Type,
  documentStatus: Status,
  more: Partial<UserDocument> = {},
): UserDocument => ({ documentType, documentStatus, statusChangeReason: 'OK', ...more });

const config = { happyStatusReasonCodes: ['OK'], crossDocNameMatchErrorCodes: ['NAME'] };
const inReview = { isWorkflowVerificationInProgress: true };
const { PAN, AADHAAR, BANK: ACCOUNT, DL, UPI, VOTER } = Type;
const { VALIDATED, VERIFIED, SUBMITTED, REJECTED, REVOKED, ON_HOLD, MANUAL_REVIEW } = Status;
const withProblem = { statusChangeReason: 'BLURRED' };

// The rows follow the order in which `checkKycStatus` decides: all verified, then a running
// review, then problems of validated documents, then missing or refused ones. An empty list of
// requirements is COMPLETED because `every` is true for no elements. In the review with REJECTED
// and ON_HOLD, the rejection wins over waiting. In the last row both documents are address
// documents and the later one counts, so the verified DL doesn't help.
test.each<[string, RequiredDocument[], UserDocument[], KYCStatus]>([
  ['COMPLETED if no documents are required', [], [], KYCStatus.COMPLETED],
  ['NOT_SUBMITTED if nothing was submitted', [POI, POA], [], KYCStatus.NOT_SUBMITTED],
  [
    'COMPLETED if all documents are verified, even if a review is running',
    [POI, POA],
    [submitted(PAN, VERIFIED, inReview), submitted(AADHAAR, VERIFIED)],
    KYCStatus.COMPLETED,
  ],
  [
    'NOT_SUBMITTED if the bank account is missing',
    [POI, POA, BANK],
    [submitted(PAN, VALIDATED), submitted(AADHAAR, SUBMITTED)],
    KYCStatus.NOT_SUBMITTED,
  ],
  [
    'VALIDATED_ALL if all documents were submitted',
    [POI, POA, BANK],
    [submitted(PAN, VALIDATED), submitted(AADHAAR, SUBMITTED), submitted(ACCOUNT, SUBMITTED)],
    KYCStatus.VALIDATED_ALL,
  ],
  [
    'VALIDATED_ALL if only one of two documents has a problem',
    [POI, POA],
    [submitted(PAN, VALIDATED, withProblem), submitted(AADHAAR, VALIDATED)],
    KYCStatus.VALIDATED_ALL,
  ],
  [
    'REJECTED if both documents have a problem or no reason',
    [POI, POA],
    [
      submitted(PAN, VALIDATED, withProblem),
      submitted(AADHAAR, VALIDATED, { statusChangeReason: null }),
    ],
    KYCStatus.REJECTED,
  ],
  [
    'NOT_SUBMITTED if a document was revoked',
    [POI],
    [submitted(PAN, REVOKED)],
    KYCStatus.NOT_SUBMITTED,
  ],
  [
    'IN_PROGRESS if the documents are in review',
    [POI, POA],
    [submitted(PAN, VERIFIED, inReview), submitted(AADHAAR, MANUAL_REVIEW)],
    KYCStatus.IN_PROGRESS,
  ],
  [
    'REJECTED if a document was rejected in the review',
    [POI, POA, BANK],
    [submitted(PAN, VERIFIED, inReview), submitted(AADHAAR, REJECTED), submitted(ACCOUNT, ON_HOLD)],
    KYCStatus.REJECTED,
  ],
  [
    'NOT_SUBMITTED if the last of two address documents was rejected',
    [POA],
    [submitted(DL, VERIFIED), submitted(AADHAAR, REJECTED)],
    KYCStatus.NOT_SUBMITTED,
  ],
])('the status of the whole check is %s', (_, mandatory, documents, status) => {
  expect(checkKycStatus(mandatory, documents, config)).toBe(status);
});

test('the title shows the status of the check, but an error has priority', () => {
  const texts = { title: 'do', successTitle: 'done', inProgressTitle: 'wait', rejectedTitle: 'no' };
  const none = { poi: '', poa: '', bank: '' };
  const title = (status: KYCStatus, flow: 'PARALLEL' | 'SEQUENTIAL', errors = none) =>
    getTitleAndStyle(status, flow, errors, texts).title;
  // The numbers are the values of `KYCStatus`, so this also fixes its numbering: 2 is in progress,
  // 3 completed and 4 rejected.
  const all = [0, 1, 2, 3, 4].map((status) => title(status, 'PARALLEL'));
  expect(all).toEqual(['do', 'do', 'wait', 'done', 'no']);
  // Sequential workflows show no title of their own for a rejection, so the ordinary one remains.
  expect(title(KYCStatus.REJECTED, 'SEQUENTIAL')).toBe('do');
  expect(title(KYCStatus.COMPLETED, 'SEQUENTIAL', { ...none, bank: 'x' })).toBe('no');
});

test('the subtitle is that of the lowest status number, whatever the order of the texts', () => {
  const documents = [submitted(PAN, ON_HOLD), submitted(AADHAAR, MANUAL_REVIEW)];
  // Integer keys are listed in ascending order, so 2 is tried before 7 although it is written
  // last.
  const texts = { inProgressSubtitlesDocumentStatus: { 7: 'held', 2: 'looked at' } };
  expect(getInProgressSubtitleText([POI, POA], documents, texts)).toBe('looked at');
  // No bank account was submitted, so the only status is NOT_SUBMITTED, for which there is no
  // text.
  expect(getInProgressSubtitleText([BANK], documents, texts)).toBeUndefined();
});

test('a different name is reported only for mandatory documents', () => {
  const documents = [PAN, ACCOUNT].map((type) =>
    submitted(type, VALIDATED, { statusChangeReason: 'NAME' }),
  );
  // The account has the same reason but isn't among the options of POI and POA. The comparison
  // uses document types, not categories: a VOTER with this reason would be left out too.
  expect(getListOfMandatoryCrossDocError([POI, POA], documents, config)).toEqual([PAN]);
});

describe('a sequential workflow', () => {
  const workflow = (...userDocuments: UserDocument[]): Workflow => ({
    workflowDetails: { workflowId: '1', totalDocuments: userDocuments.length, userDocuments },
    workflowConfigDetails: {
      id: 1,
      workflowUiConfigKey: '',
      workflowConfigDetails: { workflowType: 'SEQUENTIAL', mandatoryDocuments: [POI, POA, BANK] },
    },
  });

  // `toEqual` also checks the order, which is address document, PAN, bank account whatever the
  // input order. A lower index in `RANKS` is better: MANUAL_REVIEW (2) beats REJECTED (5), and
  // only equal ranks are decided by date. VALIDATED isn't in that list, so it gets 8, the list's
  // length, and loses to SUBMITTED (6).
  test.each<[string, UserDocument[], UserDocument[]]>([
    [
      'the address document with the best status',
      [
        submitted(AADHAAR, REJECTED),
        submitted(DL, MANUAL_REVIEW),
        submitted(ACCOUNT, SUBMITTED),
        submitted(PAN, VERIFIED),
      ],
      [submitted(DL, MANUAL_REVIEW), submitted(PAN, VERIFIED), submitted(ACCOUNT, SUBMITTED)],
    ],
    [
      'the later of two documents with the same status',
      [
        submitted(PAN, REJECTED, { updatedAt: '2026-01-05T00:00:00Z' }),
        submitted(PAN, REJECTED, { updatedAt: '2026-02-05T00:00:00Z' }),
      ],
      [submitted(PAN, REJECTED, { updatedAt: '2026-02-05T00:00:00Z' })],
    ],
    [
      'a UPI id as an address document',
      [submitted(AADHAAR, MANUAL_REVIEW), submitted(UPI, VERIFIED)],
      [submitted(UPI, VERIFIED)],
    ],
    [
      'a submitted document rather than one that was only read',
      [submitted(AADHAAR, VALIDATED), submitted(VOTER, SUBMITTED)],
      [submitted(VOTER, SUBMITTED)],
    ],
  ])('keeps %s', (_, documents, kept) => {
    expect(filterUserDocs(workflow(...documents)).workflowDetails.userDocuments).toEqual(kept);
  });

  test('unlocks a document when the required ones are verified, not only by their number', () => {
    const open = (...documents: UserDocument[]) =>
      (['POI', 'POA', 'BANK'] as const).filter((category) =>
        arePrerequisiteDocumentsVerified(workflow(...documents), category),
      );
    // The partly checked PAN is ignored, so POA stays locked. POI is open because it has no
    // prerequisites.
    expect(open(submitted(PAN, VERIFIED, { isPartialVerification: 1 }))).toEqual(['POI']);
    expect(open(submitted(PAN, VERIFIED))).toEqual(['POI', 'POA']);
    // One verified option per required category is enough, so the DL opens BANK without an
    // AADHAAR.
    expect(open(submitted(PAN, VERIFIED), submitted(DL, VERIFIED))).toEqual(['POI', 'POA', 'BANK']);
    // Without a workflow there is no entry for the category, and `some` on an empty list is false.
    expect(arePrerequisiteDocumentsVerified(undefined, 'POI')).toBe(false);
  });
});
