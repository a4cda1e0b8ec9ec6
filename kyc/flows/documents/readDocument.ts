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
  /** Missing if there was no reply. */
  errorCode?: number;
}

/**
 * Uploads the pictures and returns the details that the server has read from them. If the server
 * refuses the document because the user is a minor, it can still return details. These count as
 * success, because the date of birth may have been misread and the user can correct it.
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
