/**
 * A workflow lists the documents that a player must verify for one purpose, such as the full KYC or a new
 * bank account:
 *
 * 1. The KYC SDK sends the name of an event in the app. `workflows/_search` returns the workflow for it, or
 *    RULE_NOT_SATISFIED if there is nothing left to verify.
 * 2. The player submits the documents one by one.
 * 3. In the parallel flow they are only VALIDATED then. `workflow/verify` submits them together: 4 s for
 *    comparing the names, 8 s for the review, then all are VERIFIED.
 */

import type { DocumentCategory, RequiredDocument, WorkflowType } from '@kyc/engine/types';
import { DocumentStatus, DocumentType, RULE_NOT_SATISFIED } from '@kyc/engine/vocabulary';
import { type Account, accountOf } from '../accounts';
import { adjust, onControl } from '../control';
import { gateway, refusal, reply } from './gateway';
import { SAMPLE_DOCUMENTS } from './sampleDocuments';
import {
  deleteDocuments,
  documentsOf,
  isSameName,
  type KycDocument,
  NAME_MISMATCH,
  NO_PROBLEM,
  REVIEWED,
  type Submission,
  scheduleChanges,
  submitDocument,
  toGatewayDocument,
} from './submittedDocuments';

/** Accepted documents by category: proof of identity (POI), proof of address (POA), bank account. */
const OPTIONS: Record<DocumentCategory, readonly DocumentType[]> = {
  POI: [DocumentType.PAN],
  POA: [DocumentType.AADHAAR, DocumentType.VOTER, DocumentType.DL],
  BANK: [DocumentType.BANK],
};

interface Workflow {
  id: number;
  type: WorkflowType;
  /** Name of the configuration with the workflow's texts. */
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

/** Workflows by the first characters of the event's name. */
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

/** Verification methods that don't work properly, by name. */
const incidents = new Map<string, object>();

onControl(
  'kycWorkflow',
  `{event, workflow}: sets the workflow for all events of the app whose names begin so, such as "PARALLEL_"
or "MIN_PAN". The workflows are ${Object.keys(WORKFLOWS).join(', ')}.`,
  ({ event, workflow }) => {
    if (!Object.hasOwn(WORKFLOWS, String(workflow))) {
      throw new Error(`No such workflow: ${workflow}`);
    }
    EVENTS.set(String(event), workflow as WorkflowName);
  },
);
onControl(
  'kycIncident',
  `{method, status, alertMessage}: reports an incident with "pan", "voter" or another verification method.
"down" blocks the method, "fluctuating" only shows the message. Without a status the incident is over.`,
  ({ method, status, alertMessage = 'This check is slow today.' }) => {
    const name = String(method);
    if (!Object.hasOwn(SAMPLE_DOCUMENTS, name)) {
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
  `{mobile, method, status, reason, details}: gives a player a document with this status: 4 is verified
(the default), 5 rejected. Without a method it deletes all documents of the player.`,
  ({ mobile, method, details = {}, ...options }) => {
    const account = accountOf(mobile);
    if (!method) {
      return deleteDocuments(account);
    }
    const usual = { status: DocumentStatus.VERIFIED, reason: NO_PROBLEM };
    const { status, reason } = adjust(usual, options);
    const sample = SAMPLES[String(method)];
    if (!sample) {
      throw new Error(`No such method: ${method}`);
    }
    const state = [{ after: 0, status, reason }];
    const submission = { ...sample, details: { ...sample.details, ...Object(details) } };
    return toGatewayDocument(submitDocument(account, submission, state));
  },
);

/** Documents for the command `kycDocument`. "panNumber" is a PAN of which only the number was checked. */
const SAMPLES: Readonly<Record<string, Submission | undefined>> = {
  ...SAMPLE_DOCUMENTS,
  panNumber: { ...SAMPLE_DOCUMENTS.pan, isPartial: true },
};

/** The player's document in a category. A PAN of which only the number was checked doesn't count. */
const documentFor = (account: Account, category: DocumentCategory): KycDocument | undefined =>
  documentsOf(account).findLast(
    ({ documentType, isPartial }) => !isPartial && OPTIONS[category].includes(documentType),
  );

const isVerified = (account: Account, category: DocumentCategory) =>
  documentFor(account, category)?.documentStatus === DocumentStatus.VERIFIED;

/** Whether the PAN is verified, at least by its number. */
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

/** Whether the status will still change automatically. */
const isRunning = ({ changes }: KycDocument) => changes.length > 0;

const isInReview = (document: KycDocument) =>
  isRunning(document) || document.documentStatus === DocumentStatus.MANUAL_REVIEW;

const isPartOf = ({ mandatory }: Workflow, { documentType, isPartial }: KycDocument) =>
  !isPartial && mandatory.some((category) => OPTIONS[category].includes(documentType));

/**
 * The player's documents for a workflow. Those of other workflows are included, because the SDK may need
 * them: an Aadhaar card, for example, can only be uploaded after the PAN.
 */
function detailsOf(account: Account, workflow: Workflow) {
  // The SDK uses the last one of a kind, so a PAN of which only the number was checked comes first.
  const own = [...documentsOf(account)].sort((a, b) => Number(b.isPartial) - Number(a.isPartial));
  return {
    workflowId: `${workflow.id}-${account.userId}`,
    totalDocuments: own.filter((document) => isPartOf(workflow, document)).length,
    userDocuments: own.map((document) => ({
      ...toGatewayDocument(document),
      isWorkflowVerificationInProgress: isRunning(document),
    })),
  };
}

/** In the sequential flow each document requires that all earlier ones are verified. */
const requirementsOf = ({ type, mandatory }: Workflow): RequiredDocument[] =>
  mandatory.map((category, index) => ({
    type: category,
    options: OPTIONS[category].map((documentType) => ({ documentType })),
    preRequisiteDocumentType: type === 'SEQUENTIAL' ? mandatory.slice(0, index) : [],
  }));

export const isKycComplete = (account: Account) => isDone(account, WORKFLOWS.parallel);

/** Overall status. 4: verified, 5: a document was rejected, 2: in review, 0: not submitted yet. */
function statusOf(account: Account, workflow: Workflow): number {
  if (isDone(account, workflow)) {
    return DocumentStatus.VERIFIED;
  }
  const own = workflow.mandatory.flatMap((category) => documentFor(account, category) ?? []);
  if (own.some(({ documentStatus }) => documentStatus === DocumentStatus.REJECTED)) {
    return DocumentStatus.REJECTED;
  }
  return own.some(isInReview) ? DocumentStatus.MANUAL_REVIEW : 0;
}

export const kycStatusOf = (account: Account) => statusOf(account, WORKFLOWS.parallel);
export const addressStatusOf = (account: Account) => statusOf(account, WORKFLOWS.address) || null;

/** Whether the player has opened the KYC deliberately, and so sees it even if it is complete. */
const isOpenedByPlayer = (event: string) => /_KYC$|^ADDRESS_|^ADD_/.test(event);

gateway.post('/guardian/v1/workflows/_search', async (context) => {
  const { eventName } = await context.req.json();
  const account = context.get('account');
  const workflow = workflowFor(String(eventName));
  if (!workflow) {
    return refusal(context, 6002);
  }
  if (isDone(account, workflow) && !isOpenedByPlayer(String(eventName))) {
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

/** Finds a workflow by its id, or by the `workflowId` of a player, which begins with that id. */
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

interface SubmissionProblem {
  code: string;
  errorDetails: { documentType: DocumentType };
}

/** Lists the documents that are missing, or whose name differs from the one on the PAN. */
function findProblems(account: Account, { mandatory }: Workflow): SubmissionProblem[] {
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

/** Status changes after all documents were submitted together. */
const JOINT_REVIEW = [{ after: 0, status: DocumentStatus.PENDING_CROSS_DOC_MATCH }].concat(
  REVIEWED.map(({ after, status }) => ({ after: after + 4000, status })),
);

gateway.post('/guardian/v1/workflow/verify', async (context) => {
  const account = context.get('account');
  const { workflowId } = await context.req.json();
  const workflow = findWorkflow(String(workflowId));
  if (!workflow) {
    return refusal(context, 6002);
  }
  const statusList = findProblems(account, workflow);
  if (statusList.length > 0) {
    return context.json({ statusList }, 400);
  }
  for (const document of documentsOf(account)) {
    if (isPartOf(workflow, document) && document.documentStatus === DocumentStatus.VALIDATED) {
      scheduleChanges(document, JOINT_REVIEW);
    }
  }
  return context.json(reply(detailsOf(account, workflow)));
});
