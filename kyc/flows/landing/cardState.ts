import { convertObjectToPairs, getErrorReasonByCode } from '@kyc/engine/details';
import { isStatusChangeReasonHappy } from '@kyc/engine/statusRules';
import type { UserDocument } from '@kyc/engine/types';
import type { LandingConfig, MethodConfig } from '@kyc/engine/uiConfig';
import { DocumentStatus, KYCStatus } from '@kyc/engine/vocabulary';

/** The document that the user has submitted for a card. */
export interface SentDocument {
  status: DocumentStatus;
  /** Verification method. Also the key of the document's texts in the UI configuration. */
  method: string;
  details: Readonly<Record<string, string>>;
  taskId?: string;
  /** Why the document wasn't accepted. Empty if there is no problem. */
  errorText: string;
}

export const NOTHING_SENT: SentDocument = {
  status: DocumentStatus.NOT_SUBMITTED,
  method: '',
  details: {},
  errorText: '',
};

/** Returns the texts of a verification method, or an empty object if it has none. */
export const methodTexts = (config: object, method: string): Partial<MethodConfig> =>
  (config as Readonly<Record<string, MethodConfig | undefined>>)[method] ?? {};

/** A document whose verification was revoked must be submitted again, like a rejected one. */
const isRefused = (status: DocumentStatus) =>
  status === DocumentStatus.REJECTED || status === DocumentStatus.REVOKED;

/**
 * Returns the state of the last document. Without documents the state stays as it was `before`.
 * `refusal` is the document's error from the latest submission of all documents together.
 */
export function documentStateOf(
  before: SentDocument,
  documents: readonly UserDocument[],
  refusal: string,
  config: Pick<LandingConfig, 'main_screen'>,
): SentDocument {
  return documents.reduce((previous, document): SentDocument => {
    const { documentStatus: status, statusChangeReason, method = '' } = document;
    const { statusChangeReasonMapping } = methodTexts(config, method);
    const isGood =
      !isRefused(status) && isStatusChangeReasonHappy(statusChangeReason, config.main_screen);
    return {
      status,
      method,
      details: convertObjectToPairs(document.documentDetails ?? []),
      taskId: document.taskId ?? previous.taskId,
      errorText: isGood
        ? refusal
        : (getErrorReasonByCode(statusChangeReason, statusChangeReasonMapping) ?? ''),
    };
  }, before);
}

/**
 * View of a card:
 * - "toSend": the user has not submitted the document yet.
 * - "checking": the document is being processed or reviewed, and can't be replaced.
 * - "again": the document was refused and must be submitted again, or it was read and can still be
 *   replaced.
 * - "verified": the document was accepted.
 */
export type CardView = 'toSend' | 'checking' | 'again' | 'verified';

export interface Situation {
  status: DocumentStatus;
  errorText: string;
  refusal: string;
  kycStatus: KYCStatus;
  /** Whether the name on any mandatory document differs from the others. */
  hasNameMismatch: boolean;
}

export function chooseView({ status, errorText, refusal, kycStatus, hasNameMismatch }: Situation): {
  view: CardView;
  hasError: boolean;
} {
  const isChecking = kycStatus === KYCStatus.IN_PROGRESS;
  const withoutError = (view: CardView) => ({ view, hasError: false });
  if (refusal || isRefused(status)) {
    return { view: 'again', hasError: true };
  }
  switch (status) {
    case DocumentStatus.NOT_SUBMITTED:
    case DocumentStatus.PARTIALLY_VERIFIED:
      return withoutError(isChecking ? 'checking' : 'toSend');
    case DocumentStatus.VERIFIED:
      return withoutError('verified');
    case DocumentStatus.VALIDATED:
      // The landing screen shows one message about different names, so the cards show no error.
      return isChecking
        ? withoutError('checking')
        : { view: 'again', hasError: errorText !== '' && !hasNameMismatch };
    // All other statuses mean that the document was submitted and isn't decided yet.
    default:
      return withoutError('checking');
  }
}
