import type { ReactElement } from 'react';
import { NativeModules } from 'react-native';
import { frameworkModules } from './frameworkModules';
import { fetchModule } from './network';

/**
 * Jest's presets replace much of the framework, so that a test of one component needs no phone. A test
 * has one, so that here the framework's own code runs, down to the border.
 */
jest.unmock('@react-native-async-storage/async-storage');
jest.unmock('expo/src/winter/FormData');
jest.unmock('expo-audio');
jest.unmock('expo-file-system/legacy');
jest.unmock('expo-intent-launcher');
jest.unmock('expo-modules-core');
jest.unmock('react-native/Libraries/AppState/AppState');
jest.unmock('react-native/Libraries/Linking/Linking');

// Of what the framework sets up first, Node has the rest.
jest.mock('react-native/Libraries/Core/InitializeCore', () => {
  jest.requireActual('react-native/Libraries/Core/setUpXHR');
});

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

// What the phone would draw, the test looks at.
jest.mock('react-native/Libraries/ReactNative/RendererProxy', () => ({
  ...jest.requireActual('react-native/Libraries/ReactNative/RendererImplementation'),
  renderElement: ({ element }: { element: ReactElement }) =>
    require('@testing-library/react-native/pure').render(element),
}));
// It draws when it likes, not only when a test says so.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });

for (const [name, value] of Object.entries(frameworkModules)) {
  Object.defineProperty(NativeModules, name, { value, configurable: true, enumerable: true });
}
globalThis.expo.getViewConfig = () => null;
// The framework's `fetch` holds on to the module that the preset has made.
Object.assign(globalThis.expo.modules.ExpoFetchModule as object, fetchModule());
