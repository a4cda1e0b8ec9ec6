import { readFile } from 'node:fs/promises';
import type { Context, Hono } from 'hono';
import { AT_START, appStartsOf } from './announcements';
import { onControl } from './control';
import { emojiConfig } from './emojis';
import { accepted } from './envelope';
import { isFreeBuild } from './missions/routes';
import {
  advertisementData,
  freeWalletTexts,
  quietAdvertisementData,
  upgradeConfig,
} from './paidApp';
import { storiesConfig } from './promotions/banners';
import { referralConfig } from './referral/referralConfig';
import { updateFile } from './updates/updateFile';
import { webPages } from './webPages';

const pictures = {
  '/app/images/dcLogo.webp': 'platform/ui/assets/dcLogo.webp',
  '/app/images/share.webp': 'app/assets/pictures/lobby/appIcon.webp',
};

const appConfig = {
  DCSLogoUrl: '/app/images/dcLogo.webp',
  autoScrollBanners: { isEnabled: true, autoScrollTimer: 3.5 },
  claimSuccessAutoCloseTime: 3000,
  appPermissionAndroid: { enabled: true, timeToLiveInMillis: 864_000_000 },
  vipCallSupportStatus: true,
};

const gameConfig = {
  minimizeInstantContestMatchmaking: true,
  // Without these texts, the app shows the server's message with the support address. The player can
  // close it and try another number.
  freeAppConfig: { loginBlockModal: { title: '', desc: '' } },
};
const introductions = {
  ZORVAK_INTRO: { enabled: true, maxCount: 1 },
  INSTANT_CONTEST_INTRO: { enabled: true, maxCount: 1 },
};

/** Remote configuration by key. The app has defaults for most fields that are missing here. */
const values = new Map<string, unknown>([
  ['app_config', appConfig],
  ['rara_app_config', { ...gameConfig, emojis: emojiConfig }],
  ['ftux_config', introductions],
  ['app_upgrade_config', upgradeConfig],
  ['gif_stories_config', storiesConfig],
  ['referral_config_new_wallet', referralConfig],
]);
/**
 * Values that the paid build gets instead: it shows offers, but no advertising for the paid app.
 */
const paidValues = new Map<string, unknown>([['app_upgrade_config', { showOfferBanners: true }]]);

const locations = {
  bannedStates: {
    games: ['Assam', 'Odisha', 'Andhra Pradesh', 'Telangana', 'Nagaland', 'Sikkim'],
  },
  coordinates: {},
};
/**
 * Image that the app adds to an invitation. The paid build, the free build and the company's other
 * apps each read its URL from a different file.
 */
const shareImage = { shareImage: '/app/images/share.webp' };

/** Configuration files whose content depends on the player, by path. */
const filesFor: Partial<Record<string, (context: Context) => object>> = {
  'app/appConfig.json': (context) => ({
    freeAppData: {
      wallet: freeWalletTexts,
      advertisementData:
        appStartsOf(context) >= AT_START.advertising ? advertisementData : quietAdvertisementData,
    },
  }),
  'app/appUpdatesConfig.json': updateFile,
  'app/appUpdatesConfigTest.json': updateFile,
};

/** Configuration files by path. They are sent as plain JSON, without an envelope. */
const files = new Map<string, unknown>([
  ['app/raraTarvineLocationConfig.json', locations],
  ['app/locationConfig.json', locations],
  ['baseimages/raraReferImage.json', shareImage],
  ['baseimages/raw_image_free.json', shareImage],
  ['baseimages/raw_image.json', shareImage],
]);

onControl(
  'config',
  `{name, value}: sets a key of the remote configuration, or deletes it if there is no value. Apps read it at their
next start.`,
  ({ name, value }) => {
    paidValues.delete(String(name));
    if (value === undefined) {
      values.delete(String(name));
    } else {
      values.set(String(name), value);
    }
  },
);
onControl(
  'file',
  '{path, value}: replaces a configuration file, such as "app/appConfig.json". The value is its whole JSON.',
  ({ path, value }) => {
    files.set(String(path), value);
  },
);

export function configurationRoutes(app: Hono): void {
  app.get('/api/config-quorvan/v1/:brand/:appType/:names', (context) => {
    const names = context.req.param('names').split(',');
    const all = isFreeBuild(context) ? values : new Map([...values, ...paidValues]);
    const entries = names.map((name) => [
      name,
      all.has(name) ? { fetched: true, configData: all.get(name) } : { fetched: false },
    ]);
    return context.json(accepted({ data: Object.fromEntries(entries) }));
  });
  app.get('/:folder{app|baseimages}/:name{.+\\.json}', (context) => {
    const { folder, name } = context.req.param();
    const path = `${folder}/${name}`;
    const file = files.get(path) ?? filesFor[path]?.(context);
    return file === undefined ? context.notFound() : context.json(file);
  });
  for (const [path, file] of Object.entries(pictures)) {
    app.get(path, async (context) => {
      const picture = new Uint8Array(await readFile(file));
      return context.body(picture, 200, { 'Content-Type': 'image/webp' });
    });
  }
  app.get('/api/global/config', (context) =>
    context.json({
      ...accepted(),
      addressValidationConfig: {
        isFeatureActive: true,
        bonusToUserPercentage: 10,
        bonusAmount: 50,
      },
    }),
  );
  webPages(app);
}
