import type { Invocation } from '@kyc/engine/findWorkflow';
import type { Area } from '@platform/core/area';

declare module '@platform/core/actions/dialog' {
  interface Dialogs {
    OSTRA_KYC_MODAL: Invocation;
  }
}

export const kyc: Area = {
  dialogs: { OSTRA_KYC_MODAL: () => import('./KycModal') },
  screens: { compliance_sdk: () => import('@kyc/flows/OstraComplianceSDKApp') },
  widgets: { kycStart: () => import('./KycStart') },
};
