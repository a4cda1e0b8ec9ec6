/**
 * Holds general texts for skipping and for retrying after a failed load.
 */
export const common = {
  skip: 'Skip',
  fetchDetailsFailed: 'Failed to fetch details.',
  clickRetry: 'Click retry to refresh',
  retry: 'Retry',
} as const;
