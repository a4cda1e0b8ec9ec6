import { activateKeepAwakeAsync } from 'expo-keep-awake';
import { onAppState } from '../phone/appState';
import { holdScreenOn, releaseScreenOn } from './keepAwake';

jest.mock('expo-keep-awake', () => ({
  activateKeepAwakeAsync: jest.fn(async () => {}),
  deactivateKeepAwake: jest.fn(async () => {}),
}));
const mockStop = jest.fn();
jest.mock('../phone/appState', () => ({ onAppState: jest.fn(() => mockStop) }));

test('the screen is held again when the player comes back, until the game is over', () => {
  holdScreenOn();
  const [tell] = jest.mocked(onAppState).mock.lastCall ?? [];
  tell?.('background');
  expect(activateKeepAwakeAsync).toHaveBeenCalledTimes(1);
  tell?.('active');
  expect(activateKeepAwakeAsync).toHaveBeenCalledTimes(2);
  releaseScreenOn();
  expect(mockStop).toHaveBeenCalledTimes(1);
});
