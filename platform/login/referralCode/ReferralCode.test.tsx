/*
 * Renders the screen with the platform's real reducers and a fake navigation object, then ends the
 * session through the store and looks at the action that reaches the navigation.
 */
import { actionTypes, setUserData } from '@platform/core/actions/auth';
import type { ScreenProps } from '@platform/core/area';
import { KivoraPlatform } from '@platform/core/registry';
import { platformReducers } from '@platform/core/slices';
import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { combineReducers, createStore, type Reducer } from 'redux';
import ReferralCode from './ReferralCode';

jest.mock('@device/screen/useBack');
jest.mock('../SignInFrame', () => ({ SignInFrame: () => null }));

test('if the session ends on the screen for the referral code, the sign-in begins again', () => {
  const store = createStore(combineReducers(platformReducers) as unknown as Reducer);
  KivoraPlatform.setStoreInstance(store);
  // The user has to be in the store before the first render, because the screen resets the
  // navigation as soon as it finds an empty `userId`.
  store.dispatch(setUserData({ userId: 7 }));
  const navigation = { dispatch: jest.fn() };
  const props = { navigation, route: {} } as unknown as ScreenProps<'ReferralCode'>;
  render(
    <Provider store={store}>
      <ReferralCode {...props} />
    </Provider>,
  );
  // Without this check, a screen that always resets would pass as well.
  expect(navigation.dispatch).not.toHaveBeenCalled();
  act(() => void store.dispatch({ type: actionTypes.LOGOUT_USER_SUCCEEDED }));
  // With no call, `action` is undefined and the expectation below fails with a readable message.
  const [action] = navigation.dispatch.mock.lastCall ?? [];
  expect(action).toMatchObject({ type: 'RESET', payload: { routes: [{ name: 'Login' }] } });
});
