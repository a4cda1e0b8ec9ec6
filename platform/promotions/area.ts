import type { Area } from '@platform/core/area';

declare module '@platform/core/actions/dialog' {
  interface Dialogs {
    BLOCKED_INFO: object;
    POPUP_KYC: object;
    POPUP_PAYMENT_PROOF: { paymentProofModalType: string; onClose: () => void };
  }
}

export const promotions: Area = {
  dialogs: { LOCKED_MODAL: () => import('./LockedModal') },
};
