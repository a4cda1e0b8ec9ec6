/** Proof of a Google account. */
export interface GoogleSignIn {
  configure(options: { scopes: string[]; webClientId?: string }): void;
  /** Fails without them, and offers to install or update them where that helps. */
  hasPlayServices(options: { showPlayServicesUpdateDialog: boolean }): Promise<boolean>;
  /** Without it the last account would be taken unasked. */
  signOut(): Promise<unknown>;
  /** Fails when the player picks no account. */
  signIn(): Promise<{ idToken: string }>;
  revokeAccess(): Promise<unknown>;
}
