import { convertObjectToPairs, getErrorReasonByCode } from '@kyc/engine/details';
import { isStatusChangeReasonHappy } from '@kyc/engine/statusRules';
import type { UserDocument } from '@kyc/engine/types';
import type { LandingConfig, MethodConfig } from '@kyc/engine/uiConfig';
import { DocumentStatus, KYCStatus } from '@kyc/engine/vocabulary';

/** What a card knows of the document that the user has sent for it. */
export interface SentDocument {
  status: DocumentStatus;
  /** Key of its block in the UI configuration. */
  method: string;
  details: Readonly<Record<string, string>>;
  taskId?: string;
  /** Why it isn't good enough. */
  errorText: string;
}

export const NOTHING_SENT: SentDocument = {
  status: DocumentStatus.NOT_SUBMITTED,
  method: '',
  details: {},
  errorText: '',
};

/** The texts for a document, by the method that verifies it. */
export const methodTexts = (config: object, method: string): Partial<MethodConfig> =>
  (config as Readonly<Record<string, MethodConfig | undefined>>)[method] ?? {};

/** What was taken back later has to be sent again, like what was never accepted. */
const isRefused = (status: DocumentStatus) =>
  status === DocumentStatus.REJECTED || status === DocumentStatus.REVOKED;

/**
 * Of several documents the last one counts. Without any, a card stays as it was `before`.
 * `refusal` is what the check of all documents together has found.
 */
export function documentStateOf(
  before: SentDocument,
  documents: readonly UserDocument[],
  refusal: string,
  config: Pick<LandingConfig, 'main_screen'>,
): SentDocument {
  return documents.reduce((held, document): SentDocument => {
    const { documentStatus: status, statusChangeReason, method = '' } = document;
    const { statusChangeReasonMapping } = methodTexts(config, method);
    const isGood =
      !isRefused(status) && isStatusChangeReasonHappy(statusChangeReason, config.main_screen);
    return {
      status,
      method,
      details: convertObjectToPairs(document.documentDetails ?? []),
      taskId: document.taskId ?? held.taskId,
      errorText: isGood
        ? refusal
        : (getErrorReasonByCode(statusChangeReason, statusChangeReasonMapping) ?? ''),
    };
  }, before);
}

/** To send; sent and being checked; sent, but to be sent again or open to changes; verified. */
export type CardView = 'toSend' | 'checking' | 'again' | 'verified';

export interface Situation {
  status: DocumentStatus;
  errorText: string;
  refusal: string;
  kycStatus: KYCStatus;
  /** On any document that must be there. */
  hasOtherName: boolean;
}

export function chooseView({ status, errorText, refusal, kycStatus, hasOtherName }: Situation): {
  view: CardView;
  hasError: boolean;
} {
  const isChecking = kycStatus === KYCStatus.IN_PROGRESS;
  const plain = (view: CardView) => ({ view, hasError: false });
  if (refusal || isRefused(status)) {
    return { view: 'again', hasError: true };
  }
  switch (status) {
    case DocumentStatus.NOT_SUBMITTED:
    case DocumentStatus.PARTIALLY_VERIFIED:
      return plain(isChecking ? 'checking' : 'toSend');
    case DocumentStatus.VERIFIED:
      return plain('verified');
    case DocumentStatus.VALIDATED:
      // One line above the cards tells of names that differ.
      return isChecking
        ? plain('checking')
        : { view: 'again', hasError: errorText !== '' && !hasOtherName };
    // Whatever else it is called, the document has been sent and nobody has decided on it yet.
    default:
      return plain('checking');
  }
}
