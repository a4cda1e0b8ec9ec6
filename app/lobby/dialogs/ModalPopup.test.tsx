/*
 * Tests that `ModalPopup` shows the dialog named in the store, and how it answers the hardware
 * back button. The mocked `onHardwareBack` collects the handlers in a list, and `pressBack` plays
 * the part of the system. Two tiny dialogs are registered under existing kinds, so that no real
 * dialog has to be drawn.
 */
import { MODAL_TYPE } from '@app/config/constants';
import { updateDialogAction } from '@app/store/dialogs';
import { rootStore } from '@app/store/rootStore';
import { onHardwareBack } from '@device/hardwareBack';
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { lobbyDialogs } from './lobbyDialogs';
import { ModalPopup } from './ModalPopup';

jest.mock('@device/hardwareBack', () => ({ onHardwareBack: jest.fn() }));

const handlers: (() => boolean)[] = [];
/**
 * Like the platform, asks the newest handler first and stops at the first that returns true; false
 * means that nobody handled the press. The copy keeps `reverse` from reordering the shared list.
 */
const pressBack = () => [...handlers].reverse().some((handler) => handler());

beforeEach(() => {
  handlers.length = 0;
  jest.mocked(onHardwareBack).mockImplementation((handler) => {
    handlers.push(handler);
    return { remove: () => handlers.splice(handlers.indexOf(handler), 1) };
  });
  // The store outlives each test, so a dialog left open by the previous one is closed before
  // rendering.
  act(() => updateDialogAction(MODAL_TYPE.NONE));
  render(
    <Provider store={rootStore}>
      <ModalPopup />
    </Provider>,
  );
});

lobbyDialogs.add<{ name: string }>(MODAL_TYPE.LOW_BALANCE, ({ info }) => <Text>{info.name}</Text>);
lobbyDialogs.add(MODAL_TYPE.VIDEO_MODAL, () => <Text>video</Text>);

test('the last dialog opened is shown, and back closes it', () => {
  expect(pressBack()).toBe(false);
  act(() => updateDialogAction(MODAL_TYPE.LOW_BALANCE, { name: 'short by ₹5' }));
  screen.getByText('short by ₹5');
  act(() => expect(pressBack()).toBe(true));
  expect(screen.queryByText('short by ₹5')).toBeNull();
  expect(pressBack()).toBe(false);
});

test('a video stays, and no screen behind it hears of the press', () => {
  act(() => updateDialogAction(MODAL_TYPE.VIDEO_MODAL));
  // The result is true although the video stays, and that is what keeps the press from handlers
  // registered earlier.
  act(() => expect(pressBack()).toBe(true));
  screen.getByText('video');
});
