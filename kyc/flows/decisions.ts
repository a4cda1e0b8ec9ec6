import { DocumentStatus } from '@kyc/engine/vocabulary';

const GOES_ON = [
  DocumentStatus.MANUAL_REVIEW,
  DocumentStatus.PENDING_CROSS_DOC_MATCH,
  DocumentStatus.VALIDATED,
];

/** The document was taken, and is decided without the user. */
export const goesOn = (status?: DocumentStatus): boolean =>
  status !== undefined && GOES_ON.includes(status);
