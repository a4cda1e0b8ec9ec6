import { normalize } from '@platform/core/screen';
import { openKyc } from '@platform/kyc/kycCheck';
import { COLORS, FONTS } from '@platform/ui/theme';
import { RippleGradientButton } from '@platform/ui/typedButtons';
import { fontType, VXText } from '@platform/ui/VXText';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

interface Props {
  message: string;
  bText: string;
  customStyle?: StyleProp<ViewStyle>;
}

/** Asks for an identity check in one line above what a player can still do without. */
export function VerifyDuplicateUserMini({ message, bText, customStyle }: Props) {
  return (
    <View style={[styles.row, customStyle]}>
      <VXText style={styles.message} type={fontType.BC_12}>
        {message}
      </VXText>
      <RippleGradientButton
        accessibilityLabel={bText}
        bottomColor={COLORS.green1}
        onPress={() => openKyc()}
        topColor={COLORS.green9}
      >
        <VXText type={fontType.BC_12} weight={FONTS.semiBold}>
          {bText}
        </VXText>
      </RippleGradientButton>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(12),
    paddingVertical: normalize(12),
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: '#48306C',
  },
  message: { flex: 1, lineHeight: normalize(18) },
});
