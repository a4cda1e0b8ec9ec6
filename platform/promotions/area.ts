/*
 * Maps the names of this area's dialogs and screens to functions that import their modules on
 * demand, and declares the route parameters of its screens.
 */
import type { Area } from '@platform/core/area';

declare module '@platform/core/routes' {
  interface RouteParams {
    InAppInfoScreen: {
      browserUrl: string;
      buttonText?: string;
      buttonDeeplink?: string;
      headerText?: string;
    };
    /** `source` is the key of the stories in the remote configuration. */
    StoryScreen: { source?: string } | undefined;
  }
}

export const promotions: Area = {
  dialogs: {
    BLOCKED_INFO: () => import('./BlockedInfoModal'),
    HELP: () => import('./help/Help'),
    // The key is also the name under which the module declares its data in `Dialogs`, so both must
    // be renamed together.
    LOCKED_MODAL: () => import('./LockedModal'),
    PARTNER_OFFER_MODAL: () => import('./PartnerOfferModal'),
    POPUP_KYC: () => import('./KycPopup'),
    POPUP_PAYMENT_PROOF: () => import('./PaymentProofPopup'),
    RESTART_MODAL: () => import('./RestartModal'),
  },
  screens: {
    InAppInfoScreen: () => import('./banners/InAppInfoScreen'),
    StoryScreen: () => import('./stories/StoryViewScreen'),
  },
};
