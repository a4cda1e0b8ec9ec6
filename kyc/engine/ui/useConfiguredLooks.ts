import { useUIConfig } from '../check';

/** How the current workflow wants the shared controls; nothing before there is one. */
export const useConfiguredLooks = () => useUIConfig().componentConfigs ?? {};
