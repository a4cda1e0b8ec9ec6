// Config plugins for `app.config.js`. They patch the Android and iOS projects that `expo prebuild`
// generates, wherever Expo has no setting for a change.
const {
  withAndroidManifest,
  withAppBuildGradle,
  withAppDelegate,
  withGradleProperties,
  withMainActivity,
  withMainApplication,
} = require('expo/config-plugins');

/**
 * Replaces text in a generated file. It is no error if the pattern isn't found: an earlier run may
 * have replaced it already.
 */
const replace = (pattern, by) => (file) => {
  file.modResults.contents = file.modResults.contents.replace(pattern, by);
  return file;
};

/**
 * Sets the name of the React component that the native code starts. The app registers it in
 * `index.ts`.
 */
function withMainComponent(config, name) {
  const componentName = /(getMainComponentName\(\): String = |withModuleName: )"\w+"/;
  return withAppDelegate(
    withMainActivity(config, replace(componentName, `$1"${name}"`)),
    replace(componentName, `$1"${name}"`),
  );
}

/**
 * Makes the app handle each tap on a link or a push message exactly once.
 *
 * - Android passes the tap to the activity as an intent. If it recreates the activity, or the
 *   player reopens the app from the list of recent apps, the activity gets the old intent again. So
 *   `onCreate` clears it. A new tap follows in `onNewIntent`.
 * - Expo ignores `onNewIntent` until `expo-updates` has chosen the code to run. The app reads links
 *   from the activity later, but a push message would be lost, so it is passed on directly.
 */
const withTapsHandledOnce = (config) =>
  withMainActivity(
    config,
    replace(
      /(?<!onNewIntent[\s\S]*) {2}override fun onCreate\(.*\n/,
      `  override fun onNewIntent(intent: android.content.Intent) {
    setIntent(intent)
    if (reactDelegate == null) {
      expo.modules.notifications.service.delegates.ExpoNotificationLifecycleListener().onNewIntent(intent)
    }
    super.onNewIntent(intent)
  }

$&    val isFromRecents = intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    if (savedInstanceState != null || isFromRecents) {
      intent = android.content.Intent()
    }
`,
    ),
  );

/**
 * Gives system bars and dialogs Android's dark theme, even if the phone is set to the light one.
 */
const withDarkTheme = (config) =>
  withMainApplication(
    config,
    replace(
      /(super\.onCreate\(\)\n)(?!.*setDefaultNightMode)/,
      '$1    androidx.appcompat.app.AppCompatDelegate.setDefaultNightMode(2) // MODE_NIGHT_YES\n',
    ),
  );

const MODULES = 'com.facebook.react.modules';
const SECONDS = 'java.util.concurrent.TimeUnit.SECONDS';

/**
 * Sends HTTP/2 pings, so that the phone notices dead connections.
 *
 * - A mobile network may drop a connection without notice, for example while the phone sleeps.
 *   HTTP/2 sends all requests over one connection, so they would all fail for up to 15 minutes.
 * - A connection is closed if a ping isn't answered within 20 s. An image that is uploaded over a
 *   slow connection can delay the answer by several seconds.
 * - WebSockets get no such pings, because the app sends its own.
 * - The HTTP client has no cache. React Native downloads images with it as well, and caches them
 *   itself.
 */
const withHttpPings = (config) =>
  withMainApplication(
    config,
    replace(
      /(?<!setCustomClientBuilder.*)\n {4}loadReactNative\(this\)/,
      `
    ${MODULES}.network.OkHttpClientProvider.setOkHttpClientFactory(${MODULES}.network.OkHttpClientFactory {
      ${MODULES}.network.OkHttpClientProvider.createClientBuilder().pingInterval(20, ${SECONDS}).build()
    })
    ${MODULES}.websocket.WebSocketModule.setCustomClientBuilder(${MODULES}.network.CustomClientBuilder { it.pingInterval(0, ${SECONDS}) })$&`,
    ),
  );

/**
 * Removes the debug key from release builds, because everybody has that key. A release is unsigned
 * unless the build command names a key.
 */
const withoutDebugKey = (config) =>
  withAppBuildGradle(
    config,
    replace(/(\n +release \{[^}]*?)\n *signingConfig signingConfigs\.debug/, '$1'),
  );

/** Links on pages inside the app that open the mail or phone app. */
const CONTACT_SCHEMES = ['mailto', 'tel'];

/**
 * Lists the apps that this app looks for or opens: by name, and for contact links by what they can
 * open. Android hides all others from it.
 */
const withAppsToOpen = (config, names) =>
  withAndroidManifest(config, (file) => {
    const [queries] = file.modResults.manifest.queries;
    queries.package = names.map((name) => ({ $: { 'android:name': name } }));
    const [website] = queries.intent;
    const contacts = CONTACT_SCHEMES.map((scheme) => ({
      action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
      data: [{ $: { 'android:scheme': scheme } }],
    }));
    queries.intent = [website, ...contacts];
    return file;
  });

const withFixedLayout = (config) =>
  withAndroidManifest(config, (file) => {
    const [application] = file.modResults.manifest.application;
    Object.assign(application.$, {
      // Without this, a phone that is set to Urdu would mirror the board.
      'android:supportsRtl': 'false',
      // The app calculates its sizes once, for portrait mode. Only games may refuse to be resized.
      'android:resizeableActivity': 'false',
      'android:appCategory': 'game',
    });
    return file;
  });

/** Builds native code for ARM processors only, because phones have no others. */
const withPhoneProcessors = (config) =>
  withGradleProperties(config, (file) => {
    const architectures = file.modResults.find(({ key }) => key === 'reactNativeArchitectures');
    architectures.value = 'armeabi-v7a,arm64-v8a';
    return file;
  });

module.exports = {
  withAppsToOpen,
  withDarkTheme,
  withFixedLayout,
  withTapsHandledOnce,
  withMainComponent,
  withoutDebugKey,
  withPhoneProcessors,
  withHttpPings,
};
