/** Messages with which the phone's package installer fails. */
export const INSTALLER_ERROR = {
  /** There is no package, or it is damaged. */
  UNREADABLE: '5001',
  /** The phone doesn't let this app install anything. */
  REFUSED: '5002',
} as const;
