/*
 * Checks how `DialogBackground` and `useDialogFocus` work together: each mounted dialog raises a
 * count that hides the page, and the screen reader is moved into the dialog with a delay.
 */
import { act, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo, Text, View } from 'react-native';
import { DialogBackground, useDialogFocus } from './DialogBackground';

const Dialog = () => <View ref={useDialogFocus()} />;

const page = (...dialogs: string[]) => (
  <DialogBackground dialogs={dialogs.map((name) => <Dialog key={name} />)}>
    <Text>Lobby</Text>
  </DialogBackground>
);

test('dialogs hide the page until the last one has closed, and never replace its native view', () => {
  const { rerender } = render(page());
  // Opens a second dialog and then closes the first, so the count goes 1, 2, 1, 0. A plain flag
  // would fail at the third step.
  const states = [['offer'], ['offer', 'alert'], ['alert'], []].map((dialogs) => {
    rerender(page(...dialogs));
    const [background] = screen.UNSAFE_getAllByType(View);
    // React Native removes a collapsable view, and adds it when it gets certain properties.
    expect(background?.props.collapsable).toBe(false);
    // The text stays rendered throughout, but the query skips elements that are hidden from screen
    // readers.
    return screen.queryByText('Lobby') !== null;
  });
  expect(states).toEqual([false, false, false, true]);
});

test('the screen reader moves into a dialog after its native view has been added', () => {
  jest.useFakeTimers();
  const sendEvent = jest.mocked(AccessibilityInfo.sendAccessibilityEvent).mockClear();
  render(page('offer'));
  expect(sendEvent).not.toHaveBeenCalled();
  // The event is sent from a timer, so it only arrives once the timers run.
  act(() => jest.runAllTimers());
  expect(sendEvent).toHaveBeenCalledTimes(1);
});
