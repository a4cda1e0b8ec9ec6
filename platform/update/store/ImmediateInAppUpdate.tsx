/*
 * Shows what is new and one main button whose action depends on the build. On a store build it
 * starts the store's own update or, if that isn't allowed, opens the store page; on iOS it opens
 * the App Store. `useImmediateUpdate` supplies the label and `isAllowed`, and reports status and
 * errors through callbacks, which are only tracked here.
 */
import { isIos } from '@device/phone/platform';
import { useBack } from '@device/screen/useBack';
import { PALETTE } from '@device/views/palette';
import { textsOf } from '@platform/config/languages';
import { normalize } from '@platform/core/screen';
import type { PlatformState } from '@platform/core/slices';
import { getPlatformState } from '@platform/core/store';
import { isPaidPlaystoreFlavour } from '@platform/core/utils/build';
import { exitAlert } from '@platform/core/utils/messages';
import { getBrandName } from '@platform/core/utils/text';
import { PrimaryGradientButton } from '@platform/ui/buttons';
import { GetInfo } from '@platform/ui/featurePopup/GetInfo';
import { Image } from '@platform/ui/Image';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { INSTALL_STATES, INSTALL_STATUS } from '../constants';
import {
  type AppUpdateEvents,
  type AppUpdateEventsCT,
  trackUpdate,
  trackUpdateEngagement,
} from '../events';
import { ManualLink } from '../screens/ManualLink';
import { NewFeatures } from '../screens/NewFeatures';
import { UpdateBackground } from '../screens/UpdateBackground';
import { isStoreBuild } from '../updateRules';
import { openAppStore, openPlaystore, updateConfigOf } from './storePage';
import { useImmediateUpdate } from './useImmediateUpdate';

const text = textsOf('appUpdate');

/**
 * Reads the store at each call, so an event carries the versions known when it is sent. The
 * minimum version stands in only if the store version is null or undefined, since `??` keeps an
 * empty string.
 */
function versionDetails() {
  const { installedApkVersion, playStoreLatestAppVersion, immediateUpdateMinVersion } =
    updateConfigOf(getPlatformState());
  return {
    installed_apk_version: installedApkVersion,
    latest_apk_version: playStoreLatestAppVersion ?? immediateUpdateMinVersion,
    is_play_store_paid: isPaidPlaystoreFlavour(),
  };
}

/**
 * Sends one step to both trackers, which expect different names for the player's id: `user_id` for
 * engagement and `userId` for the product event. The `keyof` types let the compiler reject an
 * unknown event name.
 */
function trackStep(
  product: keyof typeof AppUpdateEvents,
  engagement: keyof typeof AppUpdateEventsCT,
): void {
  const { userId } = getPlatformState().authStore;
  trackUpdateEngagement(engagement, { user_id: userId, ...versionDetails() });
  trackUpdate(product, { userId, ...versionDetails() }, 'IMMEDIATE_UPDATE');
}

/**
 * Shared by the main button and the manual link, so both ways are tracked as the same redirect.
 */
function goToPlaystore(): void {
  trackStep('MPF_IMMEDIATE_REDIRECT_TO_PLAYSTORE', 'IMMEDIATE_IN_APP_UPDATE_REDIRECT_TO_PLAYSTORE');
  openPlaystore();
}

/** Screen for a mandatory update through the store. The player can only update or leave the app. */
export default function ImmediateInAppUpdate() {
  const config = useSelector(updateConfigOf);
  // True while another dialog demands the update. The content is then hidden, but the hooks below
  // keep running.
  const isCovered = useSelector(
    ({ splashStore }: PlatformState) => splashStore.serverAppUpdate.showServerUpdate,
  );
  const { label, isAllowed, start } = useImmediateUpdate({
    firstLabel: INSTALL_STATES.UPDATE_NOW,
    // The hook drops repeated codes, so a series of equal download reports is tracked once. After
    // a cancellation, a new download counts as a new step.
    onStatus: (status) => {
      if (status === INSTALL_STATUS.DOWNLOADING) {
        trackStep('MPF_IMMEDIATE_IN_APP_UPDATING', 'IMMEDIATE_IN_APP_UPDATING');
      } else if (status === INSTALL_STATUS.CANCELED) {
        trackStep('MPF_IMMEDIATE_IN_APP_UPDATE_CANCELLED', 'IMMEDIATE_IN_APP_UPDATE_CANCELLED');
      }
    },
    // Called only for codes that `getError` can name. Both trackers get the same object, without
    // the version details.
    onError: (errorType) => {
      const failure = { userId: getPlatformState().authStore.userId, errorType };
      trackUpdate('MPF_IMMEDIATE_IN_APP_INSTALL_FAILED', failure, 'IMMEDIATE_UPDATE');
      trackUpdateEngagement('IMMEDIATE_IN_APP_INSTALL_FAIL', failure);
    },
  });

  // The empty dependency list tracks the visit once per mount, even if the content is covered at
  // that time.
  useEffect(() => {
    trackStep('MPF_IMMEDIATE_IN_APP_UPDATE_VISIBLE', 'IMMEDIATE_IN_APP_UPDATE_VISIBLE');
  }, []);
  // Back never returns to the previous screen, because the update can't be skipped.
  useBack(() => exitAlert());

  function update(): void {
    // `isAllowed` is false until the store has answered, so an early press opens the store page
    // instead of starting an update.
    if (isStoreBuild() && !isAllowed) {
      goToPlaystore();
    } else if (isStoreBuild()) {
      // Tracked before `start`, because the store's screen may cover the app afterwards.
      trackStep('MPF_IMMEDIATE_UPDATE_NOW', 'IMMEDIATE_IN_APP_UPDATE_NOW');
      // The promise can be dropped, because `start` handles a rejection itself. It then sets
      // `isAllowed` to false, and the next press goes to the store page.
      void start();
    } else if (isIos()) {
      const { userId } = getPlatformState().authStore;
      trackUpdateEngagement('IMMEDIATE_IN_APP_UPDATE_NOW_IOS');
      trackUpdate(
        'MPF_IMMEDIATE_UPDATE_NOW_IOS',
        { userId, ...versionDetails() },
        'IMMEDIATE_UPDATE',
      );
      // The App Store does the rest, so no status or error events follow on iOS.
      openAppStore();
    }
  }

  // The manual link appears on store builds even when the in-app update is allowed, as a second
  // way if the store's screen doesn't work.
  return (
    <UpdateBackground>
      {!isCovered && (
        <>
          {config.immediateUpdateImgUrl ? (
            <Image source={{ uri: config.immediateUpdateImgUrl }} style={styles.picture} />
          ) : null}
          <NewFeatures highlights={config.immediateUpdateHighlights} />
          <GetInfo
            description={text('immediateUpdateInfo')}
            descriptionColor={PALETTE.quiet}
            title={getBrandName(text('immediateUpdateInfoTitle'))}
          />
          <PrimaryGradientButton
            buttonLabel={label}
            customButtonContainerStyle={styles.button}
            onButtonPress={update}
          />
          {isStoreBuild() && (
            <ManualLink label={text('playStoreLinkText')} onPress={goToPlaystore} />
          )}
        </>
      )}
    </UpdateBackground>
  );
}

const styles = StyleSheet.create({
  picture: { width: normalize(193), height: normalize(193), resizeMode: 'contain' },
  button: { width: normalize(306), marginTop: normalize(26), paddingVertical: normalize(12) },
});
