/**
 * Holds the texts for losing the connection and getting it back.
 */
export const noInternet = {
  title: 'No Internet Connection',
  retry: 'Retry',
  connectionBack: 'Internet connection is back',
} as const;
