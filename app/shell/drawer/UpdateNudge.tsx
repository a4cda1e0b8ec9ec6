/*
 * Offers an app update in the menu: it takes the version to display from the stored update
 * configuration and, on a press, closes the drawer and then loads the update code on demand to
 * show its popup.
 */
import { useAppSelector } from '@app/store/rootStore';
import { isIos } from '@device/phone/platform';
import type { UpdateConfig } from '@platform/core/configurationRecords';
import { isPaidPlaystoreFlavour } from '@platform/core/utils/build';
import { NudgeBlock } from './NudgeBlock';

function newestVersion(config: UpdateConfig): string | undefined {
  // The paid Play Store build is tested before the platform, so it gets the store's version and
  // not that of the APK.
  if (isPaidPlaystoreFlavour()) {
    return config.playStoreLatestAppVersion;
  }
  return isIos() ? config.currentVersion : config.latestApkVersion;
}

export function UpdateNudge({ closeDrawer }: { closeDrawer: () => void }) {
  const config = useAppSelector(({ splashStore }) => splashStore.appUpdateConfig);
  const update = async () => {
    // Closing comes first, so the menu doesn't stay open while the import is loading.
    closeDrawer();
    const { showUpdatePopUp } = await import('@platform/update/offers');
    await showUpdatePopUp();
  };
  return (
    <NudgeBlock
      title="New App Update Available"
      body={`Version ${newestVersion(config) ?? ''}`}
      buttonText="UPDATE NOW"
      onClickButton={() => void update()}
    />
  );
}
