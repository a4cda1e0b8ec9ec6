/*
 * Turns the reason for an identity check into the route names that analytics receives and the
 * texts that the dialog shows. The tracking functions send to the engagement service, and
 * trackKycInBothServices sends to product analytics as well. The functions share constants but no
 * changing state, so they can be called in any order.
 */
import { EventCategory, sendCTEvent } from '@platform/services/analytics/events';
import { trackAnalyticsEvent } from '@platform/services/analytics/tracking';

/** Reasons for an identity check: actions and deposit limits. */
export const KycPopupType = {
  ADD_CASH_BLOCKED: 'addCashBlocked',
  JOIN_CONTEST_BLOCKED: 'joinContestBlocked',
  WITHDRAW_BLOCKED: 'withdrawBlocked',
  PAID_GAMES_BLOCKED: 'paidGamesBlocked',
  MAX_LIMIT: 'max',
  PER_TRANSACTION_LIMIT: 'perTxnLimit',
  KYC_REQUIRED: 'kyc_mandatory',
} as const;
/**
 * Has the same name as the object above, which TypeScript allows for a type and a value. The type
 * is the union of the values, such as 'max', and not of the keys, such as MAX_LIMIT.
 */
export type KycPopupType = (typeof KycPopupType)[keyof typeof KycPopupType];

const PopupEvents = {
  MPF_VERIFY_KYC_VIEW_CLICK: 'MPF_VERIFY_KYC_VIEW_CLICK',
  MPF_VERIFY_KYC_VIEW: 'MPF_VERIFY_KYC_VIEW',
} as const;

/** Events for the engagement service. */
const PopupEventsCT = {
  VERIFY_KYC_DISMISS: 'CT_VERIFY_KYC_DISMISS',
  VERIFY_KYC_BUTTON: 'CT_VERIFY_KYC_BUTTON',
  VERIFY_KYC_VIEW: 'CT_VERIFY_KYC_VIEW',
  PAYMENT_PROOF_BUTTON_CLICK: 'CT_PAYMENT_PROOF_BUTTON_CLICK',
  PAYMENT_PROOF_VIEW: 'CT_PAYMENT_PROOF_VIEW',
  ALLOW_CALENDAR_ACCESS: 'CT_ALLOW_ACCESS',
} as const;

/**
 * Sent with dismissals and payment proof events, whatever the reason is.
 */
const CRITERIA = 'ADD_CASH_MULTIPLIER';

/**
 * The keys are the values of KycPopupType, so MAX_LIMIT is found under `max`. Reasons without an
 * entry, such as 'kyc_mandatory', are reported as 'DEFAULT_ROUTE'. The compiler doesn't notice a
 * missing reason, because the keys are plain strings.
 */
const KYC_ROUTES: Readonly<Record<string, string>> = {
  max: 'ADD_CASH_40K',
  perTxnLimit: 'ADD_CASH_10K',
  addCashBlocked: 'ADD_CASH_BLOCKED',
  joinContestBlocked: 'JOIN_CONTEST_BLOCKED',
  withdrawBlocked: 'WITHDRAW_BLOCKED',
};
/**
 * Any other kind is reported as 'ADD_CASH_BLOCKED'.
 */
const PROOF_ROUTES: Readonly<Record<string, string>> = {
  joinContestBlocked: 'JOIN_CONTEST_BLOCKED',
  withdrawBlocked: 'WITHDRAW_BLOCKED',
};

export function trackKycDismissal(kind: KycPopupType): void {
  const popupRoute = KYC_ROUTES[kind] ?? 'DEFAULT_ROUTE';
  sendCTEvent(PopupEventsCT.VERIFY_KYC_DISMISS, { popupRoute, criteria: CRITERIA });
}

export function trackKycInBothServices(step: 'VIEW' | 'BUTTON', details: object): void {
  // The key is built from the step: 'BUTTON' gives VERIFY_KYC_BUTTON. A new step therefore needs a
  // key of this form in PopupEventsCT. Each service gets its own shallow copy of the details.
  sendCTEvent(PopupEventsCT[`VERIFY_KYC_${step}`], { ...details });
  // Product analytics has no BUTTON in its names, so this one can't be built from the step.
  const name = step === 'VIEW' ? 'MPF_VERIFY_KYC_VIEW' : 'MPF_VERIFY_KYC_VIEW_CLICK';
  trackAnalyticsEvent(EventCategory.KYC, PopupEvents[name], { ...details });
}

export function trackPaymentProof(
  step: 'VIEW' | 'BUTTON_CLICK',
  kind: string,
  userId?: string,
): void {
  const route = PROOF_ROUTES[kind] ?? 'ADD_CASH_BLOCKED';
  sendCTEvent(PopupEventsCT[`PAYMENT_PROOF_${step}`], { userId, route, criteria: CRITERIA });
}

interface KycTexts {
  title?: string;
  button?: string;
  addCashTitle?: string;
  addCashButton?: string;
  withdrawTitle?: string;
  withdrawButton?: string;
  gameTitle?: string;
  gameButton?: string;
  info?: { kycRequiredMsg?: string; withdrawBlocked?: string; paidGamesBlocked?: string };
}

/** Returns the texts of the dialog for this reason. Most of them come from the server. */
export function kycPopupTexts(
  kind: KycPopupType,
  texts: KycTexts,
  fill: (text?: string) => string,
): { title?: string; subtitle?: string; button?: string } {
  // Without `info`, the cases below still work: the subtitle is then undefined or what `fill`
  // makes of undefined.
  const { info = {} } = texts;
  switch (kind) {
    // The subtitle is used as it comes, while the other cases with a subtitle pass theirs through
    // `fill`.
    case KycPopupType.ADD_CASH_BLOCKED:
      return {
        title: texts.addCashTitle,
        subtitle: info.kycRequiredMsg,
        button: texts.addCashButton,
      };
    case KycPopupType.WITHDRAW_BLOCKED:
      return {
        title: texts.withdrawTitle,
        subtitle: fill(info.withdrawBlocked),
        button: texts.withdrawButton,
      };
    case KycPopupType.PAID_GAMES_BLOCKED:
      return {
        title: texts.gameTitle,
        subtitle: fill(info.paidGamesBlocked),
        button: texts.gameButton,
      };
    // The title and the button are fixed here. The subtitle is the one for blocked paid games.
    case KycPopupType.KYC_REQUIRED:
      return {
        title: 'To continue playing cash games, KYC verification is required.',
        subtitle: fill(info.paidGamesBlocked),
        button: 'Complete KYC',
      };
    // Covers 'joinContestBlocked', 'max' and 'perTxnLimit', which get the general title and button
    // and no subtitle. A new reason would also end up here without a compiler error.
    default:
      return { title: texts.title, button: texts.button };
  }
}
