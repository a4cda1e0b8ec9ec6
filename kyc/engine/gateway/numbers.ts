import type { UserDocument } from '../types';
import { DocumentType } from '../vocabulary';
import { type DocumentReply, type GatewayReply, post, replyOf, replyOrFail, send } from './calls';

/** What the gateway finds for a document's number. */
export interface PartialVerification {
  taskId: string;
  documentNumber: string;
  registeredDetails?: { name?: string };
}

export const minPOIInitiateVerification = (
  documentNumber: string,
  documentType: DocumentType,
): Promise<GatewayReply<PartialVerification> | undefined> =>
  post<GatewayReply<PartialVerification>>(
    'minPOIInitiateVerification',
    '/guardian/v1/documents/sync/partial/verify/initiate',
    { documentNumber, documentType },
  ).catch(replyOf);

/** Tells that the document that was found is the user's own. */
export const minPOICompleteVerification = (
  taskId: string,
  documentDetails: Readonly<Record<string, string>>,
): Promise<GatewayReply<UserDocument> | undefined> =>
  post<DocumentReply>(
    'minPOICompleteVerification',
    '/guardian/v1/documents/sync/partial/verify/complete',
    { taskId, documentDetails },
  )
    .then(({ status, data }) => ({ status, data: data?.userDocument }))
    .catch(replyOf);

export interface NumberCheck {
  consent: boolean;
  documentNumber: string;
  /** Of a driving licence. */
  additionalDetails?: { dob: string };
}

const MinPOAVerifyPoaDocument = (
  body: NumberCheck & { documentType: DocumentType },
): Promise<GatewayReply | undefined> =>
  post<GatewayReply>('MinPOAVerifyPoaDocument', '/flash/v1/verify', body).catch(replyOf);

export const MinPOAVerifyAadhar = (body: NumberCheck) =>
  MinPOAVerifyPoaDocument({ ...body, documentType: DocumentType.AADHAAR });

export const MinPOAVerifyVoterId = (body: NumberCheck) =>
  MinPOAVerifyPoaDocument({ ...body, documentType: DocumentType.VOTER });

export const MinPOAVerifyDrivingLicense = (body: NumberCheck) =>
  MinPOAVerifyPoaDocument({ ...body, documentType: DocumentType.DL });

/** Whether the user's address is verified already. */
export const getMinPOAVerificationStatus = () =>
  send<GatewayReply<{ isVerified: boolean }>>('getMinPOAVerificationStatus', {
    url: '/flash/v1/profile',
  });

/** "UP", "FLUCTUATING" or "DOWN" for each kind of document. */
export const getMinPOAServiceStatus = () =>
  send<GatewayReply<{ verificationMethods: readonly { method: string; status: string }[] }>>(
    'getMinPOAServiceStatus',
    { url: '/flash/v1/verify/methods' },
  );

export interface Branch {
  isIfscFromBannedState: boolean;
  isBankBanned: boolean;
  isBankDigital: boolean;
}

/** A refusal is an answer, and so is a failure: one without status. */
export const bankValidateIFSC = (ifsc: string): Promise<Partial<GatewayReply<Branch>>> =>
  send<GatewayReply<Branch>>('bankValidateIFSC', {
    url: '/guardian/v1/bankInfo',
    params: { ifsc },
  }).catch((failure) => replyOf(failure) ?? {});

export const validateUPI = (upiId: string) =>
  send<GatewayReply<{ isUpiValid: boolean; isUpiBanned: boolean }>>('validateUPI', {
    url: '/guardian/v1/bankInfo',
    params: { upiId },
  }).catch(replyOrFail);
