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
      throw new Error('There is no client id for Google');
    }
    const { data } = await GoogleSignin.signIn();
    if (!data?.idToken) {
      throw new Error('SIGN_IN_CANCELLED');
    }
    return { idToken: data.idToken };
  },

  revokeAccess: GoogleSignin.revokeAccess,
};
