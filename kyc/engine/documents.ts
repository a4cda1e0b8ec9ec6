import type { VerificationMethod } from './types';
import { DocumentType } from './vocabulary';

/**
 * Categories of the landing screen: proof of address (poa), proof of identity (poi), bank account.
 */
export type Category = 'poa' | 'poi' | 'bank';

/**
 * Verification methods that belong to one document type. DigiLocker is only another way to submit
 * an Aadhaar.
 */
export type DocumentMethod = Exclude<VerificationMethod, 'digilocker_aadhar'>;

interface DocumentFacts {
  category: Category;
  /** Undefined for UPI ids: they are listed in a category, but prove nothing. */
  method: DocumentMethod | undefined;
  isTwoSided: boolean;
}

export const DOCUMENTS: Readonly<Record<DocumentType, DocumentFacts>> = {
  [DocumentType.PAN]: { category: 'poi', method: 'pan', isTwoSided: false },
  [DocumentType.BANK]: { category: 'bank', method: 'bank', isTwoSided: false },
  [DocumentType.UPI]: { category: 'poa', method: undefined, isTwoSided: false },
  [DocumentType.AADHAAR]: { category: 'poa', method: 'aadhar_lite', isTwoSided: true },
  [DocumentType.VOTER]: { category: 'poa', method: 'voter', isTwoSided: true },
  [DocumentType.DL]: { category: 'poa', method: 'driving_license', isTwoSided: true },
};

const TYPES = Object.keys(DOCUMENTS).map(Number) as DocumentType[];

/** Document types that are accepted as proof in a category. */
export const proofsOf = (category: Category): DocumentType[] =>
  TYPES.filter((type) => DOCUMENTS[type].category === category && DOCUMENTS[type].method);

/**
 * Finds a document by its key in the UI configuration. Unknown keys are treated as an address
 * document.
 */
export const documentOf = (documentTypeString: string): Omit<DocumentFacts, 'method'> =>
  Object.values(DOCUMENTS).find(({ method }) => method === documentTypeString) ??
  DOCUMENTS[DocumentType.AADHAAR];
