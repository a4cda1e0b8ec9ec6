/**
 * Verifies bank accounts and UPI IDs. The KYC SDK tells players that we send one rupee to the account, but nothing is
 * sent.
 */

import { DocumentStatus, DocumentType, PARALLEL_FLOW } from '@kyc/engine/vocabulary';
import type { Context } from 'hono';
import { type GatewayEnv, gateway, refusal, reply } from './gateway';
import { type DocumentDefect, detailsFor, nextDefect } from './sampleDocuments';
import {
  compareNames,
  NAME_MISMATCH,
  type StatusChange,
  submitDocument,
  toGatewayDocument,
} from './submittedDocuments';

/** Error codes. The SDK's configuration has a text for each of them. */
const TAKEN = 4601;
const NOT_FOUND = 4602;
const OTHER_OWNER = 4603;

/** Banks that can't receive payouts, by the first four letters of the IFSC. */
const RESTRICTED_BANKS = {
  ASSM: { isIfscFromBannedState: true },
  CLSD: { isBankBanned: true },
  DGTL: { isBankDigital: true },
} as const;

gateway.get('/guardian/v1/bankInfo', (context) => {
  const { ifsc, upiId = '' } = context.req.query();
  // The route answers two questions: without an `ifsc` it checks the UPI ID, otherwise the bank.
  if (ifsc === undefined) {
    const [name] = upiId.split('@');
    // Needs two or more characters before the @ and only letters after it. An ID named `nobody`
    // fits the pattern but still counts as invalid, while `barred` is valid and banned.
    const isUpiValid = /^[\w.-]{2,}@[a-z]+$/i.test(upiId) && name !== 'nobody';
    return context.json(reply({ isUpiValid, isUpiBanned: name === 'barred' }));
  }
  if (!/^[A-Z]{4}0[A-Z0-9]{6}$/i.test(ifsc)) {
    return refusal(context, NOT_FOUND);
  }
  // The pattern above ignores case but the table's keys are upper case: `assm0001234` gives
  // `ASSM`, whose flag overrides the default below. A bank that isn't listed spreads `undefined`,
  // which changes nothing.
  const bank = ifsc.slice(0, 4).toUpperCase();
  return context.json(
    reply({
      isIfscFromBannedState: false,
      isBankBanned: false,
      isBankDigital: false,
      ...RESTRICTED_BANKS[bank as keyof typeof RESTRICTED_BANKS],
    }),
  );
});

/**
 * Both fields may be absent; the details hold either a bank account or a UPI ID.
 */
interface VerificationRequest {
  documentDetails?: Record<string, string>;
  kycWorkflowType?: string;
}

/** Defects of test accounts, by the last four digits of the account number. */
const DEFECTS_BY_ENDING: Readonly<Record<string, DocumentDefect>> = {
  '0000': 'other',
  '9999': 'unreadable',
};

const REASONS: Partial<Record<DocumentDefect, string>> = {
  other: NAME_MISMATCH,
  unreadable: 'WRONG_ACCOUNT',
};

export function verifyBankAccount(context: Context<GatewayEnv>, body: VerificationRequest) {
  const account = context.get('account');
  const { accountNumber = '', ifsc = '' } = body.documentDetails ?? {};
  // Checked before `nextDefect`, so a malformed number doesn't use up the defect requested for the
  // next submission.
  if (!/^\d{6,18}$/.test(accountNumber)) {
    return refusal(context, NOT_FOUND);
  }
  // A requested defect wins over the ending of the number.
  const defect = nextDefect() ?? DEFECTS_BY_ENDING[accountNumber.slice(-4)];
  if (defect === 'taken') {
    return refusal(context, TAKEN);
  }
  // The number and IFSC that the player typed must follow the spread, or the sample's values would
  // replace them. The name still comes from `detailsFor`.
  const submission = {
    documentType: DocumentType.BANK,
    method: 'bank',
    details: {
      ...detailsFor(account, 'bank', defect),
      accountNumber,
      ifsc: ifsc.toUpperCase(),
    },
  } as const;
  const isParallel = body.kycWorkflowType === PARALLEL_FLOW;
  const document = submitDocument(account, submission, [decide(defect, isParallel)]);
  // Must run after the document is stored, so that its name is compared too. It changes the stored
  // object in place, so the reply below carries the resulting reason.
  compareNames(account);
  return context.json(reply({ userDocument: toGatewayDocument(document) }));
}

/**
 * Turns a defect into one immediate change. Defects without an entry in `REASONS`, such as
 * `minor`, don't cause a rejection here.
 */
function decide(defect: DocumentDefect | undefined, isParallel: boolean): StatusChange {
  const reason = defect && REASONS[defect];
  if (reason) {
    return { after: 0, status: DocumentStatus.REJECTED, reason };
  }
  // No later change follows, so time alone doesn't end this review. In the parallel flow the
  // account becomes `VALIDATED` instead.
  if (defect === 'review' && !isParallel) {
    return { after: 0, status: DocumentStatus.MANUAL_REVIEW, reason: 'UNDER_REVIEW' };
  }
  return { after: 0, status: isParallel ? DocumentStatus.VALIDATED : DocumentStatus.VERIFIED };
}

/**
 * Answers at once and stores no document, so a UPI ID never appears in `documentsOf`.
 */
export function verifyUpi(context: Context<GatewayEnv>, { documentDetails }: VerificationRequest) {
  const upiId = documentDetails?.upiId ?? '';
  const defect = nextDefect();
  if (defect === 'taken') {
    return refusal(context, TAKEN);
  }
  if (defect === 'other' || upiId.startsWith('other@')) {
    return refusal(context, OTHER_OWNER);
  }
  // An accepted ID has no reason, and JSON leaves the undefined field out.
  const { status: documentStatus, reason: statusChangeReason } = decide(defect, false);
  const documentType = DocumentType.UPI;
  return context.json(
    reply({ userDocument: { documentType, documentStatus, statusChangeReason } }),
  );
}
