/*
 * Drives the dialog queue with fake timers and reads the outcome from hook results and mock calls.
 * The mocked route and a screen event together simulate entering or leaving a game. The queue
 * belongs to its module, so entries and a pending pause carry over between cases.
 */
import { useOpenWindow } from '@device/dialogs/openWindowCount';
import { act, renderHook } from '@testing-library/react-native';
import { queueDialog, queueDialogAfterGame, useOpenDialog, useQueuedDialog } from './dialogQueue';
import { EM_UI_EVENTS, uiEventEmitter } from './eventBus';
import { playerLifetime } from './lifetime';
import { currentRoute } from './navigation';
import { setPlayRoutes } from './runningGame';

jest.mock('./navigation');

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test.each([
  ['a dialog', useOpenDialog],
  ['a system window', useOpenWindow],
])('queued dialogs open one at a time, and never above %s', (_, useOpen) => {
  const opened = renderHook(({ isOpen }: { isOpen: boolean }) => useOpen(isOpen), {
    initialProps: { isOpen: true },
  });
  const banner = renderHook(({ isWanted }: { isWanted: boolean }) => useQueuedDialog(isWanted), {
    initialProps: { isWanted: true },
  });
  const introduction = jest.fn();
  // The banner joined the queue first, so it has to open before this one.
  queueDialog(introduction);
  pass(5000);
  expect(banner.result.current).toBe(false);

  opened.rerender({ isOpen: false });
  // The player's action opens another dialog during the pause.
  pass(100);
  opened.rerender({ isOpen: true });
  // The pause runs out 500 ms after the close, but finds a dialog open and opens nothing.
  pass(5000);
  expect(banner.result.current).toBe(false);

  opened.rerender({ isOpen: false });
  pass(1000);
  expect(banner.result.current).toBe(true);
  expect(introduction).not.toHaveBeenCalled();

  banner.rerender({ isWanted: false });
  expect(banner.result.current).toBe(false);
  // The introduction opens after 500 ms and starts another pause, which ends at 1000 ms, so none
  // is left pending for the next case.
  pass(1000);
  expect(introduction).toHaveBeenCalledTimes(1);
});

test.each([
  ['a dialog whose turn comes during a game is skipped', queueDialog, false, [0, 0]],
  ['a dialog that must not get lost opens after the game', queueDialogAfterGame, false, [0, 1]],
  [
    'a sign-out cancels a dialog that waits for the game to end',
    queueDialogAfterGame,
    true,
    [0, 0],
  ],
])('%s', (_, queue, signsOut, timesOpened) => {
  setPlayRoutes(['GameTable']);
  const goTo = (screen: string) => {
    // Set before the event, so that code reacting to it already finds the new route.
    jest.mocked(currentRoute).mockReturnValue(screen);
    uiEventEmitter.emit(EM_UI_EVENTS.SCREEN_CHANGE, { screen, isGameTable: false });
    pass(5000);
  };
  const openDialog = jest.fn();
  // Holds the queue back until the game screen is showing, so that the turn comes during the game.
  const other = renderHook(() => useOpenDialog());
  queue(openDialog);
  goTo('GameTable');
  other.unmount();
  pass(5000);
  const duringGame = openDialog.mock.calls.length;
  if (signsOut) {
    playerLifetime.end();
  }
  goTo('Lobby');
  expect([duringGame, openDialog.mock.calls.length]).toEqual(timesOpened);
});

test('a sign-out cancels a dialog that waits for another one to close', () => {
  jest.mocked(currentRoute).mockReturnValue('Lobby');
  const openDialog = jest.fn();
  const other = renderHook(() => useOpenDialog());
  queueDialog(openDialog);
  // The entry stays queued. Its turn comes after the unmount and the pause, and the player check
  // drops it then.
  playerLifetime.end();
  other.unmount();
  pass(5000);
  expect(openDialog).not.toHaveBeenCalled();
});
