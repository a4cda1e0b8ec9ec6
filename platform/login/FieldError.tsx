/*
 * Renders the message that belongs to an input field, or nothing at all if the text is undefined
 * or empty, so that no margin is left under a field without a problem.
 */
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { fontType, VXText } from '@platform/ui/VXText';
import { StyleSheet } from 'react-native';

export function FieldError({ text, testID }: { text?: string; testID?: string }) {
  return text ? (
    <VXText
      accessibilityRole="alert"
      color={PALETTE.warning}
      style={styles.text}
      testID={testID}
      type={fontType.BC_12}
    >
      {text}
    </VXText>
  ) : null;
}

const styles = StyleSheet.create({
  text: { lineHeight: normalize(18), marginTop: normalize(8) },
});
