/*
 * Draws a fixed question with an underlined link below it. The caller supplies the link's label
 * and action, which lets the package screen point to a website and the store screen to a store
 * page.
 */
import { PALETTE } from '@device/views/palette';
import { textsOf } from '@platform/config/languages';
import { normalize } from '@platform/core/screen';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXLinkText, VXText } from '@platform/ui/VXText';
import { StyleSheet, View } from 'react-native';

/** Link to another way to get the update, in case the main button doesn't work. */
export function ManualLink({ label, onPress }: { label: string; onPress: () => void }) {
  // `onPress` goes straight to the link, so any tracking has to happen in the caller's handler.
  return (
    <View style={styles.block}>
      <VXText color={PALETTE.quiet} type={fontType.BC_12}>
        {textsOf('appUpdate')('facingIssue')}
      </VXText>
      <VXLinkText
        color={PALETTE.link}
        onPress={onPress}
        style={styles.link}
        type={fontType.BC_12}
        weight={FONTS.semiBold}
      >
        {label}
      </VXLinkText>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', marginTop: normalize(24) },
  link: { padding: normalize(4), textDecorationLine: 'underline' },
});
