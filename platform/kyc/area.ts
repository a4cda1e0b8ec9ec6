import type { Invocation } from '@kyc/engine/findWorkflow';
import { closeDialog } from '@platform/core/actions/dialog';
import type { Area } from '@platform/core/area';
import { PlatformModalType } from '@platform/core/constants';
import { dispatchAction, getPlatformState } from '@platform/core/store';
import { cancelKycSearch, openKyc, returnToKyc } from './kycCheck';

declare module '@platform/core/actions/dialog' {
  interface Dialogs {
    /** `onFailure` is called if the check could not start. */
    OSTRA_KYC_MODAL: Invocation & { onFailure: () => void };
  }
}

export const kyc: Area = {
  dialogs: { OSTRA_KYC_MODAL: () => import('./KycModal') },
  screens: { compliance_sdk: () => import('@kyc/flows/OstraComplianceSDKApp') },
  links: {
    kyc() {
      if (!returnToKyc()) {
        void openKyc();
      }
      return true;
    },
  },
  widgets: { kycStart: () => import('./KycStart') },
  clearPlayerData() {
    cancelKycSearch();
    // The dialog may contain a document number that the player has typed.
    if (getPlatformState().dialog.type === PlatformModalType.OSTRA_KYC_MODAL) {
      dispatchAction(closeDialog());
    }
  },
};
