import { Bootstrap } from '@kyc/engine/Bootstrap';
import {
  getDocumentNameDocumentStatus,
  getDocumentNameErrorReason,
  getMandatoryDocumentList,
  getOptionalDocumentList,
} from '@kyc/engine/statusRules';

/** Event data: statuses and error reasons of the user's documents. */
export function describeDocuments() {
  const documents = Bootstrap.getWorkflow()?.workflowDetails.userDocuments ?? [];
  return {
    documentNameStatus: getDocumentNameDocumentStatus(documents),
    documentNameError: getDocumentNameErrorReason(documents),
  };
}

export function describeWorkflow() {
  const config = Bootstrap.getWorkflow()?.workflowConfigDetails.workflowConfigDetails;
  return {
    ...describeDocuments(),
    mandatoryDocuments: getMandatoryDocumentList(config?.mandatoryDocuments ?? []),
    optionalDocuments: getOptionalDocumentList(config?.optionalDocuments ?? []),
  };
}
