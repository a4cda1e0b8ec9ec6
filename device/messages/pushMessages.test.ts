import { getPushToken, releasePhone } from './pushMessages';

let mockToken = 'first';
let mockForget = () => {};
jest.mock('expo-notifications', () => ({
  setNotificationHandler: () => {},
  getDevicePushTokenAsync: async () => ({ data: mockToken }),
  dismissAllNotificationsAsync: async () => {},
  unregisterForNotificationsAsync: () =>
    new Promise<void>((done) => {
      mockForget = () => {
        mockToken = 'second';
        done();
      };
    }),
}));

test('the next player gets an address of his own, however soon he asks for it', async () => {
  expect(await getPushToken()).toBe('first');
  releasePhone();
  const next = getPushToken();
  mockForget();
  expect(await next).toBe('second');
});
