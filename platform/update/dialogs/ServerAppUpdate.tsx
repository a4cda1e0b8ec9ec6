/*
 * Leads the player through download and installation with a single button, whose label and action
 * follow the state from `usePackageUpdate`. A second button opens the download in the browser
 * instead. The close button calls `exitAlert` rather than dismissing the dialog from here.
 */
import { textsOf } from '@platform/config/languages';
import { exitAlert } from '@platform/core/utils/messages';
import { FeaturePopup } from '@platform/ui/featurePopup/FeaturePopup';
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { trackUpdate } from '../events';
import { downloadAppFromBrowser } from '../package/install';
import { usePackageUpdate } from '../package/usePackageUpdate';
import { updateConfigOf } from '../store/storePage';

const text = textsOf('appUpdate');

/**
 * Shown when the server no longer accepts this version of the website build. Downloads and installs
 * the new app package.
 */
export default function ServerAppUpdate() {
  const config = useSelector(updateConfigOf);
  const { isReady, isDownloading, hasFailed, progress, install, download } = usePackageUpdate({
    addresses: config.apkAndHashDownloadUrls,
    fileName: 'kivora-latest.apk',
  });
  useEffect(() => {
    // Both events are sent once per mount, whether or not a package is ready.
    trackUpdate('MPF_SERVER_UPDATE_SHOWN');
    trackUpdate('MPF_SERVER_UPDATE_CHECK_APK_DOWNLOADED');
  }, []);

  // A failure takes precedence over a ready package in the label.
  const label = hasFailed ? 'retry' : isReady ? 'installApk' : 'updateNow';
  return (
    <FeaturePopup
      buttonText={text(label)}
      highlights={config.newReleaseFeaturesSoftUpdate}
      imgUrl={config.serverUpdateImgUrl}
      installFailed={hasFailed}
      manualButtonText={text('downloadFromWebsite')}
      onBtnPress={() => {
        trackUpdate('MPF_SERVER_UPDATE_BUTTON_PRESS');
        // Looks only at `isReady`: if a ready package failed to install, the button reads `retry`
        // and the press installs again without a new download.
        void (isReady ? install() : download());
      }}
      onClose={() => exitAlert()}
      onManualButtonPress={() => {
        trackUpdate('MPF_SERVER_UPDATE_DOWNLOAD_BROWSER_PRESS');
        downloadAppFromBrowser();
      }}
      progress={progress}
      showLoader={isDownloading}
    />
  );
}
