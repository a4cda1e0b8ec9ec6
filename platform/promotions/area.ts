import type { Area } from '@platform/core/area';

export const promotions: Area = {
  dialogs: {
    BLOCKED_INFO: () => import('./BlockedInfoModal'),
    HELP: () => import('./help/Help'),
    LOCKED_MODAL: () => import('./LockedModal'),
    PARTNER_OFFER_MODAL: () => import('./PartnerOfferModal'),
    POPUP_KYC: () => import('./KycPopup'),
    POPUP_PAYMENT_PROOF: () => import('./PaymentProofPopup'),
    RESTART_MODAL: () => import('./RestartModal'),
  },
  widgets: { policyUpdates: () => import('./policies/PolicyUpdatePopupContainer') },
};
