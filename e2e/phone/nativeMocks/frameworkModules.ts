/*
 * Provides the native modules that React Native and its libraries look up by name, with just
 * enough behaviour for the app to run. Storage, permissions and the starting link are backed by
 * the shared `phone`, and network modules come from `network.ts`. The `addListener` functions here
 * are empty because events reach the app through `emitNativeEvent()`, not through these objects.
 */
import { connectivity, networking, webSocketModule } from './network';
import { askPlayer, isAllowed } from './permissions';
import { phone } from './phone';

/**
 * In physical pixels. The scale follows from the density, 420 / 160 = 2.625, so the app sees a
 * screen about 411 wide and 914 high in its own units. Change these values together.
 */
const size = { width: 1080, height: 2400, scale: 2.625, fontScale: 1, densityDpi: 420 };

/**
 * There is no plain `denied`: whatever isn't allowed counts as refused for good.
 */
const permissionAnswer = (name: string) => (isAllowed(name) ? 'granted' : 'never_ask_again');

/** Behaves like `RNCAsyncStorage`. The first argument of each callback is an error or null. */
const storage = {
  // Answers in the order of the keys. A key that was never stored gives null, while a stored empty
  // string stays an empty string because of `??`.
  multiGet: (keys: string[], done: (error: null, found: [string, string | null][]) => void) =>
    done(
      null,
      keys.map((key) => [key, phone.storage.get(key) ?? null]),
    ),
  multiSet(entries: [string, string][], done: (error: null) => void) {
    for (const [key, value] of entries) {
      // The types don't hold at run time, so a wrong value is caught here instead of being stored.
      // Entries before it in the same call have been stored by then, and `done` isn't called.
      if (typeof value !== 'string') {
        throw new Error(`The value of ${key} is not a string: ${value}`);
      }
      phone.storage.set(key, value);
    }
    done(null);
  },
  multiRemove(keys: string[], done: (error: null) => void) {
    for (const key of keys) {
      phone.storage.delete(key);
    }
    done(null);
  },
  // Passes a copy of the keys, so later changes to the storage don't alter the list.
  getAllKeys: (done: (error: null, keys: string[]) => void) =>
    done(null, [...phone.storage.keys()]),
  clear(done: (error: null) => void) {
    phone.storage.clear();
    done(null);
  },
};

/**
 * Native modules of React Native and its libraries, by the names under which these look for them.
 */
export const frameworkModules = {
  // Removes the old interface to Expo's modules. Jest's preset adds it, with modules that no phone
  // has.
  NativeUnimoduleProxy: undefined,
  Networking: networking,
  WebSocketModule: webSocketModule,
  RNCAsyncStorage: storage,
  FileReaderModule: {},
  RNCNetInfo: {
    configure() {},
    getCurrentState: async () => connectivity(),
    addListener() {},
    removeListeners() {},
  },
  AppState: {
    getConstants: () => ({ initialAppState: 'active' }),
    getCurrentAppState: (done: (state: object) => void) => done({ app_state: 'active' }),
    addListener() {},
    removeListeners() {},
  },
  IntentAndroid: {
    // Read at each call and not cleared here, so the same link is returned again after a restart
    // until the test changes `phone.link`.
    getInitialURL: async () => phone.link,
    openURL: async () => true,
    canOpenURL: async () => false,
    openSettings: async () => {},
  },
  PermissionsAndroid: {
    checkPermission: async (name: string) => isAllowed(name),
    // A permission that the player refuses here can't be requested again.
    shouldShowRequestPermissionRationale: async () => false,
    async requestPermission(name: string) {
      await askPlayer([name]);
      return permissionAnswer(name);
    },
    async requestMultiplePermissions(names: string[]) {
      // One call for all names means one dialog, and so one trip to the background, however many
      // permissions are requested.
      await askPlayer(names);
      return Object.fromEntries(names.map((name) => [name, permissionAnswer(name)]));
    },
  },
  DeviceInfo: {
    getConstants: () => ({
      Dimensions: { windowPhysicalPixels: size, screenPhysicalPixels: size },
      isEdgeToEdge: true,
    }),
  },
  DeviceEventManager: { invokeDefaultBackPressHandler() {} },
  ToastAndroid: {
    getConstants: () => ({ SHORT: 0, LONG: 1, TOP: 49, BOTTOM: 81, CENTER: 17 }),
    show() {},
    showWithGravity() {},
    showWithGravityAndOffset() {},
  },
  RNCWebViewModule: {
    isFileUploadSupported: async () => true,
    shouldStartLoadWithLockIdentifier() {},
  },
  RNDeviceInfo: {},
  RNCDatePicker: { open: async () => ({ action: 'dismissedAction' }), dismiss: async () => true },
  RNCMaterialDatePicker: {},
  RNCMaterialTimePicker: {},
  RNCTimePicker: {},
  RNShare: {
    getConstants: () => ({}),
    open: async () => ({ success: true }),
    shareSingle: async () => ({ success: true }),
  },
  RNViewShot: { captureRef: async () => 'data:image/jpeg;base64,' },
  SpInAppUpdates: {
    getConstants: () => ({}),
    // The store only checks for updates of apps that it has installed.
    checkNeedsUpdate: async () => {
      throw new Error('ERROR_APP_NOT_OWNED');
    },
    setStatusUpdateSubscription() {},
    addListener() {},
    removeListeners() {},
  },
};
