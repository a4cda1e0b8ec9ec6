/*
 * Draws a pressable banner with a text and two overlapping pictures on a gradient, or nothing when
 * `showVideo` is not set. A press first runs the caller's hook and then dispatches a dialog state
 * that opens the video player. The banner keeps no state of its own.
 */
import { updateDialogState } from '@platform/core/actions/dialog';
import { PlatformModalType } from '@platform/core/constants';
import { normalize } from '@platform/core/screen';
import { dispatchAction } from '@platform/core/store';
import { LinearGradient } from 'expo-linear-gradient';
import { Image, StyleSheet, View } from 'react-native';
import { COLORS } from './colors';
import { platformImages } from './images';
import { FONTS } from './theme';
import { DimmingSurface } from './touchables';
import { fontType, VXText } from './VXText';

interface InfoVideoBannerProps {
  showVideo?: boolean;
  text?: string;
  /** Called before the video opens. */
  videoPressCalls?: () => void;
}

/** Banner that opens the video about TDS, the tax on winnings. */
export function InfoVideoBannerLarge({ showVideo, text, videoPressCalls }: InfoVideoBannerProps) {
  // Lets a parent render the banner unconditionally and just pass the flag through.
  if (!showVideo) {
    return null;
  }
  // The caller's function runs synchronously before the dispatch, so if it throws, the video
  // doesn't open.
  const open = () => {
    videoPressCalls?.();
    const data = { videoId: 'walletTds' };
    dispatchAction(updateDialogState({ type: PlatformModalType.VIDEO_PLAYER, data }));
  };
  // The gradient comes first among the children, so the text and pictures are drawn over it. It
  // runs from left to right, since only `x` differs between start and end.
  return (
    <DimmingSurface accessibilityLabel={text} onPress={open} style={styles.banner}>
      <LinearGradient
        colors={COLORS.teamCreationMatchDetails}
        end={{ x: 1, y: 0 }}
        start={{ x: 0, y: 0 }}
        style={StyleSheet.absoluteFill}
      />
      <VXText type={fontType.BC_16} weight={FONTS.bold} style={styles.text}>
        {text}
      </VXText>
      <View>
        <Image source={platformImages.ic_human} style={styles.speaker} />
        <Image source={platformImages.watch_video_banner} style={styles.play} />
      </View>
    </DimmingSurface>
  );
}

/**
 * `overflow` clips the gradient, which fills the banner, to the rounded corners. The play picture
 * is positioned against the lower left corner of the speaker's box and sticks out by 6 to the
 * left.
 */
const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(12),
    marginTop: normalize(24),
    borderWidth: 0.5,
    borderColor: COLORS.white,
    borderRadius: normalize(12),
    padding: normalize(16),
    overflow: 'hidden',
  },
  text: { flex: 1 },
  speaker: { width: normalize(52), height: normalize(52) },
  play: {
    position: 'absolute',
    left: -normalize(6),
    bottom: 0,
    width: normalize(22),
    height: normalize(22),
  },
});
