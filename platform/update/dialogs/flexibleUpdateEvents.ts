/*
 * Reports one step of the flexible update to both analytics services. A step's short name selects
 * a pair of event keys from `STEPS`, and events.ts turns each key into the name that is sent.
 * Versions and user are read from the store on each call, so callers pass only the step and the
 * popup flag.
 */
import { currentRoute } from '@platform/core/navigation';
import { getPlatformState } from '@platform/core/store';
import { isPaidPlaystoreFlavour } from '@platform/core/utils/build';
import {
  type AppUpdateEvents,
  type AppUpdateEventsCT,
  trackUpdate,
  trackUpdateEngagement,
} from '../events';
import { updateConfigOf } from '../store/storePage';

/**
 * Events of each step, as keys of `AppUpdateEvents` (product analytics) and `AppUpdateEventsCT`
 * (engagement service).
 */
const STEPS = {
  visible: ['MPF_FLEXIBLE_IN_APP_UPDATE_VISIBLE', 'FLEXIBLE_IN_APP_UPDATE_VISIBLE'],
  cancelled: ['MPF_FLEXIBLE_IN_APP_UPDATE_CANCELLED', 'FLEXIBLE_IN_APP_UPDATE_CANCELLED'],
  updating: ['MPF_FLEXIBLE_IN_APP_UPDATING', 'FLEXIBLE_IN_APP_UPDATING'],
  update: ['MPF_FLEXIBLE_IN_APP_UPDATE', 'FLEXIBLE_IN_APP_UPDATE'],
  install: ['MPF_FLEXIBLE_IN_APP_INSTALL', 'FLEXIBLE_IN_APP_INSTALL'],
  playstore: [
    'MPF_FLEXIBLE_IN_APP_UPDATE_REDIRECT_TO_PLAYSTORE',
    'FLEXIBLE_IN_APP_UPDATE_REDIRECT_TO_PLAYSTORE',
  ],
  ios: ['MPF_FLEXIBLE_IN_APP_UPDATE_ISO', 'FLEXIBLE_IN_APP_UPDATE_IOS'],
} as const satisfies Record<
  string,
  readonly [keyof typeof AppUpdateEvents, keyof typeof AppUpdateEventsCT]
>;

/**
 * For example, 'update' selects the keys MPF_FLEXIBLE_IN_APP_UPDATE and FLEXIBLE_IN_APP_UPDATE,
 * which go out as MPF_FLEXIBLE_IN_APP_UPDATE_UPDATE and CT_FLEXIBLE_IN_APP_UPDATE_UPDATE.
 */
export function trackFlexibleUpdate(step: keyof typeof STEPS, showFeatureFlexiblePopUp?: boolean) {
  const state = getPlatformState();
  const { installedApkVersion, playStoreLatestAppVersion, currentVersion } = updateConfigOf(state);
  const { userId } = state.authStore;
  // The latest version falls back to `currentVersion` only if `playStoreLatestAppVersion` is null
  // or undefined.
  const details = {
    installed_apk_version: installedApkVersion,
    latest_apk_version: playStoreLatestAppVersion ?? currentVersion,
    is_play_store_paid: isPaidPlaystoreFlavour(),
    showFeatureFlexiblePopUp,
  };
  const [product, engagement] = STEPS[step];
  trackUpdate(product, { userId, ...details }, 'FLEXIBLE_UPDATE');
  // The two services get the user under different property names, `userId` and `user_id`, and only
  // this one gets the route.
  trackUpdateEngagement(engagement, { user_id: userId, ...details, current_route: currentRoute() });
}
