/*
 * Draws a round button with only an icon. The label isn't visible and serves accessibility, so
 * each caller has to pass one that makes sense by itself.
 */
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { LineIcon, type LineIconName } from '@platform/ui/LineIcon';
import { RippleSurface } from '@platform/ui/touchables';
import { StyleSheet } from 'react-native';

interface RoundButtonProps {
  label: string;
  name: LineIconName;
  onPress: () => void;
}

export function RoundButton({ label, name, onPress }: RoundButtonProps) {
  return (
    <RippleSurface
      accessibilityLabel={label}
      hitSlop={normalize(6)}
      onPress={onPress}
      style={styles.round}
    >
      <LineIcon name={name} size={normalize(16)} />
    </RippleSurface>
  );
}

/**
 * The radius is half of the side length, 17 of 34; change them together or the button stops being
 * a circle.
 */
const styles = StyleSheet.create({
  round: {
    alignSelf: 'flex-start',
    alignItems: 'center',
    justifyContent: 'center',
    width: normalize(34),
    height: normalize(34),
    borderWidth: 1,
    borderColor: '#6B4E99',
    borderRadius: normalize(17),
    backgroundColor: PALETTE.sheet,
  },
});
