import { Bootstrap } from '@kyc/engine/Bootstrap';
import { workflowTypeOf } from '@kyc/engine/check';
import { getErrorReasonByCode } from '@kyc/engine/details';
import { submitWorkflowDocument } from '@kyc/engine/gateway/documents';
import type { UploadScreenParams } from '@kyc/engine/sdkNavigation';
import type { ReasonCode } from '@kyc/engine/types';
import type { DocumentConfig, LandingConfig } from '@kyc/engine/uiConfig';
import { decisionOn } from '../decisions';
import { documentConfigOf } from './documentConfig';

/**
 * "failed": the gateway has looked at the document, and says no. "refused": it didn't get so far. With
 * a code that needs another document, without one there was no answer.
 */
export type Outcome =
  | { result: 'verified' }
  | { result: 'pending' }
  | { result: 'failed'; reason?: string }
  | { result: 'refused'; errorCode?: number; errorText: string };

export async function submitDetails(
  documentDetails: Readonly<Record<string, string>>,
  { documentTypeString, taskId, existingTaskId = null, reUpload }: UploadScreenParams,
  landing: LandingConfig,
): Promise<Outcome> {
  const texts = documentConfigOf(landing, documentTypeString);
  const workflow = Bootstrap.getWorkflow();
  const { status, data } =
    (await submitWorkflowDocument({
      workflowConfigId: workflow?.workflowConfigDetails.id,
      taskId,
      existingTaskId,
      reSubmit: reUpload,
      documentDetails,
      kycWorkflowType: workflowTypeOf(workflow),
      documentType: texts.documentType,
    })) ?? {};
  const document = data?.userDocument;
  if (status?.code === 200 && document) {
    const { documentStatus, statusChangeReason } = document;
    const result = decisionOn(documentStatus);
    return result === 'refused'
      ? { result: 'failed', reason: addressReasonOf(statusChangeReason, texts, landing) }
      : { result };
  }
  const errorCode = status?.code === 200 ? undefined : status?.code;
  const errorText = getErrorReasonByCode(errorCode, texts.errorCodeMapping) ?? '';
  return { result: 'refused', errorCode, errorText };
}

/** What the landing screen says of an address document that failed: in its own words, if it has any. */
function addressReasonOf(
  reason: ReasonCode | null | undefined,
  { statusChangeReasonMapping: own }: DocumentConfig,
  { digilocker_aadhar: config }: LandingConfig,
): string | undefined {
  const key = String(reason);
  return own?.[key] || config?.statusChangeReasonMapping[key];
}
