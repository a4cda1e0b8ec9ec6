/**
 * Verifies documents by their number alone, without pictures:
 *
 * - A PAN takes two calls: `initiate` returns the owner's name, and `complete` follows when the player has
 *   confirmed it. The document is then PARTIALLY_VERIFIED.
 * - An Aadhaar, voter ID or driving licence takes one call, `flash/v1/verify`.
 */

import { randomUUID } from 'node:crypto';
import type { VerificationMethod } from '@kyc/engine/types';
import { DocumentStatus, DocumentType } from '@kyc/engine/vocabulary';
import { adjust, onControl } from '../control';
import { gateway, refusal, reply } from './gateway';
import { type DocumentDefect, detailsFor, nameOf, nextDefect } from './sampleDocuments';
import {
  documentsOf,
  NAME_MISMATCH,
  type StatusChange,
  submitDocument,
  toGatewayDocument,
} from './submittedDocuments';

const CODES = { UNKNOWN: 4201, TAKEN: 4302, MINOR: 4305, NO_TASK: 4300 } as const;

/**
 * What `initiate` found out, kept for `complete`. The name is stored so that the document gets
 * exactly the one the player was shown.
 */
interface Task {
  userId: number;
  panId: string;
  name: string;
  defect?: DocumentDefect;
}

const tasks = new Map<string, Task>();
/** PANs of people under 18. Further attempts with them are refused, too. */
const minors = new Set<string>();

gateway.post('/guardian/v1/documents/sync/partial/verify/initiate', async (context) => {
  const { documentNumber } = await context.req.json();
  const panId = String(documentNumber);
  const defect = nextDefect();
  // A number with four zeros in a row, such as `ABCDE0000F`, fits the pattern but counts as
  // unknown. The defect is drawn before this check, so a malformed number also calls `nextDefect`.
  if (!/^[A-Z]{5}\d{4}[A-Z]$/.test(panId) || panId.includes('0000') || defect === 'unreadable') {
    return refusal(context, CODES.UNKNOWN);
  }
  if (defect === 'taken') {
    return refusal(context, CODES.TAKEN);
  }
  // The number is added before the lookup below, so this attempt is refused as well as later ones,
  // which may have no defect of their own.
  if (defect === 'minor') {
    minors.add(panId);
  }
  if (minors.has(panId)) {
    return refusal(context, CODES.MINOR);
  }
  const taskId = randomUUID();
  const account = context.get('account');
  const name = nameOf(account);
  // Only `initiate` draws a defect. It is kept here because `other` and `review` take effect in
  // `complete`.
  tasks.set(taskId, { userId: account.userId, panId, name, defect });
  const registeredDetails = { name };
  return context.json(
    reply({ taskId, documentNumber: panId, documentType: DocumentType.PAN, registeredDetails }),
  );
});

/**
 * Outcomes of `complete` for certain defects. With any other defect, or none, the PAN becomes
 * PARTIALLY_VERIFIED.
 */
const DECISIONS: Partial<Record<DocumentDefect, StatusChange>> = {
  other: { after: 0, status: DocumentStatus.REJECTED, reason: NAME_MISMATCH },
  review: { after: 0, status: DocumentStatus.MANUAL_REVIEW },
};

gateway.post('/guardian/v1/documents/sync/partial/verify/complete', async (context) => {
  const { taskId, documentDetails } = await context.req.json();
  const account = context.get('account');
  const task = tasks.get(String(taskId));
  // An unknown task has no user id, so it fails the first comparison. The PAN must also be the one
  // that the task was created for.
  if (task?.userId !== account.userId || task.panId !== documentDetails?.panId) {
    return refusal(context, CODES.NO_TASK);
  }
  // A repeated call finds the document of the first one by its task id and returns it, so nothing
  // is submitted twice.
  const known = documentsOf(account).find((document) => document.taskId === taskId);
  const { panId, name, defect } = task;
  const document =
    known ??
    submitDocument(
      account,
      {
        taskId,
        documentType: DocumentType.PAN,
        method: 'pan',
        details: { name, panId },
        isPartial: true,
      },
      [
        (defect && DECISIONS[defect]) ?? {
          after: 0,
          status: DocumentStatus.PARTIALLY_VERIFIED,
        },
      ],
    );
  return context.json(reply({ userDocument: toGatewayDocument(document) }));
});

const SERVICE_STATUSES = ['UP', 'FLUCTUATING', 'DOWN'];
const services = { AADHAAR_LITE: 'UP', VOTER: 'FLUCTUATING', DL: 'UP' };

onControl(
  'kycServices',
  '{AADHAAR_LITE, VOTER, DL}: sets whether verification by number works: "UP", "FLUCTUATING" or "DOWN".',
  (changes) => {
    // All values are checked before anything is changed. `{VOTER: 'UP', DL: 'OFF'}` throws and
    // leaves VOTER as it was.
    const unknown = Object.values(changes).find(
      (status) => !SERVICE_STATUSES.includes(String(status)),
    );
    if (unknown !== undefined) {
      throw new Error(`Unknown service status: ${unknown}`);
    }
    return adjust(services, changes);
  },
);

// A PAN does not count here, as METHODS has no entry for it, and neither does a document that is
// only VALIDATED. METHODS is declared further down, which works because the handler runs only
// after the module has loaded.
gateway.get('/flash/v1/profile', (context) => {
  const isVerified = documentsOf(context.get('account')).some(
    ({ documentType, documentStatus }) =>
      documentType in METHODS && documentStatus === DocumentStatus.VERIFIED,
  );
  return context.json(reply({ isVerified }));
});
gateway.get('/flash/v1/verify/methods', (context) => {
  const verificationMethods = Object.entries(services).map(([method, status]) => ({
    method,
    status,
  }));
  return context.json(reply({ verificationMethods }));
});

/**
 * Serves both as the list of types that `flash/v1/verify` accepts and as the filter of
 * `flash/v1/profile`. A type added here affects both.
 */
const METHODS: Readonly<Record<number, VerificationMethod>> = {
  [DocumentType.AADHAAR]: 'aadhar_lite',
  [DocumentType.VOTER]: 'voter',
  [DocumentType.DL]: 'driving_license',
};

/**
 * Defects that refuse the request. The others have no effect on verification by number.
 */
const REFUSALS: Partial<Record<DocumentDefect, number>> = {
  unreadable: CODES.UNKNOWN,
  taken: CODES.TAKEN,
  minor: CODES.MINOR,
};

gateway.post('/flash/v1/verify', async (context) => {
  const { consent, documentNumber, documentType, additionalDetails } = await context.req.json();
  const method = METHODS[Number(documentType)];
  const defect = nextDefect();
  const refused = defect && REFUSALS[defect];
  // Consent must be the boolean `true`; the string "true" is refused. Without a code from a
  // defect, each of these cases gives UNKNOWN.
  if (consent !== true || !method || !documentNumber || refused) {
    return refusal(context, refused ?? CODES.UNKNOWN);
  }
  const account = context.get('account');
  const details = detailsFor(account, method);
  // Finds the field that holds the document's number, such as `licenseId`, by the ending of its
  // name.
  const key = Object.keys(details).find((field) => field.endsWith('Id')) ?? '';
  // The order of the spreads matters: the player's additional details replace the sample ones, and
  // the number that was sent replaces both.
  submitDocument(
    account,
    {
      documentType: Number(documentType),
      method,
      details: { ...details, ...additionalDetails, [key]: String(documentNumber) },
    },
    [{ after: 0, status: DocumentStatus.VERIFIED }],
  );
  return context.json(reply());
});
