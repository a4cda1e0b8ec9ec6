const { existsSync } = require('node:fs');
const phoneProject = require('./scripts/phoneProject');

const settings = process.env;
const origin = settings.EXPO_PUBLIC_ORIGIN || 'https://raratarvine.example';
const isFree = settings.EXPO_PUBLIC_APP_ENV?.startsWith('FREE');

/**
 * By this id the free build and the links look for the paid one, and a phone may have both. In a
 * browser each goes by the id in `app.json`.
 */
const PAID_APP = 'com.rara.tarvine';

const APPS_TO_OPEN = [PAID_APP, 'com.whatsapp', 'org.telegram.messenger', 'com.facebook.katana'];

/** How addresses begin that open the app, as in `app/config/links.ts`. */
const SHORT_LINKS = [
  settings.EXPO_PUBLIC_PAGE_LINK || `${origin}/l`,
  // A host that nobody answers for would spoil the others' verification: Android 11 wants them all.
  ...(settings.EXPO_PUBLIC_ONE_LINK ? [settings.EXPO_PUBLIC_ONE_LINK] : []),
];
const SITE = [origin, origin.replace('://', '://www.')];
/** The website's other pages stay with the browser. */
const SITE_PAGES = [
  'home bottomtabs gamelobby leaderboard leaderboardResult mygames missions offers invitation',
  'mywallet addcash withdrawal mytransactions wallettds myprofile updateprofile kyc',
  'addressverification language reports faq callSupport login zorvakintro contestconfirm playvideo',
]
  .flatMap((pages) => pages.split(' '))
  .flatMap((page) => [`/${page}`, `/app/${page}`])
  .flatMap((path) => [{ path }, { pathPrefix: `${path}/` }]);

/** Has the system bring addresses to the app: those on some pages, else all below the one given. */
function takeLinks(address, pages) {
  const [, scheme, host, port, folder] = /^(\w+):\/\/([^/:]+):?(\d*)(.*)$/.exec(address);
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

/** Push messages need it: https://docs.expo.dev/push-notifications/fcm-credentials/ */
const GOOGLE_SERVICES = './google-services.json';

/** Rises with the version: 7.0.261222 is 700261222. */
function versionCodeOf(version) {
  const [major, minor, day] = version.split('.').map(Number);
  return (major * 100 + minor) * 1_000_000 + day;
}

/** What follows from the settings of a build, and what `app.json` can't say of a phone. */
module.exports = ({ config }) => ({
  ...config,
  // New code fits the installed version, and never comes from one build into the other.
  runtimeVersion: isFree ? `${config.version}-free` : config.version,
  updates: { ...config.updates, url: `${origin}/releases/manifest` },
  android: {
    ...config.android,
    package: isFree ? `${PAID_APP}.free` : PAID_APP,
    versionCode: versionCodeOf(config.version),
    // Stores take no app that installs others.
    permissions: isFree ? [] : ['android.permission.REQUEST_INSTALL_PACKAGES'],
    intentFilters: [
      ...SITE.map((address) => takeLinks(address, SITE_PAGES)),
      ...SHORT_LINKS.map((address) => takeLinks(address)),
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
    phoneProject.withDarkSystem,
    phoneProject.withFixedLayout,
    phoneProject.withFreshTaps,
    phoneProject.withOwnKey,
    phoneProject.withPhoneProcessors,
    phoneProject.withWatchedCalls,
  ],
});
