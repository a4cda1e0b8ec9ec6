import { Bootstrap } from '../Bootstrap';
import type { UserEventKey } from '../events';
import { getDocumentNameDocumentStatus, getDocumentNameErrorReason } from '../statusRules';
import { trackEvent } from '../trackEvent';

/** A user event that also tells how far the user's documents are. */
export function report(key: UserEventKey, data: object = {}): void {
  const documents = Bootstrap.getWorkflow()?.workflowDetails.userDocuments ?? [];
  trackEvent(key, {
    documentNameStatus: getDocumentNameDocumentStatus(documents),
    documentNameError: getDocumentNameErrorReason(documents),
    ...data,
  });
}
