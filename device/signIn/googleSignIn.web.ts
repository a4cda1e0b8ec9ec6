import { openAlert } from '../dialogs/overlays';
import { backendOrigin } from '../network/backendOrigin';
import { fakeDevice } from '../phone/fakeDevice';
import type { GoogleSignIn } from './googleSignInTypes';

let scopes: string[] = [];
let account: string | undefined;

/** Fails when the player picks none. */
function chooseAccount(): Promise<string> {
  return new Promise((choose, cancel) => {
    const accounts = fakeDevice.googleAccounts.slice(0, 2);
    const giveUp = () => cancel(new Error('SIGN_IN_CANCELLED'));
    openAlert({
      title: 'Choose an account',
      message: 'to continue to Rara Tarvine',
      buttons: [
        ...accounts.map((address) => ({ text: address, onPress: () => choose(address) })),
        { text: 'Cancel', onPress: giveUp },
      ],
      onDismiss: giveUp,
    });
  });
}

/** Plays the phone's own chooser; the local backend signs the proof. */
export const googleSignIn: GoogleSignIn = {
  configure(options) {
    scopes = options.scopes;
  },
  hasPlayServices: async () => true,
  async signOut() {
    account = undefined;
  },

  async signIn() {
    account ??= await chooseAccount();
    const reply = await fetch(`${backendOrigin}/google/token`, {
      method: 'POST',
      body: JSON.stringify({ email: account, scopes }),
    });
    if (!reply.ok) {
      throw new Error(`The sign-in service answers ${reply.status}`);
    }
    return reply.json() as Promise<{ idToken: string }>;
  },

  async revokeAccess() {
    account = undefined;
  },
};
