/*
 * Shows a message beside the shared KYC button, between two thin lines; the button brings its own
 * action, so the caller supplies only texts and styles.
 */
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { VerifyButton } from '@platform/kyc/VerifyDuplicateUser';
import { fontType, VXText } from '@platform/ui/VXText';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

interface Props {
  message: string;
  bText: string;
  /**
   * Applied after the row's own style, so its values win where both set the same property.
   */
  customStyle?: StyleProp<ViewStyle>;
}

/** One-line request to complete the KYC. The page below it can be used without KYC. */
export function VerifyDuplicateUserMini({ message, bText, customStyle }: Props) {
  return (
    <View style={[styles.row, customStyle]}>
      <VXText style={styles.message} type={fontType.BC_12}>
        {message}
      </VXText>
      <VerifyButton text={bText} type={fontType.BC_12} />
    </View>
  );
}

/**
 * The message takes the width that the button leaves, so a long text wraps instead of pushing the
 * button out.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(12),
    paddingVertical: normalize(12),
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: PALETTE.line,
  },
  message: { flex: 1, lineHeight: normalize(18) },
});
