/*
 * Drives `storeUpdates` with a mocked native module and events sent by hand. Both tests share its
 * `lastStatus`, so the second needs the first to send no status event.
 */
import { DeviceEventEmitter } from 'react-native';
import { storeUpdates } from './storeUpdates';

jest.mock('react-native-device-info', () => ({ getVersion: () => '7.0' }));
jest.mock('sp-react-native-in-app-updates/lib/commonjs/NativeSpInAppUpdates', () => ({
  addListener() {},
  removeListeners() {},
  setStatusUpdateSubscription() {},
  // 3 is `DEVELOPER_TRIGGERED`, not `AVAILABLE`: `askStore` therefore turns the flag to false, and
  // `findStatus` returns 11.
  checkNeedsUpdate: async () => ({ updateAvailability: 3, isFlexibleUpdateAllowed: true }),
}));

test("the result of the store's dialog is reported as Android's result code", () => {
  const codes: number[] = [];
  const stop = storeUpdates.on('resultCode', (code) => codes.push(code));
  const endDialog = (status: string) => DeviceEventEmitter.emit('in_app_update_result', status);
  endDialog('6');
  endDialog('4');
  stop();
  endDialog('6');
  expect(codes).toEqual([0, -1]);
});

test('an update from an earlier run counts as downloaded until the store reports a failure', async () => {
  expect(await storeUpdates.checkNeedsUpdate()).toMatchObject({ isFlexibleUpdateAllowed: false });
  expect(await storeUpdates.isUpdateDownloaded()).toBe(11);
  // Sets `lastStatus` to 5, which `findStatus` then returns without asking the store.
  DeviceEventEmitter.emit('in_app_update_status', { status: 5 });
  expect(await storeUpdates.isUpdateDownloaded()).toBe(5);
});
