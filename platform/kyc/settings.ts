import { configReader } from '@platform/config/settings';

const readConfig = configReader('rara_app_config', {
  ostraKycConfig: { parallelEnabledNew: true, modalEnabled: false, initOstraKycOnStart: true },
});

/** What the remote configuration says about the identity kit. */
export const kycSettings = () => readConfig().ostraKycConfig;

/** The first half of the names of the checks that exist in both flows. */
const flowType = { PARALLEL: 'PARALLEL_', SEQUENTIAL: 'SEQUENTIAL_' } as const;

export const getEnabledOstraFlow = () =>
  kycSettings().parallelEnabledNew ? flowType.PARALLEL : flowType.SEQUENTIAL;
