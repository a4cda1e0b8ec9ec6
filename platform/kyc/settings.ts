import { getConfig } from '@platform/config/remoteConfig';

interface KycConfig {
  ostraKycConfig?: {
    parallelEnabledNew?: boolean;
    modalEnabled?: boolean;
    initOstraKycOnStart?: boolean;
  };
}

/** What the remote configuration says about the identity kit. */
export const kycSettings = () => getConfig<KycConfig>('rara_app_config').ostraKycConfig ?? {};

/** The first half of the names of the checks that exist in both flows. */
export const flowType = { PARALLEL: 'PARALLEL_', SEQUENTIAL: 'SEQUENTIAL_' } as const;

export const getEnabledOstraFlow = () =>
  kycSettings().parallelEnabledNew ? flowType.PARALLEL : flowType.SEQUENTIAL;
