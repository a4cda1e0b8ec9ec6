/** Messages of the errors with which `installApk` rejects. */
export const INSTALLER_ERROR = {
  /** The package is missing or damaged. */
  UNREADABLE: '5001',
  /** The phone doesn't allow this app to install packages. */
  REFUSED: '5002',
} as const;
