import type { Hono } from 'hono';
import { version } from '../package.json';
import { onControl } from './control';
import { accepted } from './envelope';
import { webPages } from './webPages';

/** What the remote configuration sends in place of the app's built-in records, whole, by key. */
const values = new Map<string, unknown>();

const updateConfig = {
  latestApkVersion: version,
  mandatoryUpdateVersion: '0',
  // In weeks from the build date in the version name, after which the app locks itself.
  appUpdateTimeLimit: 5000,
  showUpdateInScreens: ['Lobby'],
  ignoreMandatoryUpdatesInScreens: ['GameDetails'],
  showFeaturePopup: true,
};
const storeUpdateConfig = { flexibleUpdateMinVersion: '0', immediateUpdateMinVersion: '0' };
const updates = {
  CASUAL: {
    webSiteAppData: updateConfig,
    freeAppData: storeUpdateConfig,
    playstoreData: storeUpdateConfig,
    iosAppData: { currentVersion: '0', immediateUpdateMinVersion: '0' },
  },
};
const locations = {
  bannedStates: {
    games: ['Assam', 'Odisha', 'Andhra Pradesh', 'Telangana', 'Nagaland', 'Sikkim'],
  },
  coordinates: {},
};
const shareImage = { shareImage: '/app/images/share.png' };

/** The file store: plain JSON without an envelope. */
const files = new Map<string, unknown>([
  ['app/appConfig.json', {}],
  ['app/appUpdatesConfig.json', updates],
  ['app/appUpdatesConfigTest.json', updates],
  ['app/raraTarvineLocationConfig.json', locations],
  ['app/locationConfig.json', locations],
  ['baseimages/raraReferImage.json', shareImage],
  ['baseimages/raw_image_free.json', shareImage],
  ['baseimages/raw_image.json', shareImage],
]);

/** `{name, value}`: what a key has from the app's next start on; without a value it has none. */
onControl('config', ({ name, value }) => {
  if (value === undefined) {
    values.delete(String(name));
  } else {
    values.set(String(name), value);
  }
});
/** `{path, value}`: another content for a file of the store. */
onControl('file', ({ path, value }) => {
  files.set(String(path), value);
});

export function configurationRoutes(app: Hono): void {
  app.get('/api/config-quorvan/v1/:brand/:appType/:names', (context) => {
    const names = context.req.param('names').split(',');
    const members = names.map((name) => [
      name,
      values.has(name) ? { fetched: true, configData: values.get(name) } : { fetched: false },
    ]);
    return context.json(accepted({ data: Object.fromEntries(members) }));
  });
  app.get('/:folder{app|baseimages}/:name{.+\\.json}', (context) => {
    const { folder, name } = context.req.param();
    const file = files.get(`${folder}/${name}`);
    return file === undefined ? context.notFound() : context.json(file);
  });
  webPages(app);
}
