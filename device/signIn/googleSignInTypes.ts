/** Sign-in with Google. The ID token proves to the server that the player owns the account. */
export interface GoogleSignIn {
  configure(options: { scopes: string[]; webClientId?: string }): void;
  /** Rejects if Google Play services are missing or outdated, and offers to install or update them. */
  hasPlayServices(options: { showPlayServicesUpdateDialog: boolean }): Promise<boolean>;
  /** Makes the next `signIn` ask for an account again, instead of using the last one. */
  signOut(): Promise<unknown>;
  /**
   * Returns undefined if the player picks no account, or if the app has no sign-in with Google, which
   * it says in a toast. Rejects if Google can't be reached.
   */
  signIn(): Promise<{ idToken: string } | undefined>;
  revokeAccess(): Promise<unknown>;
}
