/*
 * Mounts `useBack` in a real stack navigator, while a plain list of handlers replaces
 * `onHardwareBack`. Opening and leaving a second screen shows that the focus decides, not the
 * mounting.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react-native';
import { onHardwareBack } from './hardwareBack';
import { navigationRef } from './navigation';
import { useBack } from './useBack';

jest.mock('./hardwareBack', () => ({ onHardwareBack: jest.fn() }));

const Stack = createStackNavigator();
/**
 * Returns undefined, which counts as handled: only `false` passes the press on.
 */
const leaveGame = jest.fn();

function Game(): null {
  useBack(leaveGame);
  return null;
}

test('a screen ignores the back button while another screen covers it', async () => {
  const handlers: (() => boolean)[] = [];
  jest.mocked(onHardwareBack).mockImplementation((handler) => {
    handlers.push(handler);
    return { remove: () => handlers.splice(handlers.indexOf(handler), 1) };
  });
  // Newest first, up to the first handler that returns true, like the real `onHardwareBack`.
  const pressBack = () => [...handlers].reverse().some((handler) => handler());
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="game" component={Game} />
        <Stack.Screen name="rules">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  expect(pressBack()).toBe(true);
  await act(async () => navigationRef.navigate('rules'));
  // The stack keeps the game mounted below the rules, so its handler is still called but answers
  // false.
  expect(pressBack()).toBe(false);
  await act(async () => navigationRef.goBack());
  expect(pressBack()).toBe(true);
  expect(leaveGame).toHaveBeenCalledTimes(2);
});
