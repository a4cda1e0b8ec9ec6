import { Bootstrap } from '@kyc/engine/Bootstrap';
import { getErrorReasonByCode } from '@kyc/engine/details';
import { submitWorkflowDocument } from '@kyc/engine/gateway/documents';
import type { UploadScreenParams } from '@kyc/engine/sdkNavigation';
import type { DocumentConfig, LandingConfig } from '@kyc/engine/uiConfig';
import { DocumentStatus, PARALLEL_FLOW } from '@kyc/engine/vocabulary';
import { goesOn } from '../decisions';

/**
 * "sent": the gateway goes on by itself. A refusal with a code needs another document, one without
 * came about because there was no answer.
 */
export type Outcome =
  | { result: 'verified' }
  | { result: 'sent' }
  | { result: 'failed'; reason?: string }
  | { result: 'refused'; errorCode?: number; errorText: string };

export async function submitDetails(
  documentDetails: Readonly<Record<string, string>>,
  { taskId, existingTaskId, reUpload }: UploadScreenParams,
  { documentType, errorCodeMapping }: DocumentConfig,
): Promise<Outcome> {
  const config = Bootstrap.getWorkflow()?.workflowConfigDetails;
  const { status, data } =
    (await submitWorkflowDocument({
      workflowConfigId: config?.id,
      taskId,
      existingTaskId,
      reSubmit: reUpload,
      documentDetails,
      kycWorkflowType: config?.workflowConfigDetails.workflowType ?? PARALLEL_FLOW,
      documentType,
    })) ?? {};
  const document = data?.userDocument;
  if (status?.code === 200 && document) {
    const { documentStatus, statusChangeReason } = document;
    if (documentStatus === DocumentStatus.VERIFIED) {
      return { result: 'verified' };
    }
    return goesOn(documentStatus)
      ? { result: 'sent' }
      : { result: 'failed', reason: addressReasonOf(statusChangeReason) };
  }
  const errorCode = status?.code === 200 ? undefined : status?.code;
  const errorText = getErrorReasonByCode(errorCode, errorCodeMapping) ?? '';
  return { result: 'refused', errorCode, errorText };
}

/** What the landing screen says of an address document that failed. */
function addressReasonOf(reason: string | number | null | undefined): string | undefined {
  const { digilocker_aadhar: config } = Bootstrap.getUIConfig<LandingConfig>();
  return config?.statusChangeReasonMapping[String(reason)];
}
