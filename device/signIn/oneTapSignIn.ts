export interface OneTapResult {
  successful: boolean;
  /** Why it failed; the service's own text. */
  error?: string;
  /** The proof for the server. */
  [proof: string]: unknown;
}

/**
 * Sign-in by an app on the phone that knows its user. The service behind it can't be had here, so
 * it is never usable, and players type their number.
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
