import { arePrerequisiteDocumentsVerified, filterUserDocs } from './sequentialRules';
import {
  checkKycStatus,
  getInProgressSubtitleText,
  getListOfMandatoryCrossDocError,
  getTitleAndStyle,
} from './statusRules';
import type { DocumentCategory, RequiredDocument, UserDocument, Workflow } from './types';
import { KYCStatus, DocumentStatus as Status, DocumentType as Type } from './vocabulary';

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

const sent = (
  documentType: Type,
  documentStatus: Status,
  more: Partial<UserDocument> = {},
): UserDocument => ({ documentType, documentStatus, statusChangeReason: 'OK', ...more });

const config = { happyStatusReasonCodes: ['OK'], crossDocNameMatchErrorCodes: ['NAME'] };
const running = { isWorkflowVerificationInProgress: true };
const { PAN, AADHAAR, BANK: ACCOUNT, DL, UPI, VOTER } = Type;
const { VALIDATED, VERIFIED, SUBMITTED, REJECTED, REVOKED, ON_HOLD, MANUAL_REVIEW } = Status;
const bad = { statusChangeReason: 'BLURRED' };

test.each<[string, RequiredDocument[], UserDocument[], KYCStatus]>([
  ['nothing is asked for', [], [], KYCStatus.COMPLETED],
  ['nothing was sent', [POI, POA], [], KYCStatus.NOT_SUBMITTED],
  [
    'all are verified, whatever runs',
    [POI, POA],
    [sent(PAN, VERIFIED, running), sent(AADHAAR, VERIFIED)],
    KYCStatus.COMPLETED,
  ],
  [
    'the bank account is missing',
    [POI, POA, BANK],
    [sent(PAN, VALIDATED), sent(AADHAAR, SUBMITTED)],
    KYCStatus.NOT_SUBMITTED,
  ],
  [
    'all are there',
    [POI, POA, BANK],
    [sent(PAN, VALIDATED), sent(AADHAAR, SUBMITTED), sent(ACCOUNT, SUBMITTED)],
    KYCStatus.VALIDATED_ALL,
  ],
  [
    'one of two has a reason against it',
    [POI, POA],
    [sent(PAN, VALIDATED, bad), sent(AADHAAR, VALIDATED)],
    KYCStatus.VALIDATED_ALL,
  ],
  [
    'both have, a missing reason among them',
    [POI, POA],
    [sent(PAN, VALIDATED, bad), sent(AADHAAR, VALIDATED, { statusChangeReason: null })],
    KYCStatus.REJECTED,
  ],
  ['one was taken back', [POI], [sent(PAN, REVOKED)], KYCStatus.NOT_SUBMITTED],
  [
    'they are being checked',
    [POI, POA],
    [sent(PAN, VERIFIED, running), sent(AADHAAR, MANUAL_REVIEW)],
    KYCStatus.IN_PROGRESS,
  ],
  [
    'one fell through the check',
    [POI, POA, BANK],
    [sent(PAN, VERIFIED, running), sent(AADHAAR, REJECTED), sent(ACCOUNT, ON_HOLD)],
    KYCStatus.REJECTED,
  ],
  [
    'the last of two addresses is refused',
    [POA],
    [sent(DL, VERIFIED), sent(AADHAAR, REJECTED)],
    KYCStatus.NOT_SUBMITTED,
  ],
])('the check as a whole when %s', (_, mandatory, documents, status) => {
  expect(checkKycStatus(mandatory, documents, config)).toBe(status);
});

test('the title tells the state, and a refusal before all else', () => {
  const texts = { title: 'do', successTitle: 'done', inProgressTitle: 'wait', rejectedTitle: 'no' };
  const none = { poi: '', poa: '', bank: '' };
  const title = (status: KYCStatus, flow: 'PARALLEL' | 'SEQUENTIAL', errors = none) =>
    getTitleAndStyle(status, flow, errors, texts).title;
  const all = [0, 1, 2, 3, 4].map((status) => title(status, 'PARALLEL'));
  expect(all).toEqual(['do', 'do', 'wait', 'done', 'no']);
  expect(title(KYCStatus.REJECTED, 'SEQUENTIAL')).toBe('do');
  expect(title(KYCStatus.COMPLETED, 'SEQUENTIAL', { ...none, bank: 'x' })).toBe('no');
});

test('the line about progress goes by the number of the status, not by the order of the texts', () => {
  const documents = [sent(PAN, ON_HOLD), sent(AADHAAR, MANUAL_REVIEW)];
  const texts = { inProgressSubtitlesDocumentStatus: { 7: 'held', 2: 'looked at' } };
  expect(getInProgressSubtitleText([POI, POA], documents, texts)).toBe('looked at');
  expect(getInProgressSubtitleText([BANK], documents, texts)).toBeUndefined();
});

test('a name that differs counts only on a document that must be there', () => {
  const documents = [PAN, ACCOUNT].map((type) =>
    sent(type, VALIDATED, { statusChangeReason: 'NAME' }),
  );
  expect(getListOfMandatoryCrossDocError([POI, POA], documents, config)).toEqual([PAN]);
});

describe('one document after another', () => {
  const workflow = (...userDocuments: UserDocument[]): Workflow => ({
    workflowDetails: { workflowId: '1', totalDocuments: userDocuments.length, userDocuments },
    workflowConfigDetails: {
      id: 1,
      workflowUiConfigKey: '',
      workflowConfigDetails: { workflowType: 'SEQUENTIAL', mandatoryDocuments: [POI, POA, BANK] },
    },
  });

  test.each<[string, UserDocument[], UserDocument[]]>([
    [
      'the best address first',
      [
        sent(AADHAAR, REJECTED),
        sent(DL, MANUAL_REVIEW),
        sent(ACCOUNT, SUBMITTED),
        sent(PAN, VERIFIED),
      ],
      [sent(DL, MANUAL_REVIEW), sent(PAN, VERIFIED), sent(ACCOUNT, SUBMITTED)],
    ],
    [
      'the later of two that are as good',
      [
        sent(PAN, REJECTED, { updatedAt: '2026-01-05T00:00:00Z' }),
        sent(PAN, REJECTED, { updatedAt: '2026-02-05T00:00:00Z' }),
      ],
      [sent(PAN, REJECTED, { updatedAt: '2026-02-05T00:00:00Z' })],
    ],
    [
      'an address for payments in that place, too',
      [sent(AADHAAR, MANUAL_REVIEW), sent(UPI, VERIFIED)],
      [sent(UPI, VERIFIED)],
    ],
    [
      'what was sent before what was only read',
      [sent(AADHAAR, VALIDATED), sent(VOTER, SUBMITTED)],
      [sent(VOTER, SUBMITTED)],
    ],
  ])('%s', (_, documents, kept) => {
    expect(filterUserDocs(workflow(...documents)).workflowDetails.userDocuments).toEqual(kept);
  });

  test('a document opens once those before it are verified, and a mere number verifies none', () => {
    const open = (...documents: UserDocument[]) =>
      (['POI', 'POA', 'BANK'] as const).filter((category) =>
        arePrerequisiteDocumentsVerified(workflow(...documents), category),
      );
    expect(open(sent(PAN, VERIFIED, { isPartialVerification: 1 }))).toEqual(['POI']);
    expect(open(sent(PAN, VERIFIED))).toEqual(['POI', 'POA']);
    expect(open(sent(PAN, VERIFIED), sent(DL, VERIFIED))).toEqual(['POI', 'POA', 'BANK']);
    expect(arePrerequisiteDocumentsVerified(undefined, 'POI')).toBe(false);
  });
});
