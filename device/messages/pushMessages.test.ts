import { getPushToken, onMessageTap, resetPushRegistration } from './pushMessages';

let mockToken = 'first';
let mockForget = () => {};
const mockMessage = {
  date: 1,
  request: { identifier: 'a', content: { data: { link: '/missions' } } },
};
jest.mock('expo-notifications', () => ({
  setNotificationHandler: () => {},
  getDevicePushTokenAsync: async () => ({ data: mockToken }),
  dismissAllNotificationsAsync: async () => {},
  getLastNotificationResponse: () => ({ notification: mockMessage }),
  clearLastNotificationResponse: () => {},
  addNotificationResponseReceivedListener: () => ({ remove() {} }),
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
  resetPushRegistration();
  const next = getPushToken();
  mockForget();
  expect(await next).toBe('second');
});

test('a message opens its link once, however often the system brings the app back with it', async () => {
  const opened: string[] = [];
  const start = async () => {
    onMessageTap((link) => opened.push(link));
    await new Promise(setImmediate);
  };
  await start();
  await start();
  mockMessage.date = 2;
  await start();
  expect(opened).toEqual(['/missions', '/missions']);
});
