import { Bootstrap } from '@kyc/engine/Bootstrap';
import { getErrorReasonByCode } from '@kyc/engine/details';
import { submitWorkflowDocument } from '@kyc/engine/gateway/documents';
import { workflowTypeOf } from '@kyc/engine/kycState';
import type { UploadScreenParams } from '@kyc/engine/sdkNavigation';
import type { ReasonCode } from '@kyc/engine/types';
import type { DocumentConfig, LandingConfig } from '@kyc/engine/uiConfig';
import { decisionOn } from '../decisions';
import { documentConfigOf } from './documentConfig';

/**
 * - "failed": the gateway has checked the document and rejected it.
 * - "refused": the gateway didn't accept the submission. With `errorCode` the user needs another
 *   document. Without it there was no usable reply, and the user can submit the same one again.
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

/**
 * Returns the text with which the landing screen explains why an address document was rejected.
 * Reasons without a text for this document use the texts of DigiLocker.
 */
function addressReasonOf(
  reason: ReasonCode | null | undefined,
  { statusChangeReasonMapping: documentTexts }: DocumentConfig,
  { digilocker_aadhar: config }: LandingConfig,
): string | undefined {
  const key = String(reason);
  return documentTexts?.[key] || config?.statusChangeReasonMapping[key];
}
