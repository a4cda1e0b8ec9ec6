/** Rules for sequential workflows, in which the user submits one document after the other. */

import { convertObjectToPairs } from './details';
import { type Category, DOCUMENTS, proofsOf } from './documents';
import type { DocumentCategory, UserDocument, Workflow } from './types';
import { DocumentStatus, DocumentType } from './vocabulary';

/** Statuses from best to worst. All others are worse than these. */
const RANKS: readonly DocumentStatus[] = [
  DocumentStatus.VERIFIED,
  DocumentStatus.PARTIALLY_VERIFIED,
  DocumentStatus.MANUAL_REVIEW,
  DocumentStatus.ON_HOLD,
  DocumentStatus.REVOKED,
  DocumentStatus.REJECTED,
  DocumentStatus.SUBMITTED,
  DocumentStatus.NOT_SUBMITTED,
];

function rankOf({ documentStatus }: UserDocument): number {
  const rank = RANKS.indexOf(documentStatus);
  return rank < 0 ? RANKS.length : rank;
}

const timeOf = ({ updatedAt = '' }: UserDocument) => Date.parse(updatedAt);

/** Compares the status, then the date. Without valid dates, the first document stays the best. */
const isBetter = (document: UserDocument, than: UserDocument): boolean =>
  rankOf(document) < rankOf(than) ||
  (rankOf(document) === rankOf(than) && timeOf(document) > timeOf(than));

const bestOf = (documents: readonly UserDocument[]): UserDocument[] =>
  documents.length > 0
    ? [documents.reduce((best, document) => (isBetter(document, best) ? document : best))]
    : [];

/**
 * Keeps only the best submission of each category, in this order: address document, PAN, bank
 * account.
 */
export function filterUserDocs(workflow: Workflow): Workflow {
  const { workflowDetails } = workflow;
  const userDocuments = (['poa', 'poi', 'bank'] as const).flatMap((category) =>
    bestOf(
      workflowDetails.userDocuments.filter(
        ({ documentType }) => DOCUMENTS[documentType]?.category === category,
      ),
    ),
  );
  return { ...workflow, workflowDetails: { ...workflowDetails, userDocuments } };
}

/** The user's documents, without a PAN of which only the number was checked. */
const fullDocumentsOf = (workflow?: Workflow): UserDocument[] =>
  workflow?.workflowDetails.userDocuments.filter(
    ({ isPartialVerification }) => isPartialVerification !== 1,
  ) ?? [];

const entriesOf = (workflow: Workflow | undefined, category: DocumentCategory) =>
  workflow?.workflowConfigDetails.workflowConfigDetails.mandatoryDocuments?.filter(
    ({ type }) => type === category,
  ) ?? [];

/** Whether the user may submit a document of this category now. Optional documents stay locked. */
export function arePrerequisiteDocumentsVerified(
  workflow: Workflow | undefined,
  category: DocumentCategory,
): boolean {
  const verified = fullDocumentsOf(workflow)
    .filter(({ documentStatus }) => documentStatus === DocumentStatus.VERIFIED)
    .map(({ documentType }) => documentType);
  return entriesOf(workflow, category).some(({ preRequisiteDocumentType }) =>
    preRequisiteDocumentType.every((required) =>
      proofsOf(required.toLowerCase() as Category).some((type) => verified.includes(type)),
    ),
  );
}

export const isFirstDocument = (
  workflow: Workflow | undefined,
  category: DocumentCategory,
): boolean =>
  entriesOf(workflow, category).some(
    ({ preRequisiteDocumentType }) => preRequisiteDocumentType.length === 0,
  );

/** Returns the name on the user's PAN. */
export function getUserName(workflow: Workflow | undefined): string | undefined {
  const details = fullDocumentsOf(workflow)
    .filter(({ documentType }) => documentType === DocumentType.PAN)
    .flatMap(({ documentDetails = [] }) => documentDetails);
  return convertObjectToPairs(details).name;
}
