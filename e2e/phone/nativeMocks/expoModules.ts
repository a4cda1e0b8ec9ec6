import app from '../../../app.json';
import { fileSystemModule, oldFileSystemModule } from './files';
import { fetchModule } from './network';
import { askPlayer, expoPermission, isAllowed, PERMISSIONS } from './permissions';
import { phone } from './phone';
import { imageManipulator, imagePicker } from './pictures';

const placePermission = () => ({
  ...expoPermission(PERMISSIONS.finePlace, PERMISSIONS.roughPlace),
  android: { accuracy: isAllowed(PERMISSIONS.finePlace) ? 'fine' : 'coarse' },
});

const notificationPermission = () => expoPermission(PERMISSIONS.notifications);

/** As it comes with the tap on a message that the system has shown (`NotificationSerializer.java`). */
const tappedMessage = (link: string) => ({
  actionIdentifier: 'expo.modules.notifications.actions.DEFAULT',
  notification: { request: { trigger: { type: 'push' }, content: { data: { link } } } },
});

const position = () => ({
  coords: { ...phone.place, accuracy: 10, altitude: 0, heading: 0, speed: 0 },
  timestamp: Date.now(),
});

/** All sounds are short. */
function audioPlayer() {
  type Events = { playbackStatusUpdate(status: object): void };
  return class extends globalThis.expo.SharedObject<Events> {
    isLoaded = true;
    loop = false;
    volume = 1;
    play() {
      const status = { isLoaded: true, didJustFinish: true };
      setTimeout(() => this.emit('playbackStatusUpdate', status), 100);
    }
    pause() {}
    replace() {}
    remove() {}
    setPlaybackRate() {}
    async seekTo() {}
  };
}

/** What isn't here does nothing and succeeds, if it is asynchronous. */
const answers = (): Record<string, object> => ({
  ExpoApplication: {
    applicationName: app.expo.name,
    applicationId: 'com.rara.tarvine',
    nativeApplicationVersion: app.expo.version,
    nativeBuildVersion: '1',
    androidId: '9774d56d682e549c',
  },
  ExpoAsset: { downloadAsync: async (address: string) => address },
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
    getForegroundPermissionsAsync: async () => placePermission(),
    async requestForegroundPermissionsAsync() {
      await askPlayer([PERMISSIONS.finePlace, PERMISSIONS.roughPlace]);
      return placePermission();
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

/** Modules of which the app only wants that they are there. */
const SILENT = [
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

function moduleOf(name: string, known: object): object {
  const native = Object.assign(new globalThis.expo.NativeModule(), {
    __expo_module_name__: name,
    ...known,
  });
  return new Proxy(native, {
    get: (target, key) =>
      key in target || !/Async$/.test(String(key)) ? Reflect.get(target, key) : async () => {},
  });
}

/** As fresh as the app itself, which listens to them. */
export function expoModules(): Record<string, object> {
  const silent = Object.fromEntries(SILENT.map((name) => [name, {}]));
  return Object.fromEntries(
    Object.entries({ ...silent, ...answers() }).map(([name, known]) => [
      name,
      moduleOf(name, known),
    ]),
  );
}
