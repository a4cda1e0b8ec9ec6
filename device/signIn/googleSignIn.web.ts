/*
 * Plays the account chooser with an alert and gets the ID token from the backend. `configure`
 * stores the scopes that `signIn` sends along, so it has to run first. The chosen account is kept
 * until `signOut` or `revokeAccess`, and later sign-ins skip the alert.
 */
import { openAlert } from '../dialogs/overlays';
import { backendOrigin } from '../network/backendOrigin';
import { fakeDevice } from '../phone/fakeDevice';
import type { GoogleSignIn } from './googleSignInTypes';

let scopes: string[] = [];
let account: string | undefined;

/** Returns undefined if the player cancels. */
function chooseAccount(): Promise<string | undefined> {
  return new Promise((resolve) => {
    const accounts = fakeDevice.googleAccounts.slice(0, 2);
    // Serves the button and the dismissal alike. Only the first `resolve` counts, so a dismissal
    // after a choice changes nothing.
    const cancel = () => resolve(undefined);
    openAlert({
      title: 'Choose an account',
      message: 'to continue to Rara Tarvine',
      buttons: [
        ...accounts.map((email) => ({ text: email, onPress: () => resolve(email) })),
        { text: 'Cancel', onPress: cancel },
      ],
      onDismiss: cancel,
    });
  });
}

/** Simulates the phone's account chooser. The local backend creates the ID token. */
export const googleSignIn: GoogleSignIn = {
  configure(options) {
    scopes = options.scopes;
  },
  hasPlayServices: async () => true,
  async signOut() {
    account = undefined;
  },

  async signIn() {
    // Asks only if no account is kept. A cancelled choice leaves it undefined, so the next
    // `signIn` asks again.
    account ??= await chooseAccount();
    if (!account) {
      return undefined;
    }
    const reply = await fetch(`${backendOrigin}/google/token`, {
      method: 'POST',
      body: JSON.stringify({ email: account, scopes }),
    });
    if (!reply.ok) {
      throw new Error(`The sign-in service replied with status ${reply.status}`);
    }
    return reply.json() as Promise<{ idToken: string }>;
  },

  async revokeAccess() {
    account = undefined;
  },
};
