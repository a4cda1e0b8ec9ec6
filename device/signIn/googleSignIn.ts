import { showAlert } from '../dialogs/alert';
import { backendOrigin } from '../network/backendOrigin';
import { standIn } from '../phone/standIn';

interface Settings {
  scopes: readonly string[];
  webClientId?: string;
}

let settings: Settings | undefined;
let account: string | undefined;

/** Fails when the player picks none. */
function chooseAccount(): Promise<string> {
  return new Promise((choose, cancel) => {
    const accounts = standIn.googleAccounts.slice(0, 2);
    const giveUp = () => cancel(new Error('SIGN_IN_CANCELLED'));
    showAlert({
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

/**
 * Proof of a Google account. The service needs a project of its own with Google, so for now the
 * accounts are those of a setting, and the local backend signs the proof.
 */
export const googleSignIn = {
  configure(options: Settings): void {
    settings = options;
  },

  /** Without it the last account would be taken unasked. */
  async signOut(): Promise<void> {
    account = undefined;
  },

  /** Offers the phone's own update where that is what is missing. */
  async hasPlayServices(_options: { showPlayServicesUpdateDialog: boolean }): Promise<boolean> {
    return true;
  },

  async signIn(): Promise<{ idToken: string }> {
    account ??= await chooseAccount();
    const reply = await fetch(`${backendOrigin}/google/token`, {
      method: 'POST',
      body: JSON.stringify({ email: account, scopes: settings?.scopes }),
    });
    if (!reply.ok) {
      throw new Error(`The sign-in service answers ${reply.status}`);
    }
    return reply.json() as Promise<{ idToken: string }>;
  },

  async revokeAccess(): Promise<void> {
    account = undefined;
  },
};
