import { randomUUID } from 'node:crypto';
import { checkIfDobIsMinor } from '@kyc/engine/dates';
import type { VerificationMethod } from '@kyc/engine/types';
import { DocumentStatus, DocumentType, PARALLEL_FLOW } from '@kyc/engine/vocabulary';
import type { Context } from 'hono';
import type { Account } from '../accounts';
import { onControl } from '../control';
import { verifyBankAccount, verifyUpi } from './accounts';
import { type GatewayEnv, gateway, refusal, reply } from './gateway';
import {
  type Change,
  compareNames,
  describe,
  documentsOf,
  HAPPY,
  isSameName,
  type KycDocument,
  NAME_MISMATCH,
  READ,
  submitDocument,
} from './records';
import { type DocumentDefect, detailsFor, nextDefect, SPECIMENS } from './specimens';
import { documentTexts } from './texts/documents';

/** The app has texts for these. */
const CODES = {
  NO_TASK: 4300,
  UNREADABLE: 4301,
  TAKEN: 4302,
  MINOR: 4305,
  BARRED_STATE: 4306,
  WRONG_NUMBER: 4307,
} as const;

const LARGEST = 4 * 1024 * 1024;

/** A document whose pictures have been read, until it is handed in. */
interface Task {
  userId: number;
  method: Exclude<VerificationMethod, 'bank' | 'digilocker_aadhar'>;
  trouble?: DocumentDefect;
  /** Handed in before: a second request gets the same answer. */
  document?: KycDocument;
}

const tasks = new Map<string, Task>();

interface Arrival {
  name: string;
  type: string;
  size: number;
}
const arrivals: Arrival[] = [];

onControl('kycPictures', 'Answers the pictures that were sent to be read.', () => arrivals);

const METHODS: Partial<Record<DocumentType, Task['method']>> = {
  [DocumentType.PAN]: 'pan',
  [DocumentType.AADHAAR]: 'aadhar_lite',
  [DocumentType.VOTER]: 'voter',
  [DocumentType.DL]: 'driving_license',
};

const isReadable = ({ type, size }: File) =>
  /^image\/|^application\/pdf$/.test(type) && size > 0 && size <= LARGEST;

gateway.post('/guardian/v1/documents/extract', async (context) => {
  const { fileFront, fileBack, documentType } = await context.req.parseBody();
  const method = METHODS[Number(documentType) as DocumentType];
  const files = [fileFront, fileBack].filter((file) => file instanceof File);
  arrivals.push(...files.map(({ name, type, size }) => ({ name, type, size })));
  const trouble = nextDefect(...files.map(({ name }) => name));
  const sides = method ? documentTexts[method].requiredDocumentSides.length : 0;
  if (!method || files.length < sides || !files.every(isReadable) || trouble === 'unreadable') {
    return refusal(context, CODES.UNREADABLE);
  }
  const taskId = randomUUID();
  const account = context.get('account');
  tasks.set(taskId, { userId: account.userId, method, trouble });
  const details = detailsFor(account, method, trouble);
  return trouble === 'minor'
    ? refusal(context, CODES.MINOR, { taskId, errorDetails: details })
    : context.json(
        reply({
          taskId,
          documentDetails: Object.entries(details).map(([field, value]) => ({ field, value })),
        }),
      );
});

/** What the user has confirmed, or has typed for an account. */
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

interface Confirmed {
  taskId?: string;
  documentDetails?: Record<string, string>;
  kycWorkflowType?: string;
}

function verifyDetails(context: Context<GatewayEnv>, body: Confirmed) {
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
    const { documentType } = SPECIMENS[task.method];
    const isParallel = body.kycWorkflowType === PARALLEL_FLOW;
    const changes = isParallel ? READ : decide(account, details, task);
    const submission = { documentType, method: task.method, details, taskId: body.taskId };
    task.document = submitDocument(account, submission, changes);
    compareNames(account);
  }
  return context.json(reply({ userDocument: describe(task.document) }));
}

function findProblem(details: Record<string, string>, { method, trouble }: Task, account: Account) {
  const { fields, stateSelectScreen } = { stateSelectScreen: undefined, ...documentTexts[method] };
  const { key, regex } = fields.documentNumber;
  const number = details[key] ?? '';
  if (!new RegExp(regex).test(number)) {
    return CODES.WRONG_NUMBER;
  }
  if (trouble === 'taken' || isTaken(number, key, account)) {
    return CODES.TAKEN;
  }
  if (!details.dob || checkIfDobIsMinor(details.dob)) {
    return CODES.MINOR;
  }
  const isBarred = stateSelectScreen?.data.stateList.some(
    ({ name, isRestricted }) => isRestricted && name.toUpperCase() === details.state?.toUpperCase(),
  );
  return isBarred ? CODES.BARRED_STATE : undefined;
}

/** By number, whose it is. */
const owners = new Map<string, number>();

/** Players of tests and developers all send the same specimens, which anybody may have. */
function isTaken(number: string, key: string, { userId }: Account): boolean {
  const isSpecimen = Object.values(SPECIMENS).some(({ details }) => details[key] === number);
  const owner = owners.get(number) ?? userId;
  owners.set(number, owner);
  return !isSpecimen && owner !== userId;
}

/** The name on the PAN is the one that counts. */
const isOthers = (account: Account, { name, panId }: Record<string, string>) => {
  const pan = documentsOf(account).findLast(
    ({ method, isPartial }) => method === 'pan' && !isPartial,
  );
  return !panId && pan !== undefined && !isSameName(pan.details.name, name);
};

function decide(account: Account, details: Record<string, string>, { trouble }: Task): Change[] {
  if (isOthers(account, details)) {
    return [{ after: 0, status: DocumentStatus.REJECTED, reason: NAME_MISMATCH }];
  }
  const verified = { status: DocumentStatus.VERIFIED, reason: HAPPY };
  return trouble === 'review'
    ? [
        { after: 0, status: DocumentStatus.MANUAL_REVIEW },
        { after: 8000, ...verified },
      ]
    : [{ after: 0, ...verified }];
}
