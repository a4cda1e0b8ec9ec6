/**
 * Tells a file that doesn't exist from one that couldn't be fetched.
 */
export const myTransactions = {
  fileNotFound: 'File not found',
  fileDownloadError: 'Could not fetch file.',
} as const;
