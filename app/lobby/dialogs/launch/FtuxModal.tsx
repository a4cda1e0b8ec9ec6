/*
 * Shows a card with a tag, a few lines that take turns, and a button, all drawn over a background
 * from `info`. The component keeps no state: `SlideLeftHoc` runs the change of lines by itself.
 * The backdrop, the cross and the button all end in the same `onClose`, so the caller can't tell
 * them apart.
 */
import type { LobbyDialogProps } from '@app/store/dialogs';
import { Button } from '@app/ui/Button';
import { Close } from '@app/ui/Close';
import { ModalContainer } from '@app/ui/dialogs/ModalContainer';
import { Image } from '@app/ui/Image';
import { LottieView } from '@app/ui/LottieView';
import { OverlayText } from '@app/ui/OverlayText';
import { normalize } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';
import { SlideLeftHoc } from './SlideLeftHoc';
import { TagText } from './TagText';

/**
 * Each text is also the React key of its line, so no two may be equal.
 */
const LINES = [
  'Emojis ke sath, laao game me jazbat!',
  'With Jeetne ka josh!',
  'Ya apni goti katne ka gham',
];

/** Announces the emojis. The caller supplies an image or an animation as the background. */
export default function FtuxModal({ info, onClose }: LobbyDialogProps<'FTUX_MODAL'>) {
  // The default tag replaces only an omitted `tagText`, not an empty one. If both sources are
  // given, the animation lies over the image, because it is drawn later.
  const { lottieSource, imageSource, tagText = 'New Launch' } = info;
  return (
    <ModalContainer isVisible onBackdropPress={onClose} containerStyle={styles.card}>
      {imageSource && <Image source={imageSource} resizeMode="cover" style={styles.background} />}
      {lottieSource && (
        <LottieView source={lottieSource} resizeMode="cover" style={styles.background} />
      )}
      <Close absolutePosition={styles.close} onPress={onClose} />
      <TagText tagText={tagText} />
      <View style={styles.content}>
        <SlideLeftHoc loop pause={false} slideDuration={2500} slideTransitionDuration={300}>
          {LINES.map((line) => (
            <OverlayText key={line} text={line} />
          ))}
        </SlideLeftHoc>
        <Button
          fullWidth
          borderRadius={normalize(4)}
          fontSize={14}
          fontWeight="semibold"
          height={normalize(40)}
          onPress={onClose}
          style={styles.button}
          text="Okay"
          type="GREEN"
        />
      </View>
    </ModalContainer>
  );
}

/**
 * The card, the background and the content share these corners. With a different radius, the edge
 * of one would show behind another.
 */
const RADIUS = normalize(20);
const rounded = { borderTopLeftRadius: RADIUS, borderTopRightRadius: RADIUS };

/**
 * The negative `top` lifts the cross above the card. The button's large top margin keeps the
 * middle of the card free, so that the background can be seen.
 */
const styles = StyleSheet.create({
  card: { ...rounded, backgroundColor: 'transparent' },
  background: { ...StyleSheet.absoluteFill, ...rounded, width: '100%', height: '100%' },
  close: { top: -normalize(60) },
  content: {
    ...rounded,
    alignItems: 'center',
    paddingHorizontal: normalize(16),
    paddingVertical: normalize(24),
  },
  button: { marginTop: normalize(220, 'height') },
});
