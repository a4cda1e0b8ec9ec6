/*
 * Picks the dialog for a soft update and opens it through the store. Paid Play Store and iOS
 * builds get the flexible dialog, and other builds get the one that downloads a package.
 */
import { files } from '@device/files';
import { isIos } from '@device/platform';
import { checkNeedsUpdate } from '@device/storeUpdates';
import { updateDialogState } from '@platform/core/actions/dialog';
import { setCurrentRoute } from '@platform/core/actions/splash';
import { PlatformModalType } from '@platform/core/constants';
import { currentRoute } from '@platform/core/navigation';
import { dispatchAction, getPlatformState } from '@platform/core/store';
import { isPaidPlaystoreFlavour } from '@platform/core/utils/build';

const PACKAGE_FILE = 'kivora-casual-latest.apk';

/** Not known when the store doesn't answer. */
async function canUpdateWhileRunning(): Promise<boolean | undefined> {
  try {
    return (await checkNeedsUpdate()).isFlexibleUpdateAllowed;
  } catch {
    // A failed request is swallowed so that the dialog still opens.
    return undefined;
  }
}

/** Offers the update in the way that this build can install it. */
export async function showUpdatePopUp(): Promise<void> {
  dispatchAction(setCurrentRoute(currentRoute()));
  const { showFeatureFlexiblePopUp, showFeaturePopup } =
    getPlatformState().splashStore.appUpdateConfig;
  if (isPaidPlaystoreFlavour() || isIos()) {
    // Only the paid Play Store build asks the store. On iOS `&&` stops early and the value is
    // false.
    const isFlexibleUpdateAllowed = isPaidPlaystoreFlavour() && (await canUpdateWhileRunning());
    const data = { showFeatureFlexiblePopUp, isFlexibleUpdateAllowed, isStrip: true };
    dispatchAction(updateDialogState({ type: PlatformModalType.FLEXIBLE_UPDATE, data }));
    return;
  }
  const apkPath = `${files.documents}/${PACKAGE_FILE}`;
  // `isStrip` is the opposite of `showFeaturePopup`, so a missing setting gives the strip.
  const data = { isAutoDownload: true, apkPath, isStrip: !showFeaturePopup };
  dispatchAction(updateDialogState({ type: PlatformModalType.WEB_SOFT_UPDATE, data }));
}
