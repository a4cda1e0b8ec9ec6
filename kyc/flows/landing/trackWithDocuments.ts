import { Bootstrap } from '@kyc/engine/Bootstrap';
import type { UserEventKey } from '@kyc/engine/events';
import { getDocumentNameDocumentStatus, getDocumentNameErrorReason } from '@kyc/engine/statusRules';
import { trackEvent } from '@kyc/engine/trackEvent';

/** Sends a user event with the statuses and error reasons of the user's documents. */
export function trackWithDocuments(key: UserEventKey, data: object = {}): void {
  const documents = Bootstrap.getWorkflow()?.workflowDetails.userDocuments ?? [];
  trackEvent(key, {
    documentNameStatus: getDocumentNameDocumentStatus(documents),
    documentNameError: getDocumentNameErrorReason(documents),
    ...data,
  });
}
