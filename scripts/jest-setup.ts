/*
 * Replaces libraries that rely on native code with mocks, since Jest runs in Node without a phone.
 */
import 'react-native-gesture-handler/jestSetup';

jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
// The mock's exports sit under `default`; without unwrapping, named imports would be undefined.
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);
// These libraries need their native modules as soon as they are imported.
jest.mock('expo-audio', () => ({ createAudioPlayer: jest.fn() }));
jest.mock('expo-intent-launcher', () => ({}));
jest.mock('@react-native-google-signin/google-signin', () => ({ GoogleSignin: {} }));
jest.mock('@avasapp/react-native-otp-autofill', () => ({
  __esModule: true,
  default: {
    // Drops the listener, so no event ever reaches it, but callers can still call `remove()`.
    addListener: () => ({ remove() {} }),
    startOtpListener: async () => true,
    stopSmsRetriever: async () => '',
  },
}));
