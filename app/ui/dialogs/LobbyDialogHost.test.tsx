/*
 * Tests the host of the lobby dialogs with the app's store and a simulated back button. Dialogs
 * are opened through `updateDialogAction`, and their components come from an area registered here.
 * The result of a press tells whether a handler consumed it, or whether it would go on to the
 * screen behind.
 */
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { type LobbyDialogProps, updateDialogAction } from '@app/store/dialogs';
import { rootStore } from '@app/store/rootStore';
import { onHardwareBack } from '@device/screen/hardwareBack';
import { registerAreas } from '@platform/core/area';
import { isDialogOpen } from '@platform/core/dialogQueue';
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { LobbyDialogHost } from './LobbyDialogHost';

jest.mock('@device/screen/hardwareBack', () => ({ onHardwareBack: jest.fn() }));

const handlers: (() => boolean)[] = [];
/**
 * Asks the newest handler first and stops at the first that returns true, as React Native does. It
 * works on a copy, because `reverse` changes its array and a handler may be removed during the
 * press.
 */
const pressBack = () => [...handlers].reverse().some((handler) => handler());

beforeEach(() => {
  handlers.length = 0;
  jest.mocked(onHardwareBack).mockImplementation((handler) => {
    handlers.push(handler);
    return { remove: () => handlers.splice(handlers.indexOf(handler), 1) };
  });
  // The tests share one store, so a dialog that the previous test left open, such as the video,
  // must be closed first.
  act(() => updateDialogAction(MODAL_TYPE.NONE));
  render(
    <Provider store={rootStore}>
      <LobbyDialogHost />
    </Provider>,
  );
});

const LowBalance = ({ info }: LobbyDialogProps<'LOW_BALANCE'>) => (
  <Text>{`short by ₹${info.entryValue}`}</Text>
);
const Video = () => <Text>video</Text>;
const Ended = () => <Text>league has ended</Text>;

// LOW_BALANCE has no entry in `lobbyDialogsOnBack`, so it shows the default: the back button
// closes it and goes no further.
registerAreas({
  lobbyDialogs: {
    // The components load asynchronously, so the tests wait for them with `findByText`.
    LOW_BALANCE: async () => ({ default: LowBalance }),
    VIDEO_MODAL: async () => ({ default: Video }),
    LEADERBOARD_ENDED: async () => ({ default: Ended }),
  },
  lobbyDialogsOnBack: { VIDEO_MODAL: 'ignored', LEADERBOARD_ENDED: 'leavesSearch' },
});

test('the open dialog is shown until the back button closes it', async () => {
  expect(pressBack()).toBe(false);
  act(() => updateDialogAction(MODAL_TYPE.LOW_BALANCE, { entryValue: 5 }));
  await screen.findByText('short by ₹5');
  act(() => expect(pressBack()).toBe(true));
  expect(screen.queryByText('short by ₹5')).toBeNull();
  expect(pressBack()).toBe(false);
});

test('a dialog without a component blocks neither the back button nor other dialogs', () => {
  // Keeps the expected error out of the test output and records it for the check below.
  const logError = jest.spyOn(console, 'error').mockImplementation();
  act(() => updateDialogAction(MODAL_TYPE.VIDEO_MODAL));
  expect(isDialogOpen()).toBe(true);
  // This kind has no component in the area above. It replaces the open video, so the queue must be
  // released as well.
  act(() => updateDialogAction(MODAL_TYPE.SORT_CASH_GAMES, { currentSort: 0, sortState() {} }));
  expect([pressBack(), isDialogOpen()]).toEqual([false, false]);
  expect(logError).toHaveBeenCalledWith(expect.stringContaining('SORT_CASH_GAMES'));
  logError.mockRestore();
});

test('the back button neither closes a video nor reaches the screen behind it', async () => {
  act(() => updateDialogAction(MODAL_TYPE.VIDEO_MODAL));
  await screen.findByText('video');
  // The press is consumed, although the dialog stays open.
  act(() => expect(pressBack()).toBe(true));
  screen.getByText('video');
});

test('the back button closes a dialog about an ended search, and also reaches the search screen', async () => {
  act(() => updateDialogAction(MODAL_TYPE.LEADERBOARD_ENDED, {}));
  await screen.findByText('league has ended');
  // False although the dialog closes: the press has to go on, so that the search screen can react
  // to it too.
  act(() => expect(pressBack()).toBe(false));
  expect(screen.queryByText('league has ended')).toBeNull();
});
