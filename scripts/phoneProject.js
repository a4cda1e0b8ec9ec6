// What the framework's own settings can't say of the projects that it makes for phones.
const {
  withAndroidManifest,
  withAppBuildGradle,
  withAppDelegate,
  withGradleProperties,
  withMainActivity,
  withMainApplication,
} = require('expo/config-plugins');

/** Changes a file's text; what it looks for may have been changed by an earlier run. */
const replace = (pattern, by) => (file) => {
  file.modResults.contents = file.modResults.contents.replace(pattern, by);
  return file;
};

/** The component that the app registers, which the system then asks for. */
function withMainComponent(config, name) {
  const asked = /(getMainComponentName\(\): String = |withModuleName: )"\w+"/;
  return withAppDelegate(
    withMainActivity(config, replace(asked, `$1"${name}"`)),
    replace(asked, `$1"${name}"`),
  );
}

/**
 * A tap on a link or a message counts, and counts once. When the system builds the screen anew, as after it
 * has ended the app, it starts with the old tap and hands over the new one right after. The framework drops
 * that one until `expo-updates` has chosen the code: links are read later, messages would be lost.
 */
const withFreshTaps = (config) =>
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

/** On a phone in light colours, too, the system draws its bars and dialogs for a dark app. */
const withDarkSystem = (config) =>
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
 * A mobile network may forget a connection without a word, as while the phone sleeps. HTTP/2 sends all
 * calls over that one, and the phone would go on so for a quarter of an hour. A ping that isn't answered
 * ends it; the pause leaves room for a picture on its way up a slow line. Sockets have pings of the app's.
 * Pictures come by such a client too, and have a cache of their own: another would outlast it.
 */
const withWatchedCalls = (config) =>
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

/** Else a release is signed with a key that everybody has. It stays unsigned without one of our own. */
const withOwnKey = (config) =>
  withAppBuildGradle(
    config,
    replace(/(\n +release \{[^}]*?)\n *signingConfig signingConfigs\.debug/, '$1'),
  );

/** Of any app that isn't named here, Android says that it isn't there. */
const withAppsToOpen = (config, names) =>
  withAndroidManifest(config, (file) => {
    const [queries] = file.modResults.manifest.queries;
    queries.package = names.map((name) => ({ $: { 'android:name': name } }));
    return file;
  });

/** What the app expects of every phone. */
const withFixedLayout = (config) =>
  withAndroidManifest(config, (file) => {
    const [application] = file.modResults.manifest.application;
    Object.assign(application.$, {
      // Its texts are English: under an Urdu system, the board must not be mirrored.
      'android:supportsRtl': 'false',
      // Sizes are reckoned once, for a display held upright. Only games may insist on that.
      'android:resizeableActivity': 'false',
      'android:appCategory': 'game',
    });
    return file;
  });

/** A package for players carries no code for processors that phones don't have. */
const withPhoneProcessors = (config) =>
  withGradleProperties(config, (file) => {
    const architectures = file.modResults.find(({ key }) => key === 'reactNativeArchitectures');
    architectures.value = 'armeabi-v7a,arm64-v8a';
    return file;
  });

module.exports = {
  withAppsToOpen,
  withDarkSystem,
  withFixedLayout,
  withFreshTaps,
  withMainComponent,
  withOwnKey,
  withPhoneProcessors,
  withWatchedCalls,
};
