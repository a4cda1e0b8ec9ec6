/*
 * Checks how `googleSignIn` turns the results of the Google module into its own, with the module
 * and the toast mocked. Each test calls `configure` first, because the client ID given there
 * decides whether `signIn` reaches the module at all.
 */
import { GoogleSignin } from '@react-native-google-signin/google-signin';
import { showToast } from '../dialogs/toast';
import { googleSignIn } from './googleSignIn';

jest.mock('../dialogs/toast');
jest.mock('@react-native-google-signin/google-signin', () => ({
  GoogleSignin: { configure: jest.fn(), signIn: jest.fn() },
}));

/**
 * Holds for one `signIn` only, so each sign-in needs its own result first.
 */
const mockResult = (response: object) =>
  jest.mocked(GoogleSignin.signIn).mockResolvedValueOnce(response as never);

test('signIn returns the ID token of the account, or undefined if the player cancels', async () => {
  googleSignIn.configure({ scopes: ['email'], webClientId: 'web.example' });
  mockResult({ type: 'success', data: { idToken: 'proof' } });
  expect(await googleSignIn.signIn()).toEqual({ idToken: 'proof' });
  mockResult({ type: 'cancelled', data: null });
  expect(await googleSignIn.signIn()).toBeUndefined();
});

test('without a client ID, signIn shows a toast instead of the accounts', async () => {
  // The mock still counts the sign-ins of the test above, which would fail the last check.
  jest.mocked(GoogleSignin.signIn).mockClear();
  googleSignIn.configure({ scopes: ['email'] });
  expect(await googleSignIn.signIn()).toBeUndefined();
  expect(showToast).toHaveBeenCalled();
  expect(GoogleSignin.signIn).not.toHaveBeenCalled();
});
