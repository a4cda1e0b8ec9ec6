import { useUIConfig } from '../check';

/**
 * Returns the current workflow's styles for buttons and text fields. Empty before the first
 * workflow.
 */
export const useConfiguredLooks = () => useUIConfig().componentConfigs ?? {};
