/*
 * Tests when buttons let a press through: the pause between presses on `VXButton`, and the
 * disabled and in-progress states.
 */
import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { View } from 'react-native';
import { GradientButtonWithLoader } from './buttons';
import { VXButton } from './typedButtons';

test('a button ignores presses less than 2 s after the previous one, even if it renders in between', () => {
  jest.useFakeTimers();
  const pay = jest.fn();
  // Each render passes a new `onPress` function, so the guard must keep its time even when the
  // callback changes.
  const button = () => <VXButton isEnabled onPress={() => pay()} text="Pay" />;
  const { rerender } = render(button());
  // Presses come at 0, 1500 and 3000 ms. The third is 3000 ms after the accepted one but 1500 ms
  // after the ignored one, so it's ignored too: an ignored press restarts the wait. The press at
  // 5500 ms counts.
  for (const pause of [1500, 1500, 2500]) {
    fireEvent.press(screen.getByLabelText('Pay'));
    rerender(button());
    jest.advanceTimersByTime(pause);
  }
  expect(pay).toHaveBeenCalledTimes(1);
  fireEvent.press(screen.getByLabelText('Pay'));
  expect(pay).toHaveBeenCalledTimes(2);
});

test('disabled buttons and buttons in progress ignore presses', async () => {
  const act = jest.fn();
  // `Off` gets no `isEnabled`, which is enough to disable a `VXButton`.
  render(
    <View>
      <VXButton onPress={act} text="Off" />
      <GradientButtonWithLoader buttonLabel="Busy" inProgress onButtonPress={act} />
      <GradientButtonWithLoader buttonLabel="Log in" disabled onButtonPress={act} />
    </View>,
  );
  for (const label of ['Off', 'Busy', 'Log in']) {
    await userEvent.press(screen.getByLabelText(label));
  }
  expect(act).not.toHaveBeenCalled();
});
