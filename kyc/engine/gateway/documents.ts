import { addFile } from '@device/files/formFile';
import { ErrorType } from '@kyc/base/constants';
import { Bootstrap } from '../Bootstrap';
import { DOCUMENTS } from '../documents';
import type { DetailPair, PickedFile, WorkflowType } from '../types';
import type { TimeLimitKey } from '../uiConfig';
import { DocumentType, ERROR_CONSTANTS, SEQUENTIAL_FLOW } from '../vocabulary';
import {
  type DocumentReply,
  type GatewayReply,
  type GatewayStatus,
  post,
  replyOf,
  replyOrFail,
  send,
} from './calls';

type ExtractionReply = GatewayReply<{ taskId: string; documentDetails: readonly DetailPair[] }>;

/**
 * Uploads pictures of a document, and returns the details that the server has read from them.
 * Failures are logged.
 */
export async function uploadAndExtractDetails(
  front: PickedFile,
  back: PickedFile | undefined,
  documentType: DocumentType,
): Promise<ExtractionReply | undefined> {
  try {
    const form = new FormData();
    await addFile(form, 'fileFront', front);
    if (back && DOCUMENTS[documentType]?.isTwoSided) {
      await addFile(form, 'fileBack', back);
    }
    form.append('documentType', String(documentType));
    return await extractDocumentDetails(form, 'uploadExtractDocumentApi');
  } catch (failure) {
    return logAndGetReply(failure, ERROR_CONSTANTS.UPLOAD_AND_EXTRACT_ERROR);
  }
}

const extractDocumentDetails = (
  form: FormData,
  limit: TimeLimitKey = 'extractDocumentDetails',
): Promise<ExtractionReply> =>
  send(limit, {
    method: 'post',
    url: 'guardian/v1/documents/extract',
    data: form,
    headers: { Accept: 'application/json', 'Content-Type': 'multipart/form-data' },
  });

/** Like `uploadAndExtractDetails`, for a form that already contains the picture of a PAN card. */
export function extractPanDocumentDetails(form: FormData): Promise<ExtractionReply> {
  form.append('documentType', String(DocumentType.PAN));
  return extractDocumentDetails(form);
}

function logAndGetReply(failure: unknown, message: string) {
  Bootstrap.onError(failure, message, ErrorType.ERROR);
  return replyOf(failure);
}

export interface DocumentSubmission {
  workflowConfigId?: number;
  taskId?: string;
  /** Task id of the earlier submission that this one replaces; null for a first one. */
  existingTaskId?: string | null;
  reSubmit?: boolean;
  documentDetails: Readonly<Record<string, string>>;
  kycWorkflowType: WorkflowType;
  documentType: DocumentType;
}

const submit = (limit: TimeLimitKey, body: DocumentSubmission): Promise<DocumentReply> =>
  post(limit, '/guardian/v1/document/verify', body);

/** Submits the details of a document after the user has confirmed them. Failures are logged. */
export const submitWorkflowDocument = (
  body: DocumentSubmission,
): Promise<DocumentReply | undefined> =>
  submit('validateDocumentApi', body).catch((failure) =>
    logAndGetReply(failure, ERROR_CONSTANTS.SUBMIT_WORKFLOW_ERROR),
  );

export const submitBankDetails = (
  body: Omit<DocumentSubmission, 'documentType'>,
): Promise<DocumentReply> =>
  submit('validateDocumentApi', { ...body, documentType: DocumentType.BANK }).catch((cause) => {
    const reply = replyOf(cause);
    if (reply === undefined) {
      throw new Error('Timeout', { cause });
    }
    return reply;
  });

const verifyDocument = (body: DocumentSubmission): Promise<DocumentReply> =>
  submit('verifyDocument', body).catch(replyOrFail);

export const verifyUpiDocument = (upiId: string) =>
  verifyDocument({
    kycWorkflowType: SEQUENTIAL_FLOW,
    documentType: DocumentType.UPI,
    documentDetails: { upiId },
  });

export const verifyBankDocument = (ifsc: string, accountNumber: string) =>
  verifyDocument({
    kycWorkflowType: SEQUENTIAL_FLOW,
    documentType: DocumentType.BANK,
    documentDetails: { ifsc, accountNumber },
  });

/**
 * Starts a submission through DigiLocker, and returns the link to its first page. Rejects if that
 * fails.
 */
export const initiateAadhaarDigilockerSubmissionFlow = (
  workflowConfigId: string,
  reSubmit: boolean,
  existingTaskId: string | null,
  kycWorkflowType: WorkflowType,
) =>
  post<GatewayReply<{ link: string; taskId: string }>>(
    'digilockerInitiateApi',
    '/guardian/v1/documents/verify/initiate',
    {
      documentType: DocumentType.AADHAAR,
      workflowConfigId,
      reSubmit,
      existingTaskId,
      kycWorkflowType,
    },
  );

/**
 * Returns the state of a DigiLocker submission. There is no document until DigiLocker has delivered
 * it.
 */
export const getTask = (taskId: string) =>
  send<DocumentReply>('getTask', {
    url: `/guardian/v1/tasks/?taskId=${encodeURIComponent(taskId)}`,
  });

interface PersistReply {
  result?: { status: GatewayStatus };
}

/** Saves the document that DigiLocker has delivered. Only needed in sequential workflows. */
export const persistDocument = (body: { taskId: string }): Promise<PersistReply> =>
  post<PersistReply>('persistDocument', '/guardian/v1/documents/persist', body).catch(replyOrFail);
