import type { ReactElement } from 'react';
import { NativeModules } from 'react-native';
import { frameworkModules } from './frameworkModules';
import { fetchModule } from './network';

/**
 * Jest's preset replaces much of React Native and Expo, so that component tests need no native
 * modules. These tests have mocks of the native modules, so they use the libraries' real code.
 */
jest.unmock('@react-native-async-storage/async-storage');
jest.unmock('expo/src/winter/FormData');
jest.unmock('expo-audio');
jest.unmock('expo-file-system/legacy');
jest.unmock('expo-intent-launcher');
jest.unmock('expo-modules-core');
jest.unmock('react-native/Libraries/AppState/AppState');
jest.unmock('react-native/Libraries/Linking/Linking');

// Sets up only `XMLHttpRequest`. Node.js has all other globals that React Native adds here.
jest.mock('react-native/Libraries/Core/InitializeCore', () => {
  jest.requireActual('react-native/Libraries/Core/setUpXHR');
});

// Renders the app with the Testing Library instead of the phone's native views.
jest.mock('react-native/Libraries/ReactNative/RendererProxy', () => ({
  ...jest.requireActual('react-native/Libraries/ReactNative/RendererImplementation'),
  renderElement: ({ element }: { element: ReactElement }) =>
    require('@testing-library/react-native/pure').render(element),
}));
// Lets React render at any time. Otherwise it expects each update inside of `act`.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });

for (const [name, value] of Object.entries(frameworkModules)) {
  Object.defineProperty(NativeModules, name, { value, configurable: true, enumerable: true });
}
globalThis.expo.getViewConfig = () => null;
// Expo's `fetch` has already got this module from the preset, so its members have to be replaced.
Object.assign(globalThis.expo.modules.ExpoFetchModule as object, fetchModule());
