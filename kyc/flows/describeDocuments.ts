import { Bootstrap } from '@kyc/engine/Bootstrap';
import { getDocumentNameDocumentStatus, getDocumentNameErrorReason } from '@kyc/engine/statusRules';

/** Event data: statuses and error reasons of the user's documents. */
export function describeDocuments() {
  const documents = Bootstrap.getWorkflow()?.workflowDetails.userDocuments ?? [];
  return {
    documentNameStatus: getDocumentNameDocumentStatus(documents),
    documentNameError: getDocumentNameErrorReason(documents),
  };
}
