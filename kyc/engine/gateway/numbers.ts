/**
 * Requests that verify a document, a bank branch or a UPI id by its number, without pictures.
 *
 * - MinPOI is the minimal proof of identity. A PAN takes two requests: the first returns the
 *   owner's name, and the second follows when the user has confirmed it.
 * - MinPOA is the minimal proof of address. It takes one request.
 */

import type { UserDocument } from '../types';
import { DocumentType } from '../vocabulary';
import { type DocumentReply, type GatewayReply, post, replyOf, replyOrFail, send } from './calls';

/** The registered owner of a document number. */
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

/** Confirms that the document belongs to the user. */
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
  /** Only for driving licences. */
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

export const getMinPOAVerificationStatus = () =>
  send<GatewayReply<{ isVerified: boolean }>>('getMinPOAVerificationStatus', {
    url: '/flash/v1/profile',
  });

/**
 * Returns for each type of document whether its verification works: "UP", "FLUCTUATING" or "DOWN".
 */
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

/** Never rejects: resolves with the gateway's refusal, or with {} if there was no usable reply. */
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
