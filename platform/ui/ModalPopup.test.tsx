/*
 * Drives `ModalPopup` through one chain of dialog states on a real Redux store that holds just the
 * dialog reducer. Each step starts from the state the step before it left, so the order of the
 * steps matters. The store reaches the component through `Provider` and is also set on
 * `KivoraPlatform`.
 */
import { closeDialog, type DialogState, updateDialogState } from '@platform/core/actions/dialog';
import { PlatformModalType } from '@platform/core/constants';
import { KivoraPlatform } from '@platform/core/registry';
import { dialogReducer } from '@platform/core/slices/dialog';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text, View } from 'react-native';
import { Provider } from 'react-redux';
import { combineReducers, legacy_createStore } from 'redux';
import { platformDialogs } from './dialogs';
import { ModalPopup } from './ModalPopup';

const store = legacy_createStore(combineReducers({ dialog: dialogReducer }));
KivoraPlatform.setStoreInstance(store);

const open = (state: DialogState) => act(() => void store.dispatch(updateDialogState(state)));

test('shows the last dialog opened, and an empty layer is no layer', () => {
  platformDialogs.add<{ message: string }>(PlatformModalType.HELP, ({ data, onClose }) => (
    <Text onPress={onClose}>{data.message}</Text>
  ));
  platformDialogs.add(PlatformModalType.LOCKED_MODAL, () => <Text>locked</Text>);
  render(
    <Provider store={store}>
      <ModalPopup />
    </Provider>,
  );
  expect(screen.toJSON()).toBeNull();

  open({ type: PlatformModalType.LOCKED_MODAL });
  // Opened without closing the locked dialog first, so the missing "locked" text below proves that
  // the new dialog replaces the old one and is not stacked on it.
  open({ type: PlatformModalType.HELP, data: { message: 'help', isStrip: true } });
  expect(screen.queryByText('locked')).toBeNull();
  // `UNSAFE_getByType` throws unless exactly one `View` matches, so this also fails if a second
  // layer is left over.
  expect(screen.UNSAFE_getByType(View).props.style).toBeFalsy();

  fireEvent.press(screen.getByText('help'));
  expect(screen.toJSON()).toBeNull();

  // The test adds no component for this type. The state then names a dialog, yet not even an empty
  // layer may be rendered.
  open({ type: PlatformModalType.ASSET_DOWNLOAD });
  expect(screen.toJSON()).toBeNull();
  act(() => void store.dispatch(closeDialog()));
});
