/*
 * Holds the decisions of the PAN sheet as functions without state, which turn the user's documents
 * or a gateway reply into a screen or an error text. The sheet calls `findEarlierCheck` when it
 * opens, `initiationError` if the first request fails, and `afterConfirmation` after the second.
 * Their texts come from the configuration.
 */
import { getErrorReasonByCode } from '@kyc/engine/details';
import type { GatewayReply } from '@kyc/engine/gateway/calls';
import type { PartialVerification } from '@kyc/engine/gateway/numbers';
import type { UserDocument } from '@kyc/engine/types';
import type { MinPoiConfig } from '@kyc/engine/uiConfig';
import { DocumentStatus } from '@kyc/engine/vocabulary';
import { decisionOn } from '../decisions';

export type Screen =
  'inputScreen' | 'confirmationScreen' | 'inProgressScreen' | 'successScreen' | 'failureScreen';

/** Number and registered name of a PAN, from the gateway's reply or an earlier submission. */
export type VerificationDetails = Partial<PartialVerification> & Partial<UserDocument>;

const { VERIFIED, PARTIALLY_VERIFIED, MANUAL_REVIEW } = DocumentStatus;

/** Tells whether the user's PAN is already verified or in review. */
export function findEarlierCheck(
  documents: readonly UserDocument[],
  documentType: number,
): { isDone: boolean; inReview?: VerificationDetails } {
  const candidates = documents.filter((document) => document.documentType === documentType);
  // If several documents are in review, the last one in the list is used. One without a number,
  // reason or registered details is skipped because the sheet couldn't show it fully, and the user
  // gets the form instead.
  return {
    isDone: candidates.some(({ documentStatus }) =>
      [VERIFIED, PARTIALLY_VERIFIED].includes(documentStatus),
    ),
    inReview: candidates.findLast(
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
  /** Only used for user events. */
  errorCode?: number;
}

/** Returns the next screen after the user has confirmed the PAN. */
export function afterConfirmation(
  reply: GatewayReply<UserDocument> | undefined,
  { errorCodeMapping, statusChangeReasonMapping }: MinPoiConfig,
): NextStep {
  const { status, data } = reply ?? {};
  const refusalText = status && !status.success && errorCodeMapping[status.code];
  // A refusal with its own text wins even if the reply has a document. `||` makes an empty text
  // fall back to the default: in the tests, 4302 gives "Taken", but 4303 with '' gives "Try
  // again".
  if (refusalText || data?.documentStatus === undefined) {
    const errorText = refusalText || errorCodeMapping.default;
    return { screen: 'inputScreen', errorText, errorCode: status?.code };
  }
  // Has to come before `decisionOn`. For a PAN number this status is a success, while
  // `statuses.test.ts` expects it to fail for a UPI id and an uploaded document.
  if (data.documentStatus === PARTIALLY_VERIFIED) {
    return { screen: 'successScreen' };
  }
  switch (decisionOn(data.documentStatus)) {
    case 'verified':
      return { screen: 'successScreen' };
    case 'pending':
      return { screen: 'inProgressScreen' };
    case 'refused': {
      // A missing reason becomes the key "undefined". Unless the mapping has a text for it, the
      // user returns to the form with the default error.
      const reason = statusChangeReasonMapping[String(data.statusChangeReason)];
      return reason
        ? { screen: 'failureScreen', errorText: reason }
        : { screen: 'inputScreen', errorText: errorCodeMapping.default };
    }
  }
}

/**
 * An empty result makes the form show its subtitle instead of an error.
 */
export const initiationError = (
  reply: GatewayReply<PartialVerification> | undefined,
  { errorCodeMapping }: MinPoiConfig,
): string => getErrorReasonByCode(reply?.status?.code, errorCodeMapping) ?? '';
