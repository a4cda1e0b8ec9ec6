import { getErrorReasonByCode } from '@kyc/engine/details';
import type { GatewayReply } from '@kyc/engine/gateway/calls';
import type { PartialVerification } from '@kyc/engine/gateway/numbers';
import type { UserDocument } from '@kyc/engine/types';
import type { MinPoiConfig } from '@kyc/engine/uiConfig';
import { DocumentStatus } from '@kyc/engine/vocabulary';
import { decisionOn } from '../decisions';

export type Screen =
  'inputScreen' | 'confirmationScreen' | 'inProgressScreen' | 'successScreen' | 'failureScreen';

/** What the gateway knows of the number. */
export type VerificationDetails = Partial<PartialVerification> & Partial<UserDocument>;

const { VERIFIED, PARTIALLY_VERIFIED, MANUAL_REVIEW } = DocumentStatus;

/** Whether the user's PAN is known already, or is being looked at. */
export function findEarlierCheck(
  documents: readonly UserDocument[],
  documentType: number,
): { isDone: boolean; inReview?: VerificationDetails } {
  const own = documents.filter((document) => document.documentType === documentType);
  return {
    isDone: own.some(({ documentStatus }) =>
      [VERIFIED, PARTIALLY_VERIFIED].includes(documentStatus),
    ),
    inReview: own.findLast(
      ({ documentStatus, documentNumber, statusChangeReason, registeredDetails }) =>
        documentStatus === MANUAL_REVIEW &&
        documentNumber &&
        statusChangeReason &&
        registeredDetails,
    ),
  };
}

export interface NextStep {
  screen: Screen;
  errorText?: string;
  /** For events. */
  errorCode?: number;
}

/** What follows the user's word that the PAN is his. */
export function afterConfirmation(
  reply: GatewayReply<UserDocument> | undefined,
  { errorCodeMapping, statusChangeReasonMapping }: MinPoiConfig,
): NextStep {
  const { status, data } = reply ?? {};
  const known = status && !status.success && errorCodeMapping[status.code];
  if (known || data?.documentStatus === undefined) {
    const errorText = known || errorCodeMapping.default;
    return { screen: 'inputScreen', errorText, errorCode: status?.code };
  }
  if (data.documentStatus === PARTIALLY_VERIFIED) {
    return { screen: 'successScreen' };
  }
  switch (decisionOn(data.documentStatus)) {
    case 'verified':
      return { screen: 'successScreen' };
    case 'pending':
      return { screen: 'inProgressScreen' };
    case 'refused': {
      const reason = statusChangeReasonMapping[String(data.statusChangeReason)];
      return reason
        ? { screen: 'failureScreen', errorText: reason }
        : { screen: 'inputScreen', errorText: errorCodeMapping.default };
    }
  }
}

export const initiationError = (
  reply: GatewayReply<PartialVerification> | undefined,
  { errorCodeMapping }: MinPoiConfig,
): string => getErrorReasonByCode(reply?.status?.code, errorCodeMapping) ?? '';
