/*
 * Runs `onVerificationSms` against a simulated SMS module and checks that it listens again after a
 * message and after a timeout. The steps of 30 seconds are longer than the restart delay of 1000
 * ms.
 */
import { onVerificationSms } from './smsReader';

/** Like the real module, each start receives one event. After it the module stops listening. */
const mockPhone = {
  isListening: false,
  listeners: new Map<string, (event: { message: string }) => void>(),
  // An event that comes while nothing listens is lost, so a missing restart shows up as a missing
  // text.
  end(event: string, message: string): void {
    if (this.isListening) {
      this.listeners.get(event)?.({ message });
      // Comes after the listener, so a restart from within the listener would be undone here.
      this.isListening = false;
    }
  },
};
jest.mock('@avasapp/react-native-otp-autofill', () => ({
  __esModule: true,
  default: {
    addListener(event: string, listener: (event: { message: string }) => void) {
      mockPhone.listeners.set(event, listener);
      return { remove: () => mockPhone.listeners.delete(event) };
    },
    async startOtpListener() {
      mockPhone.isListening = true;
      return true;
    },
    async stopSmsRetriever() {
      mockPhone.isListening = false;
    },
  },
}));

test('verification messages are still read after a first message and after a timeout', () => {
  jest.useFakeTimers();
  const texts: string[] = [];
  const stop = onVerificationSms((text) => texts.push(text));
  mockPhone.end('onSmsReceived', '4826 is your code');
  jest.advanceTimersByTime(30_000);
  mockPhone.end('onTimeout', 'SMS retrieval timed out');
  jest.advanceTimersByTime(30_000);
  mockPhone.end('onSmsReceived', '7315 is your code');
  stop();
  // The last message has set another restart timer. If `stop` didn't clear it, `isListening` would
  // be true again by now.
  jest.advanceTimersByTime(30_000);
  expect(texts).toEqual(['4826 is your code', '7315 is your code']);
  expect(mockPhone).toMatchObject({ isListening: false, listeners: new Map() });
});
