/*
 * Runs the countdown of `Close` on fake timers and presses the button at each step.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Close } from './Close';

test('a close button with a delay can be pressed one second after its countdown has reached 0', () => {
  jest.useFakeTimers();
  const onPress = jest.fn();
  render(<Close onPress={onPress} cancellationDelay={2} cancelText="Cancel in.." />);
  const button = screen.getByLabelText(/^Close/);
  // Each pass presses first and then moves the clock, so the press at 0 still comes too early, and
  // the loop ends at 3000 ms.
  for (const count of ['2', '1', '0']) {
    screen.getByText(count);
    screen.getByText('Cancel in..');
    fireEvent.press(button);
    act(() => jest.advanceTimersByTime(1000));
  }
  expect(onPress).not.toHaveBeenCalled();
  expect(screen.queryByText('Cancel in..')).toBeNull();
  fireEvent.press(button);
  expect(onPress).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
