import type { DocumentCategory, RequiredDocument, WorkflowType } from '@kyc/engine/types';
import { DocumentStatus, DocumentType, RULE_NOT_SATISFIED } from '@kyc/engine/vocabulary';
import { type Account, accountOf } from '../accounts';
import { adjust, onControl } from '../control';
import { gateway, refusal, reply } from './gateway';
import {
  change,
  describe,
  documentsOf,
  forgetDocuments,
  HAPPY,
  isSameName,
  type KycDocument,
  NAME_MISMATCH,
  REVIEWED,
  type Submission,
  submitDocument,
} from './records';
import { SPECIMENS } from './specimens';

const OPTIONS: Record<DocumentCategory, readonly DocumentType[]> = {
  POI: [DocumentType.PAN],
  POA: [DocumentType.AADHAAR, DocumentType.VOTER, DocumentType.DL],
  BANK: [DocumentType.BANK],
};

interface Workflow {
  id: number;
  type: WorkflowType;
  /** Name of its texts. */
  texts: string;
  mandatory: readonly DocumentCategory[];
}

const WORKFLOWS = {
  parallel: { id: 41, type: 'PARALLEL', texts: 'rara_kyc', mandatory: ['POI', 'POA', 'BANK'] },
  sequential: { id: 42, type: 'SEQUENTIAL', texts: 'rara_kyc', mandatory: ['POI', 'POA', 'BANK'] },
  address: { id: 43, type: 'PARALLEL', texts: 'rara_address', mandatory: ['POA'] },
  addressNumber: { id: 44, type: 'MIN_POA', texts: 'rara_min_poa', mandatory: ['POA'] },
  pan: { id: 45, type: 'MIN_POI', texts: 'rara_min_poi', mandatory: ['POI'] },
  bank: { id: 46, type: 'BANK', texts: 'rara_bank', mandatory: ['BANK'] },
  upi: { id: 47, type: 'UPI', texts: 'rara_upi', mandatory: [] },
} satisfies Record<string, Workflow>;
type WorkflowName = keyof typeof WORKFLOWS;

/** By the beginning of the app's event. */
const EVENTS = new Map<string, WorkflowName>([
  ['PARALLEL_', 'parallel'],
  ['SEQUENTIAL_', 'sequential'],
  ['ADDRESS_VERIFICATION', 'address'],
  ['MIN_PAN', 'pan'],
  ['ADD_BANK', 'bank'],
  ['ADD_UPI', 'upi'],
]);

const workflowFor = (event: string): Workflow | undefined => {
  const name = [...EVENTS].find(([beginning]) => event.startsWith(beginning))?.[1];
  return name && WORKFLOWS[name];
};

const incidents = new Map<string, object>();

onControl(
  'kycWorkflow',
  `{event, workflow}: what an event of the app leads to, such as "PARALLEL_" or "MIN_PAN"; the
workflows are ${Object.keys(WORKFLOWS).join(', ')}.`,
  ({ event, workflow }) => {
    if (!Object.hasOwn(WORKFLOWS, String(workflow))) {
      throw new Error(`No such workflow: ${workflow}`);
    }
    EVENTS.set(String(event), workflow as WorkflowName);
  },
);
onControl(
  'kycIncident',
  '{method, status, alertMessage}: trouble with "pan", "voter" or another method; without a status it is over.',
  ({ method, status, alertMessage = 'This check is slow today.' }) => {
    const name = String(method);
    if (!Object.hasOwn(SPECIMENS, name)) {
      throw new Error(`No such method: ${name}`);
    }
    incidents.delete(name);
    if (status) {
      incidents.set(name, { method: name, status, alertMessage });
    }
  },
);
onControl(
  'kycDocument',
  `{mobile, method, status, reason, details}: puts a player's document into a state, such as 5 for
rejected; without a method all of his are gone.`,
  ({ mobile, method, details = {}, ...options }) => {
    const account = accountOf(mobile);
    if (!method) {
      return forgetDocuments(account);
    }
    const usual = { status: DocumentStatus.VERIFIED, reason: HAPPY };
    const { status, reason } = adjust(usual, options);
    const sample = SAMPLES[String(method)];
    if (!sample) {
      throw new Error(`No such method: ${method}`);
    }
    const state = [{ after: 0, status, reason }];
    const submission = { ...sample, details: { ...sample.details, ...Object(details) } };
    return describe(submitDocument(account, submission, state));
  },
);

/** "panNumber" is a PAN of which only the number is known. */
const SAMPLES: Readonly<Record<string, Submission | undefined>> = {
  ...SPECIMENS,
  panNumber: { ...SPECIMENS.pan, isPartial: true },
};

/** The document that serves for a category; one that only has a number serves for none. */
const documentFor = (account: Account, category: DocumentCategory): KycDocument | undefined =>
  documentsOf(account).findLast(
    ({ documentType, isPartial }) => !isPartial && OPTIONS[category].includes(documentType),
  );

const isVerified = (account: Account, category: DocumentCategory) =>
  documentFor(account, category)?.documentStatus === DocumentStatus.VERIFIED;

/** A check of the PAN's number is enough where nothing else is asked for. */
export const hasKnownPan = (account: Account) =>
  documentsOf(account).some(
    ({ documentType, documentStatus }) =>
      documentType === DocumentType.PAN &&
      [DocumentStatus.VERIFIED, DocumentStatus.PARTIALLY_VERIFIED].includes(documentStatus),
  );

function isDone(account: Account, { type, mandatory }: Workflow): boolean {
  return type === 'MIN_POI'
    ? hasKnownPan(account)
    : mandatory.length > 0 && mandatory.every((category) => isVerified(account, category));
}

/** Handed in together with others, and not decided yet. */
const isRunning = ({ changes }: KycDocument) => changes.length > 0;

const isLookedAt = (document: KycDocument) =>
  isRunning(document) || document.documentStatus === DocumentStatus.MANUAL_REVIEW;

const serves = ({ mandatory }: Workflow, { documentType, isPartial }: KycDocument) =>
  !isPartial && mandatory.some((category) => OPTIONS[category].includes(documentType));

/** The user's own part of a workflow. The documents of others go along: one may depend on them. */
function detailsOf(account: Account, workflow: Workflow) {
  // The full document counts, so it comes after that of which only the number is known.
  const own = [...documentsOf(account)].sort((a, b) => Number(b.isPartial) - Number(a.isPartial));
  return {
    workflowId: `${workflow.id}-${account.userId}`,
    totalDocuments: own.filter((document) => serves(workflow, document)).length,
    userDocuments: own.map((document) => ({
      ...describe(document),
      isWorkflowVerificationInProgress: isRunning(document),
    })),
  };
}

/** Where one document follows another, each waits for all before it. */
const requirementsOf = ({ type, mandatory }: Workflow): RequiredDocument[] =>
  mandatory.map((category, index) => ({
    type: category,
    options: OPTIONS[category].map((documentType) => ({ documentType })),
    preRequisiteDocumentType: type === 'SEQUENTIAL' ? mandatory.slice(0, index) : [],
  }));

export const isKycComplete = (account: Account) => isDone(account, WORKFLOWS.parallel);

/** 0: nothing sent, 2: being looked at, 4: verified, 5: refused. */
function statusOf(account: Account, workflow: Workflow): number {
  if (isDone(account, workflow)) {
    return DocumentStatus.VERIFIED;
  }
  const own = workflow.mandatory.flatMap((category) => documentFor(account, category) ?? []);
  if (own.some(({ documentStatus }) => documentStatus === DocumentStatus.REJECTED)) {
    return DocumentStatus.REJECTED;
  }
  return own.some(isLookedAt) ? DocumentStatus.MANUAL_REVIEW : 0;
}

export const kycStatusOf = (account: Account) => statusOf(account, WORKFLOWS.parallel);
export const addressStatusOf = (account: Account) => statusOf(account, WORKFLOWS.address) || null;

/** Who asks for his KYC by himself sees it also when it is complete. */
const isAskedByUser = (event: string) => /_KYC$|^ADDRESS_|^ADD_/.test(event);

gateway.post('/guardian/v1/workflows/_search', async (context) => {
  const { eventName } = await context.req.json();
  const account = context.get('account');
  const workflow = workflowFor(String(eventName));
  if (!workflow) {
    return refusal(context, 6002);
  }
  if (isDone(account, workflow) && !isAskedByUser(String(eventName))) {
    return context.json({ status: { code: RULE_NOT_SATISFIED, success: true } });
  }
  return context.json(
    reply({
      workflowDetails: detailsOf(account, workflow),
      workflowConfigDetails: {
        id: workflow.id,
        workflowUiConfigKey: workflow.texts,
        workflowConfigDetails: {
          workflowType: workflow.type,
          mandatoryDocuments: requirementsOf(workflow),
          optionalDocuments: [],
        },
      },
      incidents: [...incidents.values()],
    }),
  );
});

/** By its number, or the id of a user's part of it, which begins with that. */
const findWorkflow = (id = ''): Workflow | undefined =>
  Object.values(WORKFLOWS).find((workflow) => workflow.id === Number.parseInt(id, 10));

gateway.get('/guardian/v1/workflowDetails', (context) => {
  const workflow = findWorkflow(context.req.query('workflowConfigId'));
  return workflow
    ? context.json(
        reply({
          workflowDetails: detailsOf(context.get('account'), workflow),
          incidents: [...incidents.values()],
        }),
      )
    : refusal(context, 6002);
});

interface Obstacle {
  code: string;
  errorDetails: { documentType: DocumentType };
}

/** All names must be that on the PAN, as soon as that is known. */
function obstaclesOf(account: Account, { mandatory }: Workflow): Obstacle[] {
  const name = documentFor(account, 'POI')?.details.name;
  return mandatory.flatMap((category) => {
    const document = documentFor(account, category);
    const documentType = document?.documentType ?? OPTIONS[category][0] ?? DocumentType.PAN;
    if (!document) {
      return [{ code: '4303', errorDetails: { documentType } }];
    }
    const isSame = !name || !document.details.name || isSameName(document.details.name, name);
    return isSame ? [] : [{ code: NAME_MISMATCH, errorDetails: { documentType } }];
  });
}

const TOGETHER = [{ after: 0, status: DocumentStatus.PENDING_CROSS_DOC_MATCH }].concat(
  REVIEWED.map(({ after, status }) => ({ after: after + 4000, status })),
);

gateway.post('/guardian/v1/workflow/verify', async (context) => {
  const account = context.get('account');
  const { workflowId } = await context.req.json();
  const workflow = findWorkflow(String(workflowId));
  if (!workflow) {
    return refusal(context, 6002);
  }
  const statusList = obstaclesOf(account, workflow);
  if (statusList.length > 0) {
    return context.json({ statusList }, 400);
  }
  for (const document of documentsOf(account)) {
    if (serves(workflow, document) && document.documentStatus === DocumentStatus.VALIDATED) {
      change(document, TOGETHER);
    }
  }
  return context.json(reply(detailsOf(account, workflow)));
});
