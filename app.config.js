const { existsSync } = require('node:fs');
const phoneProject = require('./scripts/phoneProject');

const settings = process.env;
const origin = settings.EXPO_PUBLIC_ORIGIN || 'https://raratarvine.example';
const isFree = settings.EXPO_PUBLIC_APP_ENV?.startsWith('FREE');

/**
 * Android id of the paid build, which the free build and links use to find it. The free build has an id
 * of its own, so that a phone can have both. In the browser both builds use the id in `app.json`.
 */
const PAID_APP = 'com.rara.tarvine';

const APPS_TO_OPEN = [PAID_APP, 'com.whatsapp', 'org.telegram.messenger', 'com.facebook.katana'];

/** Beginnings of the short links that open the app. `app/config/links.ts` has the same. */
const SHORT_LINKS = [
  settings.EXPO_PUBLIC_PAGE_LINK || `${origin}/l`,
  // Only if it is set: up to Android 11, no host is verified if one of them can't be.
  ...(settings.EXPO_PUBLIC_ONE_LINK ? [settings.EXPO_PUBLIC_ONE_LINK] : []),
];
const SITE = [origin, origin.replace('://', '://www.')];
/** Pages of the website that open in the app. All others open in the browser. */
const SITE_PAGES = [
  'home bottomtabs gamelobby leaderboard leaderboardResult mygames missions offers invitation',
  'mywallet addcash withdrawal mytransactions wallettds myprofile updateprofile kyc',
  'addressverification language reports faq callSupport login zorvakintro contestconfirm playvideo',
]
  .flatMap((pages) => pages.split(' '))
  .flatMap((page) => [`/${page}`, `/app/${page}`])
  .flatMap((path) => [{ path }, { pathPrefix: `${path}/` }]);

/** Returns the intent filter that opens URLs in the app: those of `pages`, or all that start with `url`. */
function intentFilterFor(url, pages) {
  const [, scheme, host, port, folder] = /^(\w+):\/\/([^/:]+):?(\d*)(.*)$/.exec(url);
  return {
    action: 'VIEW',
    category: ['BROWSABLE', 'DEFAULT'],
    autoVerify: true,
    data: [
      { scheme },
      { host, ...(port && { port }) },
      ...(pages ?? [{ pathPrefix: `${folder}/` }]),
    ],
  };
}

/** Needed for push messages: https://docs.expo.dev/push-notifications/fcm-credentials/ */
const GOOGLE_SERVICES = './google-services.json';

/** Returns the number by which Android recognises newer versions: 700261222 for 7.0.261222. */
function versionCodeOf(version) {
  const [major, minor, day] = version.split('.').map(Number);
  return (major * 100 + minor) * 1_000_000 + day;
}

/** Adds to `app.json` what depends on the build's settings, and changes to the native projects. */
module.exports = ({ config }) => ({
  ...config,
  // Over-the-air updates only reach apps with the same version of the same build (paid or free).
  runtimeVersion: isFree ? `${config.version}-free` : config.version,
  updates: { ...config.updates, url: `${origin}/releases/manifest` },
  android: {
    ...config.android,
    package: isFree ? `${PAID_APP}.free` : PAID_APP,
    versionCode: versionCodeOf(config.version),
    // The free build comes from a store, and stores reject apps that install other apps.
    permissions: isFree ? [] : ['android.permission.REQUEST_INSTALL_PACKAGES'],
    intentFilters: [
      ...SITE.map((url) => intentFilterFor(url, SITE_PAGES)),
      ...SHORT_LINKS.map((url) => intentFilterFor(url)),
    ],
    ...(existsSync(GOOGLE_SERVICES) && { googleServicesFile: GOOGLE_SERVICES }),
  },
  ios: { ...config.ios, buildNumber: config.version },
  plugins: [
    ...config.plugins,
    [
      'expo-notifications',
      {
        icon: './art/launcher/notification.png',
        color: config.primaryColor,
        defaultChannel: isFree ? 'Playstore Alerts' : 'Alerts',
      },
    ],
    [phoneProject.withMainComponent, 'boardGame'],
    [phoneProject.withAppsToOpen, APPS_TO_OPEN],
    phoneProject.withDarkTheme,
    phoneProject.withFixedLayout,
    phoneProject.withTapsHandledOnce,
    phoneProject.withoutDebugKey,
    phoneProject.withPhoneProcessors,
    phoneProject.withHttpPings,
  ],
});
