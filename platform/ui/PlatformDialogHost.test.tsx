/*
 * Checks `PlatformDialogHost` against a real store and two dialogs registered through an area.
 * Actions change the dialog state, the host looks up the part for its type, loads it and renders
 * it. The steps share one store and one mounted host, so each depends on the state left by the one
 * before.
 */
import { closeDialog, type DialogState, updateDialogState } from '@platform/core/actions/dialog';
import { type DialogProps, registerAreas } from '@platform/core/area';
import { KivoraPlatform } from '@platform/core/registry';
import { dialogReducer } from '@platform/core/slices/dialog';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text, View } from 'react-native';
import { Provider } from 'react-redux';
import { combineReducers, legacy_createStore } from 'redux';
import { PlatformDialogHost } from './PlatformDialogHost';

const store = legacy_createStore(combineReducers({ dialog: dialogReducer }));
// The host closes dialogs with `dispatchAction`, not through the `Provider`, so the platform needs
// the same store.
KivoraPlatform.setStoreInstance(store);

const open = (state: DialogState) => act(() => void store.dispatch(updateDialogState(state)));

const Denied = ({ data, onClose }: DialogProps<'ACCESS_DENIED'>) => (
  <Text onPress={onClose}>{data.type}</Text>
);
const Locked = () => <Text>locked</Text>;

test('the dialog host shows only the dialog that was opened last, and renders nothing without one', async () => {
  registerAreas({
    dialogs: {
      // The parts load asynchronously, as with a dynamic import. That is why the test waits with
      // `findByText` after it opens each of them.
      ACCESS_DENIED: async () => ({ default: Denied }),
      LOCKED_MODAL: async () => ({ default: Locked }),
    },
  });
  render(
    <Provider store={store}>
      <PlatformDialogHost />
    </Provider>,
  );
  expect(screen.toJSON()).toBeNull();

  open({ type: 'LOCKED_MODAL' });
  await screen.findByText('locked');
  // `type` is the text that `Denied` shows, and `isStrip` makes the host leave out its full-screen
  // layer style.
  const strip = { type: 'help', isStrip: true };
  open({ type: 'ACCESS_DENIED', data: strip });
  await screen.findByText('help');
  expect(screen.queryByText('locked')).toBeNull();
  expect(screen.UNSAFE_getByType(View).props.style).toBeFalsy();

  fireEvent.press(screen.getByText('help'));
  expect(screen.toJSON()).toBeNull();

  // No part is registered here for this type, so the host returns null and not the loading
  // placeholder.
  open({ type: 'BLOCKED_INFO', data: {} });
  expect(screen.toJSON()).toBeNull();
  act(() => void store.dispatch(closeDialog()));
});
