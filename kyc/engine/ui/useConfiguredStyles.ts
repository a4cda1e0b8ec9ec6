import { useUIConfig } from '../kycState';

/**
 * Returns the current workflow's styles for buttons and text fields. Empty before the first
 * workflow.
 */
export const useConfiguredStyles = () => useUIConfig().componentConfigs ?? {};
