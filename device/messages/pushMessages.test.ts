/*
 * Checks the phone's push code against a fake of expo-notifications whose token and message the
 * tests change through shared variables. One test holds a reset open to see the token request
 * wait; the other replays one tap over several starts.
 */
import { getPushToken, onMessageTap, resetPushRegistration } from './pushMessages';

let mockToken = 'first';
let mockFinishReset = () => {};
const mockMessage = {
  date: 1,
  request: { identifier: 'a', content: { data: { link: '/missions' } } },
};
jest.mock('expo-notifications', () => ({
  setNotificationHandler: () => {},
  getDevicePushTokenAsync: async () => ({ data: mockToken }),
  dismissAllNotificationsAsync: async () => {},
  getLastNotificationResponse: () => ({ notification: mockMessage }),
  // Clearing does nothing here, so only the stored mark of the opened message can stop a repeat.
  clearLastNotificationResponse: () => {},
  addNotificationResponseReceivedListener: () => ({ remove() {} }),
  unregisterForNotificationsAsync: () =>
    new Promise<void>((done) => {
      mockFinishReset = () => {
        mockToken = 'second';
        done();
      };
    }),
}));

test('getPushToken waits for the reset after a sign-out and returns a new token', async () => {
  expect(await getPushToken()).toBe('first');
  resetPushRegistration();
  const next = getPushToken();
  mockFinishReset();
  expect(await next).toBe('second');
});

test('a tapped message opens its link only once, even if the system starts the app with it again', async () => {
  const opened: string[] = [];
  const start = async () => {
    onMessageTap((link) => opened.push(link));
    await new Promise(setImmediate);
  };
  await start();
  await start();
  // The mark joins date and identifier, so a new date alone makes this a new message.
  mockMessage.date = 2;
  await start();
  expect(opened).toEqual(['/missions', '/missions']);
});
