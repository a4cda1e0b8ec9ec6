import { randomUUID } from 'node:crypto';
import type { VerificationMethod } from '@kyc/engine/types';
import { DocumentStatus, DocumentType } from '@kyc/engine/vocabulary';
import type { Account } from '../accounts';
import { now } from '../clock';

/** A status that a document takes by itself, so many milliseconds after it was sent. */
export interface Change {
  after: number;
  status: DocumentStatus;
  reason?: string;
}

export interface KycDocument {
  taskId: string;
  documentType: DocumentType;
  documentStatus: DocumentStatus;
  statusChangeReason: string | null;
  method: VerificationMethod;
  /** What stands on it, by field. */
  details: Record<string, string>;
  updatedAt: number;
  /** Only the number has been looked up. */
  isPartial: boolean;
  /** What is still to come. */
  changes: readonly Change[];
  changesSince: number;
}

export type Submission = Pick<KycDocument, 'documentType' | 'method' | 'details'> &
  Partial<Pick<KycDocument, 'taskId' | 'isPartial'>>;

/** Nothing stands in the way of a document with this reason. */
export const HAPPY = 'AUTO_OK';
export const NAME_MISMATCH = 'NAME_MISMATCH';

/** Somebody looks at it, and finds it good. */
export const REVIEWED: readonly Change[] = [
  { after: 0, status: DocumentStatus.MANUAL_REVIEW },
  { after: 8000, status: DocumentStatus.VERIFIED },
];
/** For a workflow in which the user hands in all documents together, later. */
export const READ: readonly Change[] = [{ after: 0, status: DocumentStatus.VALIDATED }];

const documents = new Map<number, KycDocument[]>();

/** All that the user has sent, each in the state that it has reached by now. */
export function documentsOf({ userId }: Account): KycDocument[] {
  const own = documents.get(userId) ?? [];
  for (const document of own) {
    moveOn(document);
  }
  return own;
}

function moveOn(document: KycDocument): void {
  const { changes, changesSince } = document;
  const isDue = ({ after }: Change) => changesSince + after <= now();
  for (const { after, status, reason = HAPPY } of changes.filter(isDue)) {
    document.documentStatus = status;
    document.statusChangeReason = reason;
    document.updatedAt = changesSince + after;
  }
  document.changes = changes.filter((change) => !isDue(change));
}

/** From now on the document goes this way. */
export function change(document: KycDocument, changes: readonly Change[]): void {
  document.changes = changes;
  document.changesSince = now();
  moveOn(document);
}

const isAddress = (type: DocumentType) =>
  [DocumentType.AADHAAR, DocumentType.VOTER, DocumentType.DL].includes(type);

/** Replaces what was sent for the same purpose before: one address is enough, whatever proves it. */
export function submitDocument(
  account: Account,
  submission: Submission,
  changes: readonly Change[],
): KycDocument {
  const document: KycDocument = {
    taskId: randomUUID(),
    isPartial: false,
    ...submission,
    documentStatus: DocumentStatus.SUBMITTED,
    statusChangeReason: null,
    updatedAt: now(),
    changes: [],
    changesSince: now(),
  };
  const { documentType: type, isPartial } = document;
  const others = documentsOf(account).filter(
    (other) =>
      other.isPartial !== isPartial ||
      (other.documentType !== type && !(isAddress(type) && isAddress(other.documentType))),
  );
  documents.set(account.userId, [...others, document]);
  change(document, changes);
  return document;
}

export const isSameName = (one?: string, other?: string): boolean =>
  one?.toUpperCase() === other?.toUpperCase();

/** Of documents that are decided together, later, it shows already when the names on them differ. */
export function compareNames(account: Account): void {
  const read = documentsOf(account).filter(
    ({ documentStatus, isPartial }) => !isPartial && documentStatus === DocumentStatus.VALIDATED,
  );
  const names = new Set(read.map(({ details }) => details.name?.toUpperCase()));
  for (const document of read) {
    document.statusChangeReason = names.size > 1 ? NAME_MISMATCH : HAPPY;
  }
}

export const forgetDocuments = ({ userId }: Account) => documents.delete(userId);

/** As the gateway's replies carry it. */
export const describe = (document: KycDocument) => ({
  documentType: document.documentType,
  documentStatus: document.documentStatus,
  statusChangeReason: document.statusChangeReason,
  method: document.method,
  taskId: document.taskId,
  updatedAt: new Date(document.updatedAt).toISOString(),
  isPartialVerification: document.isPartial ? 1 : 0,
  ...(document.isPartial && {
    documentNumber: document.details.panId,
    registeredDetails: { name: document.details.name },
  }),
  documentDetails: Object.entries(document.details).map(([field, value]) => ({ field, value })),
});
