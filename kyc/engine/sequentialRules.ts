import { convertObjectToPairs } from './details';
import { type Category, DOCUMENTS, proofsOf } from './documents';
import type { DocumentCategory, UserDocument, Workflow } from './types';
import { DocumentStatus, DocumentType } from './vocabulary';

/** Statuses from the best to the worst; those not named here are worse still. */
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

/** By status, then by date. Dates that can't be compared decide nothing. */
const isBetter = (document: UserDocument, than: UserDocument): boolean =>
  rankOf(document) < rankOf(than) ||
  (rankOf(document) === rankOf(than) && timeOf(document) > timeOf(than));

const bestOf = (documents: readonly UserDocument[]): UserDocument[] =>
  documents.length > 0
    ? [documents.reduce((best, document) => (isBetter(document, best) ? document : best))]
    : [];

/**
 * Where one document follows another, only the best submission of each kind counts: one for the
 * address, whatever the document, then the PAN and the bank account.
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

/** Without what only the check of a number has found. */
const fullDocumentsOf = (workflow?: Workflow): UserDocument[] =>
  workflow?.workflowDetails.userDocuments.filter(
    ({ isPartialVerification }) => isPartialVerification !== 1,
  ) ?? [];

const entriesOf = (workflow: Workflow | undefined, category: DocumentCategory) =>
  workflow?.workflowConfigDetails.workflowConfigDetails.mandatoryDocuments?.filter(
    ({ type }) => type === category,
  ) ?? [];

/** Whether the user may submit a document of this category now. Optional ones stay locked. */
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

/** The name on the user's PAN. */
export function getUserName(workflow: Workflow | undefined): string | undefined {
  const details = fullDocumentsOf(workflow)
    .filter(({ documentType }) => documentType === DocumentType.PAN)
    .flatMap(({ documentDetails = [] }) => documentDetails);
  return convertObjectToPairs(details).name;
}
