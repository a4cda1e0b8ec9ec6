import { GoogleSignin } from '@react-native-google-signin/google-signin';
import { showToast } from '../dialogs/toast';
import { googleSignIn } from './googleSignIn';

jest.mock('../dialogs/toast');
jest.mock('@react-native-google-signin/google-signin', () => ({
  GoogleSignin: { configure: jest.fn(), signIn: jest.fn() },
}));

const answer = (response: object) =>
  jest.mocked(GoogleSignin.signIn).mockResolvedValueOnce(response as never);

test('an account is proved by its token, and giving up is a failure', async () => {
  googleSignIn.configure({ scopes: ['email'], webClientId: 'web.example' });
  answer({ type: 'success', data: { idToken: 'proof' } });
  expect(await googleSignIn.signIn()).toEqual({ idToken: 'proof' });
  answer({ type: 'cancelled', data: null });
  await expect(googleSignIn.signIn()).rejects.toThrow('SIGN_IN_CANCELLED');
});

test('a build without a client id says so, and lets nobody choose in vain', async () => {
  jest.mocked(GoogleSignin.signIn).mockClear();
  googleSignIn.configure({ scopes: ['email'] });
  await expect(googleSignIn.signIn()).rejects.toThrow();
  expect(showToast).toHaveBeenCalled();
  expect(GoogleSignin.signIn).not.toHaveBeenCalled();
});
