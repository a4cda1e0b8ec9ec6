/*
 * Checks a full rename: a refused name, its correction, the request and the reply. The store is
 * mocked, so no request leaves the test, and the test itself calls the callback of the dispatched
 * action to play the server.
 */
import type { updateProfileDataAction } from '@platform/core/actions/profile';
import type { ScreenProps } from '@platform/core/area';
import { dispatchAction } from '@platform/core/store';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import UpdateProfile from './UpdateProfile';

jest.mock('@platform/core/utils/messages');
jest.mock('@platform/core/store', () => ({
  dispatchAction: jest.fn(),
  // The new name must differ from this one, or the button stays disabled.
  getPlatformState: () => ({ profileStore: { displayName: 'Asha' } }),
}));

// The last column is the expected number of `goBack` calls.
test.each([
  ['closes the screen', true, 1],
  ['does not close a screen opened in the meantime', false, 0],
])('saving a new name %s', (_, isFocused, steps) => {
  const navigation = { isFocused: () => isFocused, goBack: jest.fn() };
  const props = { navigation, route: {} } as unknown as ScreenProps<'UpdateProfile'>;
  render(<UpdateProfile {...props} />);
  fireEvent.changeText(screen.getByLabelText('Name'), 'A!');
  fireEvent.press(screen.getByTestId('Update Profile'));
  // Right after a refused name, a press must work.
  fireEvent.changeText(screen.getByLabelText('Name'), 'Asha.Rao');
  fireEvent.press(screen.getByTestId('Update Profile'));
  // The refused name must not have used up the press guard, or there would be no action here.
  const [sent] = jest.mocked(dispatchAction).mock.lastCall ?? [];
  const { callback } = sent as ReturnType<typeof updateProfileDataAction>;
  screen.getByLabelText('Loading');
  act(() => callback?.({ success: true, status: 200, body: { status: { success: true } } }));
  expect(screen.queryByLabelText('Loading')).toBeNull();
  expect(navigation.goBack).toHaveBeenCalledTimes(steps);
});
