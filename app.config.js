const { withAndroidManifest } = require('expo/config-plugins');

/**
 * By this id the free build and the links look for the paid one, and a phone may have both. In a
 * browser each goes by the id in `app.json`.
 */
const PAID_APP = 'com.rara.tarvine';
const isFree = process.env.EXPO_PUBLIC_APP_ENV?.startsWith('FREE');

/** Of any other, Android says that it isn't there. */
const APPS_TO_OPEN = [PAID_APP, 'com.whatsapp', 'org.telegram.messenger', 'com.facebook.katana'];

const withAppsToOpen = (config) =>
  withAndroidManifest(config, (phone) => {
    const { manifest } = phone.modResults;
    const [queries] = manifest.queries;
    queries.package = APPS_TO_OPEN.map((name) => ({ $: { 'android:name': name } }));
    return phone;
  });

/** What `app.json` can't say of the app on a phone. */
module.exports = ({ config }) => ({
  ...config,
  android: { ...config.android, package: isFree ? `${PAID_APP}.free` : PAID_APP },
  plugins: [...config.plugins, withAppsToOpen],
});
