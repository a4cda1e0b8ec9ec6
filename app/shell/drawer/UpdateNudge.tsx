import { useShallowSelector } from '@app/store/rootStore';
import { isIos } from '@device/platform';
import type { UpdateConfig } from '@platform/core/configurationRecords';
import { isPaidPlaystoreFlavour } from '@platform/core/utils/build';
import { hasOptionalUpdate, showUpdatePopUp } from '@platform/update/offers';
import { useEffect, useState } from 'react';
import { NudgeBlock } from './NudgeBlock';

function newestVersion(config: UpdateConfig): string | undefined {
  if (isPaidPlaystoreFlavour()) {
    return config.playStoreLatestAppVersion;
  }
  return isIos() ? config.currentVersion : config.latestApkVersion;
}

/** Offers the update that can be installed now; looks for one each time the menu opens. */
export default function UpdateNudge({ closeDrawer }: { closeDrawer: () => void }) {
  const config = useShallowSelector(({ splashStore }) => splashStore.appUpdateConfig);
  const [isDue, setDue] = useState(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the answer depends on the file's versions
  useEffect(() => {
    let isAwaited = true;
    void hasOptionalUpdate().then((answer) => isAwaited && setDue(answer));
    return () => {
      isAwaited = false;
    };
  }, [config]);

  if (!isDue) {
    return null;
  }
  const update = () => {
    closeDrawer();
    void showUpdatePopUp();
  };
  return (
    <NudgeBlock
      title="New App Update Available"
      body={`Version ${newestVersion(config) ?? ''}`}
      buttonText="UPDATE NOW"
      onClickButton={update}
    />
  );
}
