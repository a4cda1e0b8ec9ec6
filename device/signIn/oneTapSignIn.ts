export interface OneTapResult {
  successful: boolean;
  /** Error text of the service. */
  error?: string;
  /** Fields that the server needs to check the sign-in. */
  [proof: string]: unknown;
}

/**
 * Sign-in through another app on the phone in which the player is already signed in. The service for
 * this is not available here, so `isUsable` is always false and players type their phone number.
 */
export const oneTapSignIn = {
  async initialize(_look: { btnColor?: string; btnTextColor?: string }): Promise<void> {},
  async isUsable(): Promise<boolean> {
    return false;
  },
  async authenticate(): Promise<OneTapResult> {
    return { successful: false, error: 'ERROR_TYPE_NULL' };
  },
  clear(): void {},
};
