/*
 * Shows the optional update dialog for a package that is already on the phone, either as a feature
 * popup or as a strip, depending on the update config in the store. Both layouts share the same
 * handlers, so installing, closing and tracking work alike in each. The first press tries to
 * install the package at `apkPath`. Once that has failed, the same button downloads the app
 * through the browser instead.
 */
import { textsOf } from '@platform/config/languages';
import { shownNonMandatoryUpdatePopUp } from '@platform/core/actions/splash';
import type { DialogProps } from '@platform/core/area';
import { currentRoute } from '@platform/core/navigation';
import { dispatchAction, getPlatformState } from '@platform/core/store';
import { FeaturePopup } from '@platform/ui/featurePopup/FeaturePopup';
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { useCloseOnOtherScreens } from '../allowedRoutes';
import { trackUpdate, trackUpdateEngagement } from '../events';
import { downloadAppFromBrowser, initiateAppInstall } from '../package/install';
import { updateConfigOf } from '../store/storePage';
import { UpdateStrip } from './UpdateStrip';

const text = textsOf('appUpdate');

/**
 * Reads the config with `getPlatformState` at the moment of the call, not from the component's
 * `config`, so the versions and the route are those that hold when the step happens.
 */
function trackStep(step: 'SHOWN' | 'CLOSED' | 'ASK_ME_LATER'): void {
  const { installedApkVersion, latestApkVersion } = updateConfigOf(getPlatformState());
  const versions = {
    installed_apk_version: installedApkVersion,
    latest_apk_version: latestApkVersion,
  };
  trackUpdateEngagement(`SOFT_UPDATE_${step}`, versions);
  trackUpdate(`MPF_SOFT_UPDATE_${step}`, { ...versions, currentRoute: currentRoute() });
}

/** Offers to install a newer app package that is already on the phone. */
export default function WebSoftUpdate({ onClose, data }: DialogProps<'WEB_SOFT_UPDATE'>) {
  const { isAutoDownload, apkPath } = data;
  const config = useSelector(updateConfigOf);
  const [hasFailed, setFailed] = useState(false);
  // Runs on mount and not on each render, so re-rendering after a failed install doesn't report
  // the offer as shown again. `mayOffer` in offers.ts reads the flag of the same name before it
  // makes another automatic offer.
  useEffect(() => {
    dispatchAction(shownNonMandatoryUpdatePopUp());
    trackStep('SHOWN');
  }, []);
  useCloseOnOtherScreens(onClose);

  function install(): void {
    if (hasFailed) {
      downloadAppFromBrowser();
      return;
    }
    void initiateAppInstall({
      params: { isAutoDownload, apkPath },
      init: (params) => params.apkPath,
      fileName: 'kivora-latest.apk',
      // The dialog stays open after a failure. The state change swaps the button's text and sends
      // the next press to the browser branch above.
      onError: () => setFailed(true),
    });
  }
  function closeWith(step: 'CLOSED' | 'ASK_ME_LATER'): void {
    trackStep(step);
    onClose();
  }

  const buttonText = text(hasFailed ? 'downloadApk' : 'clickInstall');
  return config.showFeaturePopup ? (
    <FeaturePopup
      askMeLater={() => closeWith('ASK_ME_LATER')}
      buttonText={buttonText}
      highlights={config.newReleaseFeaturesSoftUpdate}
      imgUrl={config.featurePopupImage}
      onBtnPress={install}
      onClose={() => closeWith('CLOSED')}
      showCrossButton
      updateMessage={text('featurePopupInfo')}
    />
  ) : (
    <UpdateStrip
      buttonText={buttonText}
      onClose={() => closeWith('CLOSED')}
      onPress={install}
      picture={config.logo}
    />
  );
}
