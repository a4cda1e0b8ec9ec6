/*
 * Generates the Android project with `expo prebuild` and checks the resulting files as text. Each
 * test gets a temporary folder that links to the repository, so the generated project doesn't end
 * up there. `makeProject` runs Expo in that folder and returns a function that reads files of the
 * generated app module. `opensApp` then imitates how Android matches a URL with the manifest's
 * intent filters. Each of the two app variants goes through the same checks with its own settings.
 */
import './simulation/setup';
import { execFileSync } from 'node:child_process';
import { copyFileSync, mkdtempSync, readdirSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { SUPPORTED_PREFIX } from '@app/config/links';
import { LinkPath } from '@app/shell/links/route';
import { CustomAction } from '@platform/core/appLinks';
import { version } from '../package.json';

jest.mock('@device/network/backendOrigin', () => ({ backendOrigin: 'https://play.example' }));
const { appLink, webLink, webLinkWww, pageLink, oneLink } = SUPPORTED_PREFIX;

const root = join(__dirname, '..');
let folder: string;

/**
 * Creates a folder in which Expo can generate the Android project. All files there are links to
 * ours, except `package.json`, which Expo may change.
 */
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'phone-project-'));
  for (const name of readdirSync(root)) {
    // A link to an existing `android` or `ios` folder would let Expo write into the real project.
    // Hidden files are left out too.
    if (!/^\.|^(android|ios|package\.json)$/.test(name)) {
      symlinkSync(join(root, name), join(folder, name));
    }
  }
  copyFileSync(join(root, 'package.json'), join(folder, 'package.json'));
});
// Removes the links themselves, not the files they point to.
afterEach(() => rmSync(folder, { recursive: true }));

/**
 * Runs Expo synchronously and throws if it exits with an error, which fails the test. `settings`
 * come last in the environment, so they override variables of the same name from the shell. The
 * returned function must be used before `afterEach` deletes the folder.
 */
function makeProject(settings: Record<string, string>) {
  const args = ['node_modules/expo/bin/cli', 'prebuild', '--platform', 'android', '--no-install'];
  const env = { ...process.env, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', ...settings };
  execFileSync(process.execPath, args, { cwd: folder, stdio: 'pipe', env });
  return (path: string) => readFileSync(join(folder, 'android/app', path), 'utf8');
}

/** Returns whether Android opens a URL in the app, according to the manifest. */
function opensApp(manifest: string, url: string): boolean {
  const { protocol, hostname, pathname } = new URL(url);
  return (manifest.match(/<intent-filter.*?<\/intent-filter>/gs) ?? []).some((filter) => {
    // Collects the values of an attribute from the whole filter, because Android also combines the
    // schemes, hosts and paths of all `data` elements in one filter.
    const valuesOf = (name: string) =>
      [...filter.matchAll(new RegExp(`android:${name}="(.*?)"`, 'g'))].map(
        ([, value = '']) => value,
      );
    const matchesPath =
      valuesOf('path').includes(pathname) ||
      valuesOf('pathPrefix').some((path) => pathname.startsWith(path));
    // A filter without a host accepts any URL with its scheme. With a host, both host and path
    // must match: the prefix `/abc` accepts `/abcd`, but the path `/abc` accepts only `/abc`.
    const matchesAnyUrl = !filter.includes('android:host');
    return (
      valuesOf('scheme').includes(protocol.slice(0, -1)) &&
      (matchesAnyUrl || (valuesOf('host').includes(hostname) && matchesPath))
    );
  });
}

test.each([
  ['PRIMARY_PROD', 'com.rara.tarvine', version, true, oneLink],
  ['FREE_PROD', 'com.rara.tarvine.free', `${version}-free`, false, ''],
])(
  'the generated Android project of %s has the id %s, the right links and all native settings',
  (appEnv, id, runtime, installsPackages, oneLinkSetting) => {
    const read = makeProject({
      EXPO_PUBLIC_APP_ENV: appEnv,
      EXPO_PUBLIC_ORIGIN: webLink,
      EXPO_PUBLIC_ONE_LINK: oneLinkSetting,
    });

    // Takes the component's name from the app's entry file, so the test fails if the native code
    // would start a different name than the one declared there.
    const [, component] = /NAME = '(\w+)'/.exec(readFileSync(join(root, 'index.ts'), 'utf8')) ?? [];
    const activity = read(`src/main/java/${id.replaceAll('.', '/')}/MainActivity.kt`);
    expect(activity).toContain(`getMainComponentName(): String = "${component}"`);
    expect(activity).toContain('SplashScreenManager.registerOnActivity');
    // The order matters: the old intent must be replaced before `super.onCreate` runs.
    // `onNewIntent` stands first, which is also how the plugin recognises that it has already
    // changed the file.
    expect(activity).toMatch(/onNewIntent[\s\S]*onCreate[\s\S]*intent = [\s\S]*super\.onCreate/);
    const application = read(`src/main/java/${id.replaceAll('.', '/')}/MainApplication.kt`);
    expect(application).toContain('setDefaultNightMode');
    // The HTTP client's settings must be in place before React Native is loaded.
    expect(application).toMatch(/pingInterval[\s\S]*loadReactNative\(this\)/);

    const gradle = read('build.gradle');
    expect(gradle).toContain(`applicationId '${id}'`);
    expect(gradle).toContain(`versionName "${version}"`);
    // If no version code is found, `Number(undefined)` gives NaN, and the comparison fails as
    // well.
    expect(Number(/versionCode (\d+)/.exec(gradle)?.[1])).toBeGreaterThan(700_000_000);
    // Only debug builds are signed with the debug key.
    expect(gradle.match(/signingConfig signingConfigs/g)).toHaveLength(1);

    const manifest = read('src/main/AndroidManifest.xml');
    expect(manifest.includes('REQUEST_INSTALL_PACKAGES')).toBe(installsPackages);
    const queries = /<queries>.*?<\/queries>/s.exec(manifest)?.[0];
    // Checks the order too: the query for websites that was already in the manifest stays first,
    // and the contact schemes follow it.
    expect(queries?.match(/(?<=scheme=")\w+/g)).toEqual(['https', 'mailto', 'tel']);
    expect(manifest).toContain('android:supportsRtl="false"');
    expect(manifest).toContain(`EXPO_UPDATE_URL" android:value="${webLink}/releases/manifest"`);
    expect(manifest).toContain('default_notification_icon');
    expect(read('src/main/res/values/strings.xml')).toContain(`runtime_version">${runtime}<`);
    expect(read('src/main/res/mipmap-anydpi-v26/ic_launcher.xml')).toContain('<monochrome');

    const paths = [...Object.values(LinkPath), ...Object.values(CustomAction)];
    const links = [
      ...[appLink, webLink, `${webLinkWww}/app`].flatMap((start) =>
        paths.map((path) => `${start}/${path}?id=7`),
      ),
      ...[`${pageLink}/?link=x`, `${pageLink}/abc`],
    ];
    // Comparing the list of rejected links with an empty one makes a failure name the links
    // concerned.
    expect(links.filter((link) => !opensApp(manifest, link))).toEqual([]);
    // Expects true for the first variant, which is built with this link, and false for the second,
    // whose setting is empty.
    expect(opensApp(manifest, `${oneLink}/abc`)).toBe(oneLinkSetting === oneLink);
    // The app opens these pages in the browser. Android must not send them back to the app.
    const pages = ['download/lobbybanner', 'app/privacy-policy/', 'app/faqs/'];
    expect(pages.filter((page) => opensApp(manifest, `${webLink}/${page}`))).toEqual([]);

    const allowsHttp = /usesCleartextTraffic="true"/;
    expect(manifest).not.toMatch(allowsHttp);
    // Unencrypted HTTP is allowed only in the manifest for debug builds, not in the main one.
    expect(read('src/debug/AndroidManifest.xml')).toMatch(allowsHttp);
  },
);
