/*
 * Sends the library's native event by hand and checks which code reaches a `resultCode` listener.
 */
import { DeviceEventEmitter } from 'react-native';
import { storeUpdates } from './storeUpdates';

jest.mock('react-native-device-info', () => ({}));
jest.mock('sp-react-native-in-app-updates/lib/commonjs/NativeSpInAppUpdates', () => ({
  addListener() {},
  removeListeners() {},
  setStatusUpdateSubscription() {},
}));

test("the player's answer to the store's dialog comes as the code of a dialog", () => {
  const codes: number[] = [];
  const stop = storeUpdates.on('resultCode', (code) => codes.push(code));
  const answer = (status: string) => DeviceEventEmitter.emit('in_app_update_result', status);
  // '6' equals `IAUInstallStatus.CANCELED` and gives 0; '4' doesn't and gives -1.
  answer('6');
  answer('4');
  stop();
  // Would add a third code if `stop` left the listener in place.
  answer('6');
  expect(codes).toEqual([0, -1]);
});
