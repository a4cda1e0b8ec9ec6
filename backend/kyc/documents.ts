/**
 * Verifies documents from pictures, in two steps:
 *
 * 1. `documents/extract` receives the pictures and returns a task id with the details that were read.
 * 2. `document/verify` submits the details that the player has confirmed or corrected. A repeated call
 *    returns the same document.
 *
 * In the sequential flow the document is then verified or rejected. In the parallel flow it is only VALIDATED,
 * until the player submits all documents together (workflows.ts).
 */

import { randomUUID } from 'node:crypto';
import { checkIfDobIsMinor } from '@kyc/engine/dates';
import type { VerificationMethod } from '@kyc/engine/types';
import { DocumentStatus, DocumentType, PARALLEL_FLOW } from '@kyc/engine/vocabulary';
import type { Context } from 'hono';
import type { Account } from '../accounts';
import { onControl } from '../control';
import { type GatewayEnv, gateway, refusal, reply } from './gateway';
import { verifyBankAccount, verifyUpi } from './payoutAccounts';
import { type DocumentDefect, detailsFor, nextDefect, SAMPLE_DOCUMENTS } from './sampleDocuments';
import {
  compareNames,
  documentsOf,
  isSameName,
  type KycDocument,
  NAME_MISMATCH,
  NO_PROBLEM,
  type StatusChange,
  submitDocument,
  toGatewayDocument,
  VALIDATED_ONLY,
} from './submittedDocuments';
import { documentTexts } from './texts/documents';

/** Error codes. The SDK's configuration has a text for each of them. */
const CODES = {
  NO_TASK: 4300,
  UNREADABLE: 4301,
  TAKEN: 4302,
  MINOR: 4305,
  BARRED_STATE: 4306,
  WRONG_NUMBER: 4307,
} as const;

const MAX_FILE_BYTES = 4 * 1024 * 1024;

/** A document whose pictures have been read. */
interface Task {
  userId: number;
  method: Exclude<VerificationMethod, 'bank' | 'digilocker_aadhar'>;
  defect?: DocumentDefect;
  /** Set once the document has been submitted. */
  document?: KycDocument;
}

const tasks = new Map<string, Task>();

/** A picture or PDF that the app has uploaded. */
interface UploadedFile {
  name: string;
  type: string;
  size: number;
}
const uploadedFiles: UploadedFile[] = [];

onControl(
  'kycPictures',
  'Lists the pictures of documents that were uploaded: name, type and size.',
  () => uploadedFiles,
);

const METHODS: Partial<Record<DocumentType, Task['method']>> = {
  [DocumentType.PAN]: 'pan',
  [DocumentType.AADHAAR]: 'aadhar_lite',
  [DocumentType.VOTER]: 'voter',
  [DocumentType.DL]: 'driving_license',
};

const isReadable = ({ type, size }: File) =>
  /^image\/|^application\/pdf$/.test(type) && size > 0 && size <= MAX_FILE_BYTES;

gateway.post('/guardian/v1/documents/extract', async (context) => {
  const { fileFront, fileBack, documentType } = await context.req.parseBody();
  const method = METHODS[Number(documentType) as DocumentType];
  const files = [fileFront, fileBack].filter((file) => file instanceof File);
  uploadedFiles.push(...files.map(({ name, type, size }) => ({ name, type, size })));
  const defect = nextDefect(...files.map(({ name }) => name));
  const sides = method ? documentTexts[method].requiredDocumentSides.length : 0;
  if (!method || files.length < sides || !files.every(isReadable) || defect === 'unreadable') {
    return refusal(context, CODES.UNREADABLE);
  }
  const taskId = randomUUID();
  const account = context.get('account');
  tasks.set(taskId, { userId: account.userId, method, defect });
  const details = detailsFor(account, method, defect);
  return defect === 'minor'
    ? refusal(context, CODES.MINOR, { taskId, errorDetails: details })
    : context.json(
        reply({
          taskId,
          documentDetails: Object.entries(details).map(([field, value]) => ({ field, value })),
        }),
      );
});

gateway.post('/guardian/v1/document/verify', async (context) => {
  const body = await context.req.json();
  switch (body.documentType) {
    case DocumentType.BANK:
      return verifyBankAccount(context, body);
    case DocumentType.UPI:
      return verifyUpi(context, body);
    default:
      return verifyDetails(context, body);
  }
});

interface ConfirmedDocument {
  taskId?: string;
  documentDetails?: Record<string, string>;
  kycWorkflowType?: string;
}

function verifyDetails(context: Context<GatewayEnv>, body: ConfirmedDocument) {
  const account = context.get('account');
  const task = tasks.get(String(body.taskId));
  if (task?.userId !== account.userId) {
    return refusal(context, CODES.NO_TASK);
  }
  if (!task.document) {
    const { documentDetails: details = {} } = body;
    const problem = findProblem(details, task, account);
    if (problem) {
      return refusal(context, problem);
    }
    const { documentType } = SAMPLE_DOCUMENTS[task.method];
    const isParallel = body.kycWorkflowType === PARALLEL_FLOW;
    const changes = isParallel ? VALIDATED_ONLY : decide(account, details, task);
    const submission = { documentType, method: task.method, details, taskId: body.taskId };
    task.document = submitDocument(account, submission, changes);
    compareNames(account);
  }
  return context.json(reply({ userDocument: toGatewayDocument(task.document) }));
}

function findProblem(details: Record<string, string>, { method, defect }: Task, account: Account) {
  const { fields, stateSelectScreen } = { stateSelectScreen: undefined, ...documentTexts[method] };
  const { key, regex } = fields.documentNumber;
  const number = details[key] ?? '';
  if (!new RegExp(regex).test(number)) {
    return CODES.WRONG_NUMBER;
  }
  if (defect === 'taken' || isTaken(number, key, account)) {
    return CODES.TAKEN;
  }
  if (!details.dob || checkIfDobIsMinor(details.dob)) {
    return CODES.MINOR;
  }
  const isStateRestricted = stateSelectScreen?.data.stateList.some(
    ({ name, isRestricted }) => isRestricted && name.toUpperCase() === details.state?.toUpperCase(),
  );
  return isStateRestricted ? CODES.BARRED_STATE : undefined;
}

/** User id of the first player who submitted a document, by document number. */
const owners = new Map<string, number>();

/**
 * Returns whether another player has submitted this number. Saves the player as its owner if there is none yet.
 * The numbers of the sample documents are never taken.
 */
function isTaken(number: string, key: string, { userId }: Account): boolean {
  const isSample = Object.values(SAMPLE_DOCUMENTS).some(({ details }) => details[key] === number);
  const owner = owners.get(number) ?? userId;
  owners.set(number, owner);
  return !isSample && owner !== userId;
}

/** Whether the name on the document differs from the one on the player's PAN. */
const hasOtherName = (account: Account, { name, panId }: Record<string, string>) => {
  const pan = documentsOf(account).findLast(
    ({ method, isPartial }) => method === 'pan' && !isPartial,
  );
  return !panId && pan !== undefined && !isSameName(pan.details.name, name);
};

function decide(
  account: Account,
  details: Record<string, string>,
  { defect }: Task,
): StatusChange[] {
  if (hasOtherName(account, details)) {
    return [{ after: 0, status: DocumentStatus.REJECTED, reason: NAME_MISMATCH }];
  }
  const verified = { status: DocumentStatus.VERIFIED, reason: NO_PROBLEM };
  return defect === 'review'
    ? [
        { after: 0, status: DocumentStatus.MANUAL_REVIEW },
        { after: 8000, ...verified },
      ]
    : [{ after: 0, ...verified }];
}
