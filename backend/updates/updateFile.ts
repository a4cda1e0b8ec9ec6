import type { Context } from 'hono';
import { version } from '../../package.json';
import { AT_START, appStartsOf } from '../announcements';
import { onControl } from '../control';
import { NEXT_VERSION } from './packages';
import { publishRelease } from './releases';

const NEWS = ['New boards', 'Faster start', 'Bug fixes'];
const PICTURE = '/appImages/raraUpdate.webp';

const website = {
  latestApkVersion: version,
  mandatoryUpdateVersion: '0',
  // This many weeks after the build date in its version name, the app can't be used without an update.
  appUpdateTimeLimit: 5000,
  showUpdateInScreens: ['Lobby'],
  ignoreMandatoryUpdatesInScreens: ['GameTable', 'GameSearch'],
  showFeaturePopup: false,
  newReleaseFeatures: NEWS,
  newReleaseFeaturesSoftUpdate: NEWS,
  featurePopupImage: PICTURE,
  serverUpdateImgUrl: PICTURE,
  logo: PICTURE,
  apkFallbackDownloadUrl: '/download/lobbybanner',
};
const store = {
  flexibleUpdateMinVersion: '0',
  immediateUpdateMinVersion: '0',
  showFeatureFlexiblePopUp: false,
  showUpdateInScreens: ['Lobby'],
  playStoreLatestAppVersion: NEXT_VERSION,
  flexibleUpdateHighlights: NEWS,
  immediateUpdateHighlights: NEWS,
  flexibleUpdatePopUpImgUrl: PICTURE,
  flexibleUpdateImgUrl: '/app/images/share.webp',
  immediateUpdateImgUrl: PICTURE,
};

const builds = {
  webSiteAppData: website,
  freeAppData: store,
  playstoreData: store,
  iosAppData: { ...store, currentVersion: '0' },
};

let hasOffers = false;

/** Recognises the app on a phone by its user agent. */
const isOnPhone = ({ req }: Context) => /; android\//.test(req.header('User-Agent') ?? '');

/** Returns the update file: for each kind of build, which versions must or may be updated. */
export function updateFile(context: Context) {
  // Phones get no offer, because the packages of this backend are dummies that can't be installed.
  const isOffered = hasOffers && !isOnPhone(context) && appStartsOf(context) >= AT_START.newPackage;
  return {
    CASUAL: isOffered
      ? {
          ...builds,
          webSiteAppData: { ...website, latestApkVersion: NEXT_VERSION },
          freeAppData: { ...store, flexibleUpdateMinVersion: NEXT_VERSION },
        }
      : builds,
  };
}

onControl(
  'updates',
  `{build, ...}: changes fields of a build in the update file, which says which versions must or may be updated,
as in {build: "webSiteAppData", mandatoryUpdateVersion: "${NEXT_VERSION}"}. The app reads it when it starts.`,
  ({ build = 'webSiteAppData', ...fields }) => {
    const known = new Map<unknown, object>(Object.entries(builds)).get(build);
    if (!known) {
      throw new Error(`No such build: ${build}`);
    }
    return Object.assign(known, fields);
  },
);

/** For `npm start`: offers new code and later a new package, at different starts of the app. Both are optional. */
export function offerUpdates(): void {
  hasOffers = true;
  publishRelease({ description: { popup: { highlights: NEWS } }, starts: AT_START.newCode });
}
