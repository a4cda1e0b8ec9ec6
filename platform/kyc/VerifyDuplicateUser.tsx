/*
 * Asks the player to verify their identity, with a picture, a message and a button that opens the
 * KYC check. The button is also exported alone, for places that bring their own layout and text
 * size. Its busy state comes from `useSlowPress`, which wraps the opening of the check.
 */
import { normalize } from '@platform/core/screen';
import { CdnImages } from '@platform/ui/CdnImages';
import { COLORS } from '@platform/ui/colors';
import { Image } from '@platform/ui/Image';
import { FONTS } from '@platform/ui/theme';
import { useSlowPress } from '@platform/ui/touchables';
import { RippleGradientButton } from '@platform/ui/typedButtons';
import { type FontType, fontType, VXText } from '@platform/ui/VXText';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { openKyc } from './kycCheck';

/** Shown instead of content that only players with a verified identity can use. */
export function VerifyDuplicateUser({ message, bText }: { message: string; bText: string }) {
  return (
    <View style={styles.column}>
      <Image source={{ uri: CdnImages.verifyDuplicateUser }} style={styles.picture} />
      <VXText style={styles.message} type={fontType.BC_14}>
        {message}
      </VXText>
      <VerifyButton text={bText} type={fontType.BC_14} />
    </View>
  );
}

export function VerifyButton({ text, type }: { text: string; type: FontType }) {
  // The arrow function keeps the press event away from `openKyc`, which is called without
  // arguments.
  const { isBusy, press } = useSlowPress(() => openKyc());
  // While the button is busy, its text is transparent and the spinner lies over it. The
  // accessibility label is set on the button itself, so its name doesn't depend on the visible
  // text.
  return (
    <RippleGradientButton
      accessibilityLabel={text}
      bottomColor={COLORS.green1}
      onPress={press}
      topColor={COLORS.green9}
    >
      <VXText style={isBusy && styles.waiting} type={type} weight={FONTS.semiBold}>
        {text}
      </VXText>
      {isBusy && (
        <ActivityIndicator
          accessibilityLabel="Loading"
          color={COLORS.white}
          size="small"
          style={StyleSheet.absoluteFill}
        />
      )}
    </RippleGradientButton>
  );
}

/**
 * The sizes are computed once, when the module loads, and don't follow a later change of the
 * screen.
 */
const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: normalize(16), padding: normalize(32) },
  picture: { width: normalize(64), height: normalize(64) },
  message: { textAlign: 'center' },
  // The hidden text keeps the button's width while the spinner is visible.
  waiting: { opacity: 0 },
});
