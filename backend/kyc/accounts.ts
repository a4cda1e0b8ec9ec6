/*
 * Answers questions about payout accounts and settles each check at once. The route looks up a
 * branch code or UPI address and stores nothing. The two exported handlers take a parsed request
 * body, ask `nextDefect` which trouble to simulate, refuse some troubles outright and pass the
 * rest to `decide` for a status. Only the bank path stores a document, while the UPI path builds
 * its reply on the spot.
 */
import { DocumentStatus, DocumentType, PARALLEL_FLOW } from '@kyc/engine/vocabulary';
import type { Context } from 'hono';
import { type GatewayEnv, gateway, refusal, reply } from './gateway';
import { type Change, compareNames, describe, NAME_MISMATCH, submitDocument } from './records';
import { type DocumentDefect, detailsFor, nextDefect } from './specimens';

/** Bank accounts and addresses for payments. */

const TAKEN = 4601;
const NOT_FOUND = 4602;
const OTHER_OWNER = 4603;

/** Branches to which nothing is paid, by the first letters of their code. */
const BRANCHES = {
  ASSM: { isIfscFromBannedState: true },
  CLSD: { isBankBanned: true },
  DGTL: { isBankDigital: true },
} as const;

gateway.get('/guardian/v1/bankInfo', (context) => {
  const { ifsc, upiId = '' } = context.req.query();
  // Without `ifsc` the query is about a UPI address. If that is missing too, the empty string
  // fails the pattern and the reply says it is invalid.
  if (ifsc === undefined) {
    const [name] = upiId.split('@');
    // `nobody@upi` fits the pattern but still counts as invalid, while `barred@upi` is valid and
    // banned.
    const isUpiValid = /^[\w.-]{2,}@[a-z]+$/i.test(upiId) && name !== 'nobody';
    return context.json(reply({ isUpiValid, isUpiBanned: name === 'barred' }));
  }
  // The fifth character must be a zero, as in `KVBA0004821`. Small letters pass, so the bank's
  // letters are upper-cased before the lookup.
  if (!/^[A-Z]{4}0[A-Z0-9]{6}$/i.test(ifsc)) {
    return refusal(context, NOT_FOUND);
  }
  const bank = ifsc.slice(0, 4).toUpperCase();
  return context.json(
    reply({
      isIfscFromBannedState: false,
      isBankBanned: false,
      isBankDigital: false,
      ...BRANCHES[bank as keyof typeof BRANCHES],
    }),
  );
});

interface Sent {
  documentDetails?: Record<string, string>;
  kycWorkflowType?: string;
}

/** Accounts that end so are somebody else's, or nobody's. */
const ENDINGS: Readonly<Record<string, DocumentDefect>> = { '0000': 'other', '9999': 'unreadable' };

/**
 * A defect without an entry here does not reject the account.
 */
const REASONS: Partial<Record<DocumentDefect, string>> = {
  other: NAME_MISMATCH,
  unreadable: 'WRONG_ACCOUNT',
};

/** Sends the account one rupee, which tells whose it is. */
export function verifyBankAccount(context: Context<GatewayEnv>, body: Sent) {
  const account = context.get('account');
  const { accountNumber = '', ifsc = '' } = body.documentDetails ?? {};
  if (!/^\d{6,18}$/.test(accountNumber)) {
    return refusal(context, NOT_FOUND);
  }
  // A simulated defect goes before the number's ending. Otherwise 50100483720000 ends in 0000,
  // counts as `other` and is rejected with NAME_MISMATCH.
  const trouble = nextDefect() ?? ENDINGS[accountNumber.slice(-4)];
  if (trouble === 'taken') {
    return refusal(context, TAKEN);
  }
  // The sample details come first, so the number and branch code that were sent replace them.
  const submission = {
    documentType: DocumentType.BANK,
    method: 'bank',
    details: {
      ...detailsFor(account, 'bank', trouble),
      accountNumber,
      ifsc: ifsc.toUpperCase(),
    },
  } as const;
  const isParallel = body.kycWorkflowType === PARALLEL_FLOW;
  const document = submitDocument(account, submission, [decide(trouble, isParallel)]);
  compareNames(account);
  return context.json(reply({ userDocument: describe(document) }));
}

function decide(trouble: DocumentDefect | undefined, isParallel: boolean): Change {
  const reason = trouble && REASONS[trouble];
  if (reason) {
    return { after: 0, status: DocumentStatus.REJECTED, reason };
  }
  // The parallel flow skips the manual review, so there the account becomes VALIDATED even with
  // the defect `review`.
  if (trouble === 'review' && !isParallel) {
    return { after: 0, status: DocumentStatus.MANUAL_REVIEW, reason: 'UNDER_REVIEW' };
  }
  return { after: 0, status: isParallel ? DocumentStatus.VALIDATED : DocumentStatus.VERIFIED };
}

export function verifyUpi(context: Context<GatewayEnv>, { documentDetails }: Sent) {
  const upiId = documentDetails?.upiId ?? '';
  const trouble = nextDefect();
  if (trouble === 'taken') {
    return refusal(context, TAKEN);
  }
  if (trouble === 'other' || upiId.startsWith('other@')) {
    return refusal(context, OTHER_OWNER);
  }
  // `other` has been refused above, so the only rejection left is `unreadable`, with
  // WRONG_ACCOUNT. A verified address has no reason, and JSON drops the field.
  const { status: documentStatus, reason: statusChangeReason } = decide(trouble, false);
  const documentType = DocumentType.UPI;
  return context.json(
    reply({ userDocument: { documentType, documentStatus, statusChangeReason } }),
  );
}
