import { normalize } from '@platform/core/screen';
import { CdnImages } from '@platform/ui/CdnImages';
import { COLORS, FONTS } from '@platform/ui/theme';
import { RippleGradientButton } from '@platform/ui/typedButtons';
import { type FontType, fontType, VXText } from '@platform/ui/VXText';
import { Image, StyleSheet, View } from 'react-native';
import { openKyc } from './kycCheck';

/** In place of what a player gets only once he has shown who he is. */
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
  return (
    <RippleGradientButton
      accessibilityLabel={text}
      bottomColor={COLORS.green1}
      onPress={() => void openKyc()}
      topColor={COLORS.green9}
    >
      <VXText type={type} weight={FONTS.semiBold}>
        {text}
      </VXText>
    </RippleGradientButton>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: normalize(16), padding: normalize(32) },
  picture: { width: normalize(64), height: normalize(64) },
  message: { textAlign: 'center' },
});
