import { resetToScreen } from '@app/navigation/actions';
import { announce } from '@device/screen/announce';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import MatchCancelled from './MatchCancelled';

jest.mock('@device/sound/sound', () => ({ loadSound: jest.fn() }));
jest.mock('@app/gametable/protocol/battleLogUpload', () => ({ uploadFilesToServer: jest.fn() }));
jest.mock('@app/navigation/actions');
jest.mock('@device/screen/announce');
jest.mock('@device/phone/appState');
const { leaveApp, returnToApp } = jest.requireMock('@device/phone/appState');

test('the screen reader says once that another search is about to start, and how to stop it', () => {
  render(<MatchCancelled info={{}} onClose={() => {}} />);
  expect(jest.mocked(announce).mock.calls).toEqual([
    ['Match cancelled. Re-matching in 5 seconds, go back to stop'],
  ]);
});

test('the next search starts after the countdown, but not if the app was in the background', async () => {
  jest.useFakeTimers();
  for (const [absence, searches] of [
    [0, 1],
    [3_600_000, 0],
  ] as const) {
    jest.mocked(resetToScreen).mockClear();
    const onClose = jest.fn();
    const { unmount } = render(<MatchCancelled info={{}} onClose={onClose} />);
    await act(() => jest.advanceTimersByTimeAsync(2000));
    if (absence) {
      // Phones stop all timers in the background.
      leaveApp();
      jest.setSystemTime(Date.now() + absence);
      returnToApp();
      // The first tap after the return may be faster than the next timer.
      fireEvent.press(screen.getByLabelText('Re-match now'));
    }
    for (let second = 0; second < 10; second += 1) {
      await act(() => jest.advanceTimersByTimeAsync(1000));
    }
    expect(resetToScreen).toHaveBeenCalledTimes(searches);
    expect(onClose).toHaveBeenCalled();
    unmount();
  }
});
