/*
 * Draws the "OR" line and the button for signing in with one tap, in colours from the login
 * configuration. The parent decides whether it is shown and whether it reacts.
 */
import { KivoraPlatform } from '@platform/core/registry';
import { normalize } from '@platform/core/screen';
import { FONTS } from '@platform/ui/theme';
import { fontType, VXText } from '@platform/ui/VXText';
import { Pressable, StyleSheet } from 'react-native';

interface Props {
  enabled: boolean;
  /**
   * Changes only the look. A dimmed button still reacts to presses unless `enabled` is false, so
   * the parent has to set both.
   */
  dimmed: boolean;
  onPress: () => void;
}

export function OneTapButton({ enabled, dimmed, onPress }: Props) {
  // The configuration must contain this object whenever the button is rendered, because
  // destructuring undefined would throw.
  const { btnColor, btnTextColor } = KivoraPlatform.getLoginConfig().truecallerConfig;
  return (
    <>
      <VXText type={fontType.BC_12} style={styles.or}>
        OR
      </VXText>
      <Pressable
        accessibilityRole="button"
        disabled={!enabled}
        onPress={onPress}
        style={[styles.button, { backgroundColor: btnColor }, dimmed && styles.dimmed]}
      >
        <VXText color={btnTextColor} type={fontType.BC_14} weight={FONTS.semiBold}>
          Sign in with one tap
        </VXText>
      </Pressable>
    </>
  );
}

const styles = StyleSheet.create({
  or: { lineHeight: normalize(18), marginVertical: normalize(5), textAlign: 'center' },
  button: {
    height: normalize(44),
    borderRadius: normalize(10),
    alignItems: 'center',
    justifyContent: 'center',
  },
  dimmed: { opacity: 0.5 },
});
