/** The gateway's numbers, and what the kit calls them. A number also answers its name. */
export enum DocumentType {
  PAN = 1,
  BANK = 2,
  UPI = 3,
  AADHAAR = 4,
  VOTER = 5,
  /** Driving licence. */
  DL = 6,
}

export enum DocumentSide {
  FRONT = 1,
  BACK = 2,
}

export enum DocumentStatus {
  /** Also for documents that a workflow doesn't list. */
  NOT_SUBMITTED = -1,
  JUST_SUBMITTED = 0,
  SUBMITTED = 1,
  MANUAL_REVIEW = 2,
  PARTIALLY_VERIFIED = 3,
  VERIFIED = 4,
  REJECTED = 5,
  REVOKED = 6,
  ON_HOLD = 7,
  VALIDATED = 8,
  PENDING_CROSS_DOC_MATCH = 9,
}

/** How far the user's whole identity check is, as his documents tell. */
export enum KYCStatus {
  NOT_SUBMITTED = 0,
  VALIDATED_ALL = 1,
  IN_PROGRESS = 2,
  COMPLETED = 3,
  REJECTED = 4,
}

/** All documents on one landing screen, in any order. */
export const PARALLEL_FLOW = 'PARALLEL';
/** One document after another. */
export const SEQUENTIAL_FLOW = 'SEQUENTIAL';

/** Code of a workflow search that found nothing to verify. */
export const RULE_NOT_SATISFIED = 6001;

/** What keeps a document from being accepted at all; names of texts in its configuration. */
export const RESTRICTED_STATE = 'RESTRICTED_STATE';
export const MINOR_DOB = 'MINOR_DOB';
export const DEFAULT_MINOR_AGE = 18;

/** Order of the list of states by their names alone. */
export const ALPHABETICAL_ORDERING = 'alphabetical';
/** Order of the list of states in which those without paid play stand last. */
export const CATEGORY_BASED_ORDERING = 'category';

/** Field of a document's number. */
export const DOCUMENT_NUMBER_KEY = 'documentNumber';

export const PDF_FILE_TYPE = 'application/pdf';

/** Labels where the configuration has none. */
export const REUPLOAD_CTA = 'Reupload';
export const YES = 'Yes';
export const NO = 'No';

/** What error events say. */
export const ERROR_CONSTANTS = {
  WORKFLOW_FETCH_ERROR: 'WORKFLOW_FETCH_ERROR',
  DIGILOCKER_ERROR: 'DIGILOCKER_ERROR',
  BANK_SUBMIT_ERROR: 'BANK_SUBMIT_ERROR',
  UPI_VERIFY_ERROR: 'UPI_VERIFY_ERROR',
  UPLOAD_AND_EXTRACT_ERROR: 'UPLOAD_AND_EXTRACT_ERROR',
  SUBMIT_WORKFLOW_ERROR: 'SUBMIT_WORKFLOW_ERROR',
  VERIFY_WORKFLOW_ERROR: 'VERIFY_WORKFLOW_ERROR',
} as const;
