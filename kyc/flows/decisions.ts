import { DocumentStatus } from '@kyc/engine/vocabulary';

/** What a status means for the user who has just sent a document; "pending" ends without him. */
export type Decision = 'verified' | 'pending' | 'refused';

const DECISIONS: Readonly<Record<DocumentStatus, Decision>> = {
  [DocumentStatus.NOT_SUBMITTED]: 'refused',
  [DocumentStatus.JUST_SUBMITTED]: 'pending',
  [DocumentStatus.SUBMITTED]: 'pending',
  [DocumentStatus.MANUAL_REVIEW]: 'pending',
  // Only its number is known, which is enough for nothing but the check of the number.
  [DocumentStatus.PARTIALLY_VERIFIED]: 'refused',
  [DocumentStatus.VERIFIED]: 'verified',
  [DocumentStatus.REJECTED]: 'refused',
  [DocumentStatus.REVOKED]: 'refused',
  [DocumentStatus.ON_HOLD]: 'pending',
  [DocumentStatus.VALIDATED]: 'pending',
  [DocumentStatus.PENDING_CROSS_DOC_MATCH]: 'pending',
};

/** An answer that tells of no document, or of a status nobody knows, is a refusal. */
export const decisionOn = (status?: DocumentStatus | null): Decision =>
  DECISIONS[status ?? DocumentStatus.NOT_SUBMITTED] ?? 'refused';
