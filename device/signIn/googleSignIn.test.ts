import { GoogleSignin } from '@react-native-google-signin/google-signin';
import { showToast } from '../dialogs/toast';
import { googleSignIn } from './googleSignIn';

jest.mock('../dialogs/toast');
jest.mock('@react-native-google-signin/google-signin', () => ({
  GoogleSignin: { configure: jest.fn(), signIn: jest.fn() },
}));

const mockResult = (response: object) =>
  jest.mocked(GoogleSignin.signIn).mockResolvedValueOnce(response as never);

test('signIn returns the ID token of the account, and rejects if the player cancels', async () => {
  googleSignIn.configure({ scopes: ['email'], webClientId: 'web.example' });
  mockResult({ type: 'success', data: { idToken: 'proof' } });
  expect(await googleSignIn.signIn()).toEqual({ idToken: 'proof' });
  mockResult({ type: 'cancelled', data: null });
  await expect(googleSignIn.signIn()).rejects.toThrow('SIGN_IN_CANCELLED');
});

test('without a client ID, signIn shows a toast and rejects before Google asks for an account', async () => {
  jest.mocked(GoogleSignin.signIn).mockClear();
  googleSignIn.configure({ scopes: ['email'] });
  await expect(googleSignIn.signIn()).rejects.toThrow();
  expect(showToast).toHaveBeenCalled();
  expect(GoogleSignin.signIn).not.toHaveBeenCalled();
});
