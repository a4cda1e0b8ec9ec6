import type { Context } from 'hono';
import { version } from '../../package.json';
import { AT_START, startsOf } from '../announcements';
import { onControl } from '../control';
import { NEXT_VERSION } from './packages';
import { publishRelease } from './releases';

const NEWS = ['New boards', 'Faster start', 'Bug fixes'];
const PICTURE = '/appImages/raraUpdate.webp';

const website = {
  latestApkVersion: version,
  mandatoryUpdateVersion: '0',
  // In weeks from the build date in the version name, after which the app locks itself.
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

/** By the app's own name for itself; a browser has another. No phone can install our packages. */
const isOnPhone = ({ req }: Context) => /; android\//.test(req.header('User-Agent') ?? '');

/** Says which versions must or may be updated, by the kind of build. */
export function updateFile(context: Context) {
  const isOffered = hasOffers && !isOnPhone(context) && startsOf(context) >= AT_START.newPackage;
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
  `{build, ...}: other fields for a build in the file that says who must update, such as {build:
"webSiteAppData", mandatoryUpdateVersion: "${NEXT_VERSION}"}. The app reads it when it starts.`,
  ({ build = 'webSiteAppData', ...fields }) => {
    const known = new Map<unknown, object>(Object.entries(builds)).get(build);
    if (!known) {
      throw new Error(`No such build: ${build}`);
    }
    return Object.assign(known, fields);
  },
);

/** For who tries the app out: something new of each kind, one after the other; none has to be taken. */
export function offerUpdates(): void {
  hasOffers = true;
  publishRelease({ description: { popup: { highlights: NEWS } }, starts: AT_START.newCode });
}
