/*
 * Plays the server's part in the forfeit dialog and checks which calls the dialog makes. Network
 * actions, navigation and announcements are mocked, while the store and the event bus are real, so
 * a `CASA` event takes its normal path. Fake timers control the 10-second limit. The last cases
 * test `boldRuns` by itself.
 */
import { resetToScreen } from '@app/navigation/actions';
import { rootStore } from '@app/store/rootStore';
import { announce } from '@device/screen/announce';
import { uiEventEmitter } from '@platform/core/eventBus';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { closeConnection, sendForfeitAction } from '../../protocol/actions';
import { boldRuns } from './boldRuns';
import LeaderboardOpponentForfeit from './LeaderboardOpponentForfeit';

jest.mock('@app/navigation/actions');
jest.mock('../../protocol/actions');
jest.mock('@device/screen/announce');
jest.mock('@app/ui/ModalView', () => ({
  ModalView: ({ children }: { children: ReactNode }) => children,
}));

/**
 * Just the first action has a countdown, so it is the one that is announced and chosen when the
 * time is over.
 */
const CHOICES = [
  { message: 'Keep this score', actionId: 1, highlight: true, showTimerAnimation: true },
  { message: 'Search again', actionId: 2, highlight: false, showTimerAnimation: false },
];
const onClose = jest.fn();
/**
 * A function, because each call creates a new `info` object. The dialog's sending effect depends
 * on that identity, so a rerender with equal values still acts as a repeated question.
 */
const dialog = () => (
  <Provider store={rootStore}>
    <LeaderboardOpponentForfeit
      info={{ playerId: 1, timer: 10, forfeitActions: CHOICES, isInWinningZone: true }}
      onClose={onClose}
    />
  </Provider>
);

// The mocks are cleared before `render`, because mounting the dialog already calls `announce`.
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  render(dialog());
});

test('a choice is final, is sent again after a reconnection, and leads to the new search', () => {
  fireEvent.press(screen.getByLabelText('Search again'));
  // Goes past the 10-second limit to show that a choice stops the countdown.
  act(() => jest.advanceTimersByTime(11_000));
  fireEvent.press(screen.getByLabelText('Keep this score'));
  expect(jest.mocked(sendForfeitAction).mock.calls).toEqual([[2]]);
  // After a reconnection the server sends the question again.
  screen.rerender(dialog());
  expect(jest.mocked(sendForfeitAction).mock.calls).toEqual([[2], [2]]);

  act(() => uiEventEmitter.emit('CASA', { tournamentId: 9001, casaActive: true }));
  expect(closeConnection).toHaveBeenCalledWith(1030);
  expect(onClose).toHaveBeenCalledTimes(1);
  // `searchAgain` changes the screen in a zero-delay timeout, so the fake clock has to run once
  // more after the dialog has closed.
  act(() => jest.advanceTimersByTime(0));
  expect(resetToScreen).toHaveBeenCalledWith('GameSearch', { tournamentId: 9001, battleType: 2 });
});

test('when the time is over the dialog sends nothing, and closes once the server has chosen', () => {
  expect(jest.mocked(announce).mock.calls).toEqual([
    ['Keep this score, automatic after 10 seconds'],
  ]);
  // The timeout marks the action as chosen but not as the player's own, so the button becomes busy
  // while nothing is sent.
  act(() => jest.advanceTimersByTime(10_000));
  expect(sendForfeitAction).not.toHaveBeenCalled();
  expect(screen.getByLabelText('Keep this score').props.accessibilityState?.busy).toBe(true);
  act(() => uiEventEmitter.emit('CASA', { tournamentId: 9001, casaActive: false }));
  expect(onClose).toHaveBeenCalled();
  expect(resetToScreen).not.toHaveBeenCalled();
});

// A leading "*" in the expected runs means bold. "\*\*a\*\*\*\*b\*\*" splits into "", "a", "",
// "b", "": the odd positions are bold, and the empty parts are dropped.
test.each([
  ['a **b** c', ['a ', '*b', ' c']],
  ['**a****b**', ['*a', '*b']],
  ['a **b', ['a ', '*b']],
  ['', []],
])('boldRuns splits "%s" at the "**" marks', (text, runs) => {
  expect(boldRuns(text).map((run) => (run.isBold ? '*' : '') + run.text)).toEqual(runs);
});
