import { DocumentStatus } from '@kyc/engine/vocabulary';

/** Result of a submission. "pending": the document was accepted, but isn't decided yet. */
export type Decision = 'verified' | 'pending' | 'refused';

const DECISIONS: Readonly<Record<DocumentStatus, Decision>> = {
  [DocumentStatus.NOT_SUBMITTED]: 'refused',
  [DocumentStatus.JUST_SUBMITTED]: 'pending',
  [DocumentStatus.SUBMITTED]: 'pending',
  [DocumentStatus.MANUAL_REVIEW]: 'pending',
  // Only the number was checked. That is enough for the PAN number check (minPan/rules.ts), but not
  // for a document.
  [DocumentStatus.PARTIALLY_VERIFIED]: 'refused',
  [DocumentStatus.VERIFIED]: 'verified',
  [DocumentStatus.REJECTED]: 'refused',
  [DocumentStatus.REVOKED]: 'refused',
  [DocumentStatus.ON_HOLD]: 'pending',
  [DocumentStatus.VALIDATED]: 'pending',
  [DocumentStatus.PENDING_CROSS_DOC_MATCH]: 'pending',
};

/** A missing or unknown status counts as a refusal. */
export const decisionOn = (status?: DocumentStatus | null): Decision =>
  DECISIONS[status ?? DocumentStatus.NOT_SUBMITTED] ?? 'refused';
