import { GoogleSignin } from '@react-native-google-signin/google-signin';
import { showToast } from '../dialogs/toast';
import type { GoogleSignIn } from './googleSignInTypes';

let hasClientId = false;

export const googleSignIn: GoogleSignIn = {
  configure(options) {
    hasClientId = Boolean(options.webClientId);
    GoogleSignin.configure(options);
  },
  hasPlayServices: GoogleSignin.hasPlayServices,
  signOut: GoogleSignin.signOut,

  async signIn() {
    // Without a client ID Google would let the player choose an account, but return no ID token.
    if (!hasClientId) {
      showToast('This app has no sign-in with Google');
      return undefined;
    }
    const { data } = await GoogleSignin.signIn();
    if (!data) {
      return undefined;
    }
    if (!data.idToken) {
      throw new Error('Google returned no ID token');
    }
    return { idToken: data.idToken };
  },

  revokeAccess: GoogleSignin.revokeAccess,
};
