import type { ColorRole } from '@kyc/base/theme/theme';
import { type Category, DOCUMENTS } from './documents';
import type { ReasonCode, RequiredDocument, UserDocument, Workflow, WorkflowType } from './types';
import type { MainScreenConfig } from './uiConfig';
import {
  DocumentStatus,
  type DocumentType,
  KYCStatus,
  PARALLEL_FLOW,
  SEQUENTIAL_FLOW,
} from './vocabulary';

export type RequiredDocuments = readonly RequiredDocument[];
export type UserDocuments = readonly UserDocument[];

/** Unknown document types count as address documents. */
const categoryOf = (type: DocumentType): Category => DOCUMENTS[type]?.category ?? 'poa';

const optionsOf = (required: RequiredDocuments): DocumentType[] =>
  required.flatMap(({ options }) => options.map(({ documentType }) => documentType));

/** Categories of the accepted documents, without duplicates. */
const categoriesOf = (required: RequiredDocuments): Category[] => [
  ...new Set(optionsOf(required).map(categoryOf)),
];

export const getMandatoryDocumentList = categoriesOf;
export const getOptionalDocumentList = categoriesOf;

/** If there are several documents of a category, the last one counts. */
const lastOf = (category: Category, documents: UserDocuments): UserDocument | undefined =>
  documents.findLast(({ documentType }) => categoryOf(documentType) === category);

const statusOf = (category: Category, documents: UserDocuments): DocumentStatus =>
  lastOf(category, documents)?.documentStatus ?? DocumentStatus.NOT_SUBMITTED;

const statusesOf = (mandatory: RequiredDocuments, documents: UserDocuments): DocumentStatus[] =>
  categoriesOf(mandatory).map((category) => statusOf(category, documents));

export const getDocumentNameDocumentStatus = (
  documents: UserDocuments,
): Record<Category, DocumentStatus> => ({
  bank: statusOf('bank', documents),
  poa: statusOf('poa', documents),
  poi: statusOf('poi', documents),
});

export const getDocumentNameErrorReason = (documents: UserDocuments) =>
  documents.map(({ documentType, statusChangeReason, autoVerificationStatus }) => ({
    documentName: documentType,
    statusChangeReason,
    autoVerificationFlag: autoVerificationStatus,
  }));

type HappyReasons = Pick<MainScreenConfig, 'happyStatusReasonCodes'>;

/**
 * Whether a document has no problem, judging by its reason code. A missing code means no problem.
 */
export const isStatusChangeReasonHappy = (
  reason: ReasonCode | null | undefined,
  { happyStatusReasonCodes }: HappyReasons,
): boolean => reason === undefined || reason === null || happyStatusReasonCodes.includes(reason);

/**
 * Works out the status of the whole identity check. `config` is `main_screen` of the UI
 * configuration, as in the functions below.
 */
export function checkKycStatus(
  mandatory: RequiredDocuments,
  documents: UserDocuments,
  config: HappyReasons,
): KYCStatus {
  const statuses = statusesOf(mandatory, documents);
  const has = (...wanted: DocumentStatus[]) => statuses.some((status) => wanted.includes(status));

  if (statuses.every((status) => status === DocumentStatus.VERIFIED)) {
    return KYCStatus.COMPLETED;
  }
  if (documents.some((document) => document.isWorkflowVerificationInProgress)) {
    const { REJECTED, MANUAL_REVIEW, ON_HOLD, PENDING_CROSS_DOC_MATCH } = DocumentStatus;
    const isWaiting = has(MANUAL_REVIEW, ON_HOLD, PENDING_CROSS_DOC_MATCH) && !has(REJECTED);
    return isWaiting ? KYCStatus.IN_PROGRESS : KYCStatus.REJECTED;
  }
  if (areAllValidatedUnhappy(mandatory, documents, config)) {
    return KYCStatus.REJECTED;
  }
  const { REJECTED, REVOKED, NOT_SUBMITTED } = DocumentStatus;
  return has(REJECTED, REVOKED, NOT_SUBMITTED) ? KYCStatus.NOT_SUBMITTED : KYCStatus.VALIDATED_ALL;
}

/**
 * Whether there are VALIDATED documents and all of them have a problem. Here a missing reason
 * counts as a problem, unlike in `isStatusChangeReasonHappy`.
 */
function areAllValidatedUnhappy(
  mandatory: RequiredDocuments,
  documents: UserDocuments,
  { happyStatusReasonCodes }: HappyReasons,
): boolean {
  const validated = categoriesOf(mandatory)
    .map((category) => lastOf(category, documents))
    .filter((document) => document?.documentStatus === DocumentStatus.VALIDATED);
  const isUnhappy = (document?: UserDocument) =>
    !happyStatusReasonCodes.some((code) => code === document?.statusChangeReason);
  return validated.length > 0 && validated.every(isUnhappy);
}

export const getNumerOfValidatedDocs = (
  mandatory: RequiredDocuments,
  documents: UserDocuments,
): number =>
  statusesOf(mandatory, documents).filter((status) => status === DocumentStatus.VALIDATED).length;

/**
 * Error text by category, for documents that were refused when all were submitted together.
 * Otherwise empty.
 */
export type VerifyErrors = Record<Category, string>;

export interface LandingTitle {
  title: string;
  /** Default: the colour of ordinary text. */
  color?: ColorRole;
}

type Titles = Pick<
  MainScreenConfig,
  'title' | 'successTitle' | 'inProgressTitle' | 'rejectedTitle'
>;

export function getTitleAndStyle(
  status: KYCStatus,
  workflowType: WorkflowType,
  errors: VerifyErrors,
  { title, successTitle, inProgressTitle, rejectedTitle }: Titles,
): LandingTitle {
  const rejected: LandingTitle = { title: rejectedTitle, color: 'errorRed' };
  if (Object.values(errors).some(Boolean)) {
    return rejected;
  }
  if (workflowType !== PARALLEL_FLOW && workflowType !== SEQUENTIAL_FLOW) {
    return { title: '' };
  }
  if (status === KYCStatus.COMPLETED) {
    return { title: successTitle, color: 'successGreen' };
  }
  if (workflowType === PARALLEL_FLOW && status === KYCStatus.IN_PROGRESS) {
    return { title: inProgressTitle, color: 'warningYellow' };
  }
  return workflowType === PARALLEL_FLOW && status === KYCStatus.REJECTED ? rejected : { title };
}

/**
 * Returns the subtitle for the documents in review. If several statuses have one, the lowest status
 * number wins.
 */
export function getInProgressSubtitleText(
  mandatory: RequiredDocuments,
  documents: UserDocuments,
  config: Pick<MainScreenConfig, 'inProgressSubtitlesDocumentStatus'>,
): string | undefined {
  const statuses = statusesOf(mandatory, documents);
  // JavaScript returns numeric keys in ascending order.
  const lines = Object.entries(config.inProgressSubtitlesDocumentStatus);
  return lines.find(([status]) => statuses.includes(Number(status)))?.[1];
}

type MismatchReasons = Pick<MainScreenConfig, 'crossDocNameMatchErrorCodes'>;

const withOtherName = (
  documents: UserDocuments,
  { crossDocNameMatchErrorCodes }: MismatchReasons,
): DocumentType[] =>
  documents
    .filter(({ statusChangeReason: reason }) =>
      crossDocNameMatchErrorCodes.some((code) => code === reason),
    )
    .map(({ documentType }) => documentType);

/** Mandatory documents on which the user's name differs from the one on the other documents. */
export function getListOfMandatoryCrossDocError(
  mandatory: RequiredDocuments,
  documents: UserDocuments,
  config: MismatchReasons,
): DocumentType[] {
  const options = optionsOf(mandatory);
  return withOtherName(documents, config).filter((type) => options.includes(type));
}

/** Optional documents on which the user's name differs from the one on the other documents. */
export function getListOfOptionalCrossDocError(
  mandatory: RequiredDocuments,
  documents: UserDocuments,
  config: MismatchReasons,
): DocumentType[] {
  const options = optionsOf(mandatory);
  return withOtherName(documents, config).filter((type) => !options.includes(type));
}

export const getNumberOfUserDocuments = ({ workflowDetails }: Workflow): number =>
  workflowDetails.userDocuments.length;
