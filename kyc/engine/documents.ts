import type { VerificationMethod } from './types';
import { DocumentType } from './vocabulary';

/** The landing screen's three kinds of documents: address, identity, bank. */
export type Category = 'poa' | 'poi' | 'bank';

/** Methods that verify a kind of document each; the government's service delivers one of them. */
export type DocumentMethod = Exclude<VerificationMethod, 'digilocker_aadhar'>;

interface DocumentFacts {
  category: Category;
  /** Without one it stands in its category, but proves nothing there. */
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

/** Documents that prove what the category asks for. */
export const proofsOf = (category: Category): DocumentType[] =>
  TYPES.filter((type) => DOCUMENTS[type].category === category && DOCUMENTS[type].method);

/** By the name of its block in the UI configuration; one that nobody knows counts as an address's. */
export const documentOf = (documentTypeString: string): Omit<DocumentFacts, 'method'> =>
  Object.values(DOCUMENTS).find(({ method }) => method === documentTypeString) ??
  DOCUMENTS[DocumentType.AADHAAR];
