/*
 * Drives `holdScreenOn` through a mocked `onAppState`: the test takes the registered callback and
 * calls it with app states itself.
 */
import { activateKeepAwakeAsync } from 'expo-keep-awake';
import { onAppState } from '../phone/appState';
import { holdScreenOn, releaseScreenOn } from './keepAwake';

jest.mock('expo-keep-awake', () => ({
  activateKeepAwakeAsync: jest.fn(async () => {}),
  deactivateKeepAwake: jest.fn(async () => {}),
}));
/**
 * Jest moves `jest.mock` above the imports and lets its factory use this variable only because the
 * name starts with `mock`.
 */
const mockStop = jest.fn();
jest.mock('../phone/appState', () => ({ onAppState: jest.fn(() => mockStop) }));

test('the screen is kept on again when the app returns to the foreground, until it is released', () => {
  holdScreenOn();
  const [setAppState] = jest.mocked(onAppState).mock.lastCall ?? [];
  setAppState?.('background');
  expect(activateKeepAwakeAsync).toHaveBeenCalledTimes(1);
  setAppState?.('active');
  expect(activateKeepAwakeAsync).toHaveBeenCalledTimes(2);
  releaseScreenOn();
  expect(mockStop).toHaveBeenCalledTimes(1);
});
