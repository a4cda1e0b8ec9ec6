/*
 * Builds the native side of Expo's modules for one start of the app. `expoModules()` joins the
 * modules that need real answers with those that only have to exist, and wraps each in a proxy
 * that answers missing asynchronous functions. Permissions, place, tapped message and number of
 * restarts come from the shared `phone`, so the modules themselves can be thrown away and made
 * anew.
 */
import app from '../../../app.json';
import { fileSystemModule, oldFileSystemModule } from './files';
import { fetchModule } from './network';
import { askPlayer, expoPermission, isAllowed, PERMISSIONS } from './permissions';
import { phone } from './phone';
import { imageManipulator, imagePicker } from './pictures';

/**
 * One of the two permissions is enough for `granted`, so `accuracy` tells them apart. If the
 * player allows only the approximate location, the result is `granted: true` with accuracy
 * `coarse`. The accuracy is also `coarse` if nothing is granted, so it means something only
 * together with `granted`.
 */
const locationPermission = () => ({
  ...expoPermission(PERMISSIONS.preciseLocation, PERMISSIONS.approximateLocation),
  android: { accuracy: isAllowed(PERMISSIONS.preciseLocation) ? 'fine' : 'coarse' },
});

const notificationPermission = () => expoPermission(PERMISSIONS.notifications);

/** Returns a tap on a push message in the format of `NotificationSerializer.java`. */
const tappedMessage = (link: string) => ({
  actionIdentifier: 'expo.modules.notifications.actions.DEFAULT',
  notification: { request: { trigger: { type: 'push' }, content: { data: { link } } } },
});

/**
 * The time is taken at each call, so a position is as new as the request for it.
 */
const position = () => ({
  coords: { ...phone.place, accuracy: 10, altitude: 0, heading: 0, speed: 0 },
  timestamp: Date.now(),
});

/** Returns a class of audio players whose sounds all end after 100 ms. */
function audioPlayer() {
  // The class is made inside a function because `globalThis.expo` is read when it is called, not
  // when this module is loaded.
  type Events = { playbackStatusUpdate(status: object): void };
  return class extends globalThis.expo.SharedObject<Events> {
    isLoaded = true;
    loop = false;
    volume = 1;
    play() {
      const status = { isLoaded: true, didJustFinish: true };
      // The end is reported later, not during `play()`, so a listener added right after the call
      // still hears it. `pause()` and `remove()` don't stop this timer, and `loop` has no
      // influence on it.
      setTimeout(() => this.emit('playbackStatusUpdate', status), 100);
    }
    pause() {}
    replace() {}
    remove() {}
    setPlaybackRate() {}
    async seekTo() {}
  };
}

/** The members of Expo's native modules that the app uses. */
const usedMembers = (): Record<string, object> => ({
  ExpoApplication: {
    applicationName: app.expo.name,
    applicationId: 'com.rara.tarvine',
    nativeApplicationVersion: app.expo.version,
    nativeBuildVersion: '1',
    androidId: '9774d56d682e549c',
  },
  ExpoAsset: { downloadAsync: async (url: string) => url },
  ExpoAudio: { AudioPlayer: audioPlayer(), AudioRecorder: class {} },
  ExpoDevice: {
    isDevice: true,
    brand: 'Rara',
    manufacturer: 'Rara',
    modelName: 'Phone',
    designName: 'phone',
    productName: 'phone',
    deviceName: 'Phone',
    osName: 'Android',
    osVersion: '15',
    platformApiLevel: 35,
    totalMemory: 4_294_967_296,
    supportedCpuArchitectures: ['arm64-v8a'],
  },
  ExpoFetchModule: fetchModule(),
  ExpoFontLoader: { getLoadedFonts: () => [] },
  ExpoVideo: { VideoPlayer: class extends globalThis.expo.SharedObject {} },
  ExpoImageManipulator: imageManipulator(),
  ExponentImagePicker: imagePicker,
  ExponentFileSystem: oldFileSystemModule,
  FileSystem: fileSystemModule,
  ExpoLocation: {
    getForegroundPermissionsAsync: async () => locationPermission(),
    async requestForegroundPermissionsAsync() {
      // Both are asked for in one dialog. Names in `phone.refused` are left out, so refusing the
      // precise location still grants the approximate one. The state is read again afterwards,
      // because `askPlayer()` returns nothing.
      await askPlayer([PERMISSIONS.preciseLocation, PERMISSIONS.approximateLocation]);
      return locationPermission();
    },
    hasServicesEnabledAsync: async () => true,
    getLastKnownPositionAsync: async () => null,
    getCurrentPositionAsync: async () => position(),
  },
  ExpoNotificationPermissionsModule: {
    getPermissionsAsync: async () => notificationPermission(),
    async requestPermissionsAsync() {
      await askPlayer([PERMISSIONS.notifications]);
      return notificationPermission();
    },
  },
  ExpoNotificationsEmitter: {
    // Reads `phone.message` at each call and gives its empty value back if no message was tapped.
    // Reading doesn't use the message up: it is returned again until
    // `clearLastNotificationResponse()` is called, even to modules made for a later start.
    getLastNotificationResponse: () => phone.message && tappedMessage(phone.message),
    clearLastNotificationResponse() {
      phone.message = null;
    },
  },
  ExpoPushTokenManager: { getDevicePushTokenAsync: async () => 'token' },
  ExpoSplashScreen: { hide() {}, setOptions() {} },
  ExpoUpdates: {
    isEnabled: true,
    isEmbeddedLaunch: true,
    isEmergencyLaunch: false,
    reload: () => globalThis.expo.reloadAppAsync('update'),
    checkForUpdateAsync: async () => ({ isAvailable: false, isRollBackToEmbedded: false }),
    initialContext: {
      isStartupProcedureRunning: false,
      isUpdateAvailable: false,
      isUpdatePending: false,
      isChecking: false,
      isDownloading: false,
      isRestarting: false,
      restartCount: phone.restarts,
      sequenceNumber: 0,
      downloadProgress: 0,
    },
  },
});

/** Modules that only have to exist. */
const EMPTY_MODULES = [
  'EASClient',
  'ExpoBackgroundNotificationTasksModule',
  'ExpoBadgeModule',
  'ExpoCalendar',
  'ExpoClipboard',
  'ExpoDocumentPicker',
  'ExpoFontUtils',
  'ExpoIntentLauncher',
  'ExpoKeepAwake',
  'ExpoNavigationBar',
  'ExpoNotificationCategoriesModule',
  'ExpoNotificationChannelGroupManager',
  'ExpoNotificationChannelManager',
  'ExpoNotificationPresenter',
  'ExpoNotificationScheduler',
  'ExpoNotificationsHandlerModule',
  'NotificationsServerRegistrationModule',
  'ExpoStoreReview',
  'ExpoTopicSubscriptionModule',
  'ExponentConstants',
];

/**
 * Creates a native module. Asynchronous functions that aren't among `members` do nothing and
 * succeed.
 */
function createModule(name: string, members: object): object {
  // The members are copied onto a real `NativeModule`, so that the module also has the inherited
  // functions for listeners and events.
  const native = Object.assign(new globalThis.expo.NativeModule(), {
    __expo_module_name__: name,
    ...members,
  });
  return new Proxy(native, {
    // `in` also finds inherited members, so these are passed on untouched. Of the missing ones,
    // only names that end in `Async` get a function: an unknown `getItemsAsync` resolves to
    // undefined, while an unknown `getItems` is itself undefined, so the app can still test
    // whether it exists.
    get: (target, key) =>
      key in target || !/Async$/.test(String(key)) ? Reflect.get(target, key) : async () => {},
  });
}

/**
 * Creates all modules for one start of the app, so that no listener of an earlier start remains.
 */
export function expoModules(): Record<string, object> {
  // These come first in the merge below, so a module that is also in `usedMembers()` would keep
  // its written members.
  const emptyModules = Object.fromEntries(EMPTY_MODULES.map((name) => [name, {}]));
  return Object.fromEntries(
    Object.entries({ ...emptyModules, ...usedMembers() }).map(([name, members]) => [
      name,
      createModule(name, members),
    ]),
  );
}
