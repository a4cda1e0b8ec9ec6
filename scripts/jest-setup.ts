import 'react-native-gesture-handler/jestSetup';

jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
// Looks for the phone's player as soon as it is imported.
jest.mock('expo-audio', () => ({ createAudioPlayer: jest.fn() }));
