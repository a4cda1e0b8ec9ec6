import { configReader } from '@platform/config/settings';

const readConfig = configReader('rara_app_config', {
  ostraKycConfig: { parallelEnabledNew: true, modalEnabled: false, initOstraKycOnStart: true },
});

/** Returns the settings for the KYC SDK from the remote configuration. */
export const kycSettings = () => readConfig().ostraKycConfig;

/** Beginnings of the event names that exist for both flows, such as "PARALLEL_KYC". */
const flowType = { PARALLEL: 'PARALLEL_', SEQUENTIAL: 'SEQUENTIAL_' } as const;

export const getEnabledOstraFlow = () =>
  kycSettings().parallelEnabledNew ? flowType.PARALLEL : flowType.SEQUENTIAL;
