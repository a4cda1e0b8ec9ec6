/*
 * Lays out the update screen around the state that `useMandatoryUpdate` returns. That hook picks
 * the texts and addresses, and runs the download. `NextStep` gets its whole result and draws
 * either the progress or the button. In the upgrade flow an animation and `AdFrame` replace the
 * news list and the website link.
 */
import { PALETTE } from '@device/views/palette';
import { textsOf } from '@platform/config/languages';
import type { ScreenProps } from '@platform/core/area';
import { normalize } from '@platform/core/screen';
import type { PlatformState } from '@platform/core/slices';
import { getBrandName } from '@platform/core/utils/text';
import { GetInfo } from '@platform/ui/featurePopup/GetInfo';
import { Image } from '@platform/ui/Image';
import { PlatformLottieView } from '@platform/ui/PlatformLottieView';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { trackUpdate } from '../events';
import { downloadAppFromBrowser } from '../package/install';
import { AdFrame } from './AdFrame';
import { Features } from './Features';
import { ManualLink } from './ManualLink';
import { NewFeatures } from './NewFeatures';
import { NextStep } from './NextStep';
import paidApp from './paidApp.json';
import { UpdateBackground } from './UpdateBackground';
import { useMandatoryUpdate } from './useMandatoryUpdate';

const text = textsOf('appUpdate');

/** Downloads and installs a newer version of this app or, in the free app, the paid app. */
export default function MandatoryUpdate({ route }: ScreenProps<'AppUpdate'>) {
  // Without route params the hook takes the branch for updating this app and reads its settings
  // from the store.
  const update = useMandatoryUpdate(route.params ?? {});
  const { config, isUpgrade, isDownloading, goBack } = update;
  // Hides the content while a dialog in front of this screen demands the same update.
  const isCovered = useSelector(
    ({ splashStore }: PlatformState) => splashStore.serverAppUpdate.showServerUpdate,
  );

  // Leaves the package flow of the hook alone and hands the fallback address to the browser. The
  // link that calls it is rendered only outside the upgrade flow.
  function openWebsite(): void {
    const { apkFallbackDownloadUrl } = config;
    trackUpdate('MPF_MANDATORY_UPDATE_MANUAL_DOWNLOAD_PRESSED', { apkFallbackDownloadUrl });
    downloadAppFromBrowser(undefined, apkFallbackDownloadUrl);
  }

  // The hook runs above this condition, so a download goes on while the content is covered.
  // `AdFrame` stands outside the condition and stays visible in the upgrade flow. `||` makes an
  // empty heading or subheading fall back to the built-in text, just like a missing one.
  return (
    <>
      <UpdateBackground>
        {!isCovered && (
          <>
            {config.logo ? <Image source={{ uri: config.logo }} style={styles.logo} /> : null}
            {isUpgrade ? (
              <PlatformLottieView autoPlay loop source={paidApp} style={styles.animation} />
            ) : (
              <NewFeatures highlights={config.newReleaseFeatures} />
            )}
            <GetInfo
              description={config.subheading || text('immediateUpdateInfo')}
              descriptionColor={PALETTE.quiet}
              title={config.heading || getBrandName(text('immediateUpdateInfoTitle'))}
            />
            <Features list={config.features} />
            <NextStep {...update} />
            {!isUpgrade && <ManualLink label={text('downloadFromWebsite')} onPress={openWebsite} />}
          </>
        )}
      </UpdateBackground>
      {isUpgrade && <AdFrame isDownloading={isDownloading} onClose={goBack} />}
    </>
  );
}

const styles = StyleSheet.create({
  logo: { width: normalize(193), height: normalize(193), resizeMode: 'contain' },
  animation: { width: normalize(360), height: normalize(220) },
});
