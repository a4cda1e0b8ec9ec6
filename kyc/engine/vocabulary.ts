/** Document types, with the gateway's numbers. */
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

/**
 * Status of a document. The order depends on the workflow:
 *
 * - PARALLEL: a submitted document becomes VALIDATED, which means that it was read but not decided.
 *   Then the user submits all documents together (`verifyWorkflow`). They become
 *   PENDING_CROSS_DOC_MATCH while the names are compared, then MANUAL_REVIEW, then VERIFIED or
 *   REJECTED.
 * - SEQUENTIAL: each document is decided when it is submitted. The next one is unlocked when the
 *   documents that it requires are VERIFIED.
 *
 * PARTIALLY_VERIFIED means that only the number of a PAN was checked.
 *
 * A submission through DigiLocker is polled every second while it is JUST_SUBMITTED or SUBMITTED.
 * After that, only a SEQUENTIAL workflow needs a call of `persistDocument` to save the document.
 */
export enum DocumentStatus {
  /** The default for documents that the gateway doesn't mention. */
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

/** Status of the whole identity check, which `checkKycStatus` works out from the documents. */
export enum KYCStatus {
  NOT_SUBMITTED = 0,
  VALIDATED_ALL = 1,
  IN_PROGRESS = 2,
  COMPLETED = 3,
  REJECTED = 4,
}

/** Workflow type: the user submits all documents on one screen, in any order. */
export const PARALLEL_FLOW = 'PARALLEL';
/** Workflow type: the user submits one document after the other. */
export const SEQUENTIAL_FLOW = 'SEQUENTIAL';

/** Code of the gateway if the user has nothing to verify. */
export const RULE_NOT_SATISFIED = 6001;

/**
 * Reasons for which a document can't be used at all. Also the keys of their texts in
 * `blockedFlowConfigs`.
 */
export const RESTRICTED_STATE = 'RESTRICTED_STATE';
export const MINOR_DOB = 'MINOR_DOB';
export const DEFAULT_MINOR_AGE = 18;

/** Value of `orderingType`: sorts the list of states by name. */
export const ALPHABETICAL_ORDERING = 'alphabetical';
/** Value of `orderingType`: states in which paid games are not allowed are last in the list. */
export const CATEGORY_BASED_ORDERING = 'category';

/** Field that contains the number of a document. */
export const DOCUMENT_NUMBER_KEY = 'documentNumber';

export const PDF_FILE_TYPE = 'application/pdf';

/** Default labels, for texts that are missing in the UI configuration. */
export const REUPLOAD_CTA = 'Reupload';
export const YES = 'Yes';
export const NO = 'No';

/** Messages of error events. */
export const ERROR_CONSTANTS = {
  WORKFLOW_FETCH_ERROR: 'WORKFLOW_FETCH_ERROR',
  DIGILOCKER_ERROR: 'DIGILOCKER_ERROR',
  BANK_SUBMIT_ERROR: 'BANK_SUBMIT_ERROR',
  UPI_VERIFY_ERROR: 'UPI_VERIFY_ERROR',
  UPLOAD_AND_EXTRACT_ERROR: 'UPLOAD_AND_EXTRACT_ERROR',
  SUBMIT_WORKFLOW_ERROR: 'SUBMIT_WORKFLOW_ERROR',
  VERIFY_WORKFLOW_ERROR: 'VERIFY_WORKFLOW_ERROR',
} as const;
