import { randomUUID } from 'node:crypto';
import type { VerificationMethod } from '@kyc/engine/types';
import { DocumentStatus, DocumentType } from '@kyc/engine/vocabulary';
import type { Account } from '../accounts';
import { now } from '../clock';

/** A change of status that happens automatically. */
export interface StatusChange {
  /** Milliseconds after the change was scheduled. */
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
  /** The values on the document, by field. */
  details: Record<string, string>;
  updatedAt: number;
  /** Only the number of the PAN was checked; there is no picture. */
  isPartial: boolean;
  /** Scheduled changes that haven't happened yet. */
  changes: readonly StatusChange[];
  /** When `changes` were scheduled. */
  changesSince: number;
}

export type Submission = Pick<KycDocument, 'documentType' | 'method' | 'details'> &
  Partial<Pick<KycDocument, 'taskId' | 'isPartial'>>;

/** Reason code of a status without any problem. */
export const NO_PROBLEM = 'AUTO_OK';
export const NAME_MISMATCH = 'NAME_MISMATCH';

/** A manual review that accepts the document after 8 s. */
export const REVIEWED: readonly StatusChange[] = [
  { after: 0, status: DocumentStatus.MANUAL_REVIEW },
  { after: 8000, status: DocumentStatus.VERIFIED },
];
/** For the parallel flow: the document has been read, and is decided later together with the others. */
export const VALIDATED_ONLY: readonly StatusChange[] = [
  { after: 0, status: DocumentStatus.VALIDATED },
];

const documents = new Map<number, KycDocument[]>();

/** The user's documents, with their status of this moment: changes that are due are applied first. */
export function documentsOf({ userId }: Account): KycDocument[] {
  const own = documents.get(userId) ?? [];
  for (const document of own) {
    applyDueChanges(document);
  }
  return own;
}

function applyDueChanges(document: KycDocument): void {
  const { changes, changesSince } = document;
  const isDue = ({ after }: StatusChange) => changesSince + after <= now();
  for (const { after, status, reason = NO_PROBLEM } of changes.filter(isDue)) {
    document.documentStatus = status;
    document.statusChangeReason = reason;
    document.updatedAt = changesSince + after;
  }
  document.changes = changes.filter((change) => !isDue(change));
}

/** Schedules new changes in place of the earlier ones. Those with `after: 0` happen at once. */
export function scheduleChanges(document: KycDocument, changes: readonly StatusChange[]): void {
  document.changes = changes;
  document.changesSince = now();
  applyDueChanges(document);
}

const isAddress = (type: DocumentType) =>
  [DocumentType.AADHAAR, DocumentType.VOTER, DocumentType.DL].includes(type);

/**
 * Adds a document. It replaces the player's earlier one of the same type; of the documents that prove an address only
 * the latest stays. A full PAN and one of which only the number was checked don't replace each other.
 */
export function submitDocument(
  account: Account,
  submission: Submission,
  changes: readonly StatusChange[],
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
  scheduleChanges(document, changes);
  return document;
}

export const isSameName = (one?: string, other?: string): boolean =>
  one?.toUpperCase() === other?.toUpperCase();

/**
 * Compares the names on documents that have been read but not decided. If they differ, the player sees that
 * on each document before submitting them together.
 */
export function compareNames(account: Account): void {
  const read = documentsOf(account).filter(
    ({ documentStatus, isPartial }) => !isPartial && documentStatus === DocumentStatus.VALIDATED,
  );
  const names = new Set(read.map(({ details }) => details.name?.toUpperCase()));
  for (const document of read) {
    document.statusChangeReason = names.size > 1 ? NAME_MISMATCH : NO_PROBLEM;
  }
}

export const deleteDocuments = ({ userId }: Account) => documents.delete(userId);

/** The document in the format of the gateway's replies. */
export const toGatewayDocument = (document: KycDocument) => ({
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
