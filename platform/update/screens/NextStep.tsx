/*
 * Draws the part of the update screen that changes with the download. While `isDownloading` is
 * true, a bar and a percentage replace the button. Otherwise one button serves to download,
 * install, retry or launch: `labelOf` picks its words and `doNextStep` its action, both from the
 * same state.
 */
import { PALETTE } from '@device/views/palette';
import { textsOf } from '@platform/config/languages';
import { normalize } from '@platform/core/screen';
import { GradientButtonWithLoader } from '@platform/ui/buttons';
import { COLORS } from '@platform/ui/colors';
import { DownloadBar } from '@platform/ui/featurePopup/DownloadBar';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXLinkText, VXText } from '@platform/ui/VXText';
import { StyleSheet, View } from 'react-native';
import { trackUpdate } from '../events';
import type { MandatoryUpdateState } from './useMandatoryUpdate';

const text = textsOf('appUpdate');

/**
 * The order of the checks matters. `isInstalled` comes first because `doNextStep` tests it first
 * too, so the label matches the action.
 */
function labelOf({ config, isInstalled, hasFailed, isReady }: MandatoryUpdateState): string {
  if (isInstalled) {
    return config.launchButton || 'Launch RaraTarvine';
  }
  // A retry repeats whichever step is due: `doNextStep` ignores `hasFailed` and installs if the
  // package is ready, or else downloads it.
  if (hasFailed) {
    return text('retry');
  }
  return isReady
    ? config.installButton || text('installApk')
    : config.downloadButton || text('updateNow');
}

/** Shows the progress of the download or, if none is running, the button for the next step. */
export function NextStep(update: MandatoryUpdateState) {
  const { isDownloading, progress, hasFailed, canDoNextStep, canSkip, doNextStep, goBack } = update;
  if (isDownloading) {
    // Rounding to tenths of a percent before `Math.floor` hides floating-point error. For 0.29,
    // `progress * 100` is 28.999…, which would show 28%, but 290 / 10 gives 29%.
    return (
      <View style={styles.block}>
        <DownloadBar isOnDark progress={progress} />
        <VXText style={styles.percent} type={fontType.BC_16} weight={FONTS.semiBold}>
          {progress >= 1
            ? text('downloadCompleted')
            : `${text('downloading')} ${Math.floor(Math.round(progress * 1000) / 10)}%`}
        </VXText>
      </View>
    );
  }
  return (
    <View style={styles.block}>
      {hasFailed && (
        <VXText
          color={COLORS.wildWatermelon}
          role="alert"
          style={styles.failure}
          type={fontType.BC_14}
        >
          {text('failedUpdate')}
        </VXText>
      )}
      <GradientButtonWithLoader
        buttonLabel={labelOf(update)}
        customButtonContainerStyle={styles.button}
        disabled={!canDoNextStep}
        onButtonPress={doNextStep}
      />
      {canSkip && (
        <VXLinkText
          color={PALETTE.link}
          onPress={() => {
            // `goBack` sends its own back event, so a skip is tracked twice, first as a skip.
            trackUpdate('MPF_MANDATORY_UPDATE_SKIP_PRESSED');
            goBack();
          }}
          style={styles.skip}
          type={fontType.BC_14}
          weight={FONTS.semiBold}
        >
          {text('notNow')}
        </VXLinkText>
      )}
    </View>
  );
}

/**
 * `failure` starts 24 above the block and fits into its top margin of 26. Change the two together.
 */
const styles = StyleSheet.create({
  block: { alignItems: 'center', width: normalize(306), marginTop: normalize(26) },
  percent: { marginTop: normalize(8) },
  // Appears in the gap above the button. Otherwise it would push `ManualLink` off a small screen.
  failure: { position: 'absolute', top: -normalize(24) },
  button: { alignSelf: 'stretch', paddingVertical: normalize(12) },
  skip: { marginTop: normalize(10), padding: normalize(6) },
});
