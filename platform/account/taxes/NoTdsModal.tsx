/*
 * Shows a bottom sheet with a heading and a description about the tax-free amount. Both texts come
 * from the tax configuration, not from the app's translations, so their wording can change without
 * touching this component. The sheet keeps no state and leaves closing to the `onClose` it
 * receives.
 */
import type { DialogProps } from '@platform/core/area';
import { normalize } from '@platform/core/screen';
import { BottomSheet } from '@platform/ui/BottomSheet';
import { CloseButton } from '@platform/ui/CloseIcon';
import { COLORS } from '@platform/ui/colors';
import { LineIcon } from '@platform/ui/LineIcon';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';
import { StyleSheet, View } from 'react-native';
import { sheetStyles } from './sheetStyles';
import { tdsConfig } from './tdsConfig';

/** Explains up to which amount no tax (TDS) is deducted. */
export default function NoTdsModal({ onClose }: DialogProps<'NO_TDS'>) {
  // Without a `taxFreeAmount` in the configuration both texts are undefined. The sheet then still
  // opens, with its icon and close button but no text, instead of failing on the missing object.
  const { noTdsPopupHeading, noTdsPopupDescription } = tdsConfig().taxFreeAmount ?? {};
  return (
    <BottomSheet style={sheetStyles.sheet}>
      <View style={sheetStyles.head}>
        <LineIcon name="info-circle" size={normalize(20)} />
        <VXText style={sheetStyles.title} type={fontType.BC_16} weight={FONTS.semiBold}>
          {noTdsPopupHeading}
        </VXText>
        <CloseButton onPress={onClose} size={normalize(32)} />
      </View>
      <VXText color={COLORS.white9} style={styles.text} type={fontType.BC_12}>
        {noTdsPopupDescription}
      </VXText>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ text: { lineHeight: normalize(18) } });
