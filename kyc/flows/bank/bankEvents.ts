/*
 * Adds the workflow's mandatory and optional documents to the event data of `describeDocuments`.
 * Without a workflow, both are worked out from empty lists.
 */
import { Bootstrap } from '@kyc/engine/Bootstrap';
import { getMandatoryDocumentList, getOptionalDocumentList } from '@kyc/engine/statusRules';
import { describeDocuments } from '../describeDocuments';

export function describeWorkflow() {
  const config = Bootstrap.getWorkflow()?.workflowConfigDetails.workflowConfigDetails;
  return {
    ...describeDocuments(),
    mandatoryDocuments: getMandatoryDocumentList(config?.mandatoryDocuments ?? []),
    optionalDocuments: getOptionalDocumentList(config?.optionalDocuments ?? []),
  };
}
