/*
 * Shows a picture, a message and a button in a centred column. The caller supplies both texts, but
 * the target of the button is fixed: a press opens the `KYC_UPDATE` route. The component keeps no
 * state.
 */
import { navigate } from '@platform/core/navigation';
import { KycRoutes } from '@platform/core/routes';
import { normalize } from '@platform/core/screen';
import { Image, StyleSheet, View } from 'react-native';
import { CdnImages } from './CdnImages';
import { COLORS, FONTS } from './theme';
import { RippleGradientButton } from './typedButtons';
import { fontType, VXText } from './VXText';

/** In place of what a player gets only once he has shown who he is. */
export function VerifyDuplicateUser({ message, bText }: { message: string; bText: string }) {
  // `bText` is both the visible label and the accessibility label, so screen readers announce what
  // is on the button.
  return (
    <View style={styles.column}>
      <Image source={{ uri: CdnImages.verifyDuplicateUser }} style={styles.picture} />
      <VXText style={styles.message} type={fontType.BC_14}>
        {message}
      </VXText>
      <RippleGradientButton
        accessibilityLabel={bText}
        bottomColor={COLORS.green1}
        onPress={() => navigate(KycRoutes.KYC_UPDATE)}
        topColor={COLORS.green9}
      >
        <VXText type={fontType.BC_14} weight={FONTS.semiBold}>
          {bText}
        </VXText>
      </RippleGradientButton>
    </View>
  );
}

/**
 * React Native can't take the size of a remote image from its URI, so `picture` must set width and
 * height or nothing would show.
 */
const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: normalize(16), padding: normalize(32) },
  picture: { width: normalize(64), height: normalize(64) },
  message: { textAlign: 'center' },
});
