import { convertPairsToObject, getErrorReasonByCode } from '@kyc/engine/details';
import { uploadAndExtractDetails } from '@kyc/engine/gateway/documents';
import type { DetailPair, PickedFile } from '@kyc/engine/types';
import type { DocumentConfig } from '@kyc/engine/uiConfig';

interface ReadDetails {
  taskId?: string;
  documentDetails: readonly DetailPair[];
}

export interface ReadingFailure {
  errorText: string;
  /** None when there was no answer. */
  errorCode?: number;
}

/**
 * Sends the pictures and answers what stands on them. A minor's document is refused, but its details
 * come along: he may have been read wrong, and can say so.
 */
export async function readDocument(
  front: PickedFile,
  back: PickedFile | undefined,
  { documentType, errorCodeMapping, blockedFlowConfigs }: DocumentConfig,
): Promise<ReadDetails | ReadingFailure> {
  const { status, data } = (await uploadAndExtractDetails(front, back, documentType)) ?? {};
  const errorCode = status?.code;
  if (errorCode === 200 && data) {
    return { taskId: data.taskId, documentDetails: data.documentDetails };
  }
  const minorCodes = blockedFlowConfigs?.MINOR_DOB?.serviceErrorCodes ?? [];
  if (errorCode && status.errorDetails && minorCodes.includes(String(errorCode))) {
    return { taskId: status.taskId, documentDetails: convertPairsToObject(status.errorDetails) };
  }
  return { errorText: getErrorReasonByCode(errorCode, errorCodeMapping) ?? '', errorCode };
}
