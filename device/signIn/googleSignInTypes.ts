/** Sign-in with Google. The ID token proves to the server that the player owns the account. */
export interface GoogleSignIn {
  configure(options: { scopes: string[]; webClientId?: string }): void;
  /** Rejects if Google Play services are missing or outdated, and offers to install or update them. */
  hasPlayServices(options: { showPlayServicesUpdateDialog: boolean }): Promise<boolean>;
  /** Makes the next `signIn` ask for an account again, instead of using the last one. */
  signOut(): Promise<unknown>;
  /** Rejects if the player picks no account. */
  signIn(): Promise<{ idToken: string }>;
  revokeAccess(): Promise<unknown>;
}
