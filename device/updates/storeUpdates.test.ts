import { DeviceEventEmitter } from 'react-native';
import { storeUpdates } from './storeUpdates';

jest.mock('react-native-device-info', () => ({ getVersion: () => '7.0' }));
jest.mock('sp-react-native-in-app-updates/lib/commonjs/NativeSpInAppUpdates', () => ({
  addListener() {},
  removeListeners() {},
  setStatusUpdateSubscription() {},
  checkNeedsUpdate: async () => ({ updateAvailability: 3, isFlexibleUpdateAllowed: true }),
}));

test("the player's answer to the store's dialog comes as the code of a dialog", () => {
  const codes: number[] = [];
  const stop = storeUpdates.on('resultCode', (code) => codes.push(code));
  const answer = (status: string) => DeviceEventEmitter.emit('in_app_update_result', status);
  answer('6');
  answer('4');
  stop();
  answer('6');
  expect(codes).toEqual([0, -1]);
});

test('an update that an earlier run has downloaded can be installed, and a failed one not', async () => {
  expect(await storeUpdates.checkNeedsUpdate()).toMatchObject({ isFlexibleUpdateAllowed: false });
  expect(await storeUpdates.isUpdateDownloaded()).toBe(11);
  DeviceEventEmitter.emit('in_app_update_status', { status: 5 });
  expect(await storeUpdates.isUpdateDownloaded()).toBe(5);
});
