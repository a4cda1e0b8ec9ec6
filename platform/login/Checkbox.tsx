/*
 * Draws a checkbox whose value belongs to its parent. A press only calls `onPress`; the green fill
 * and the tick follow `checked`, so nothing changes on the screen until the parent passes the new
 * value back.
 */
import { normalize } from '@platform/core/screen';
import { COLORS } from '@platform/ui/colors';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

interface Props {
  checked: boolean;
  /**
   * Read out by screen readers but not drawn. Visible words have to come in `children`.
   */
  label: string;
  onPress: () => void;
  testID?: string;
  /** Shown beside the box. A press on it also changes the checkbox. */
  children?: ReactNode;
}

export function Checkbox({ checked, label, onPress, testID, children }: Props) {
  return (
    <Pressable
      accessibilityLabel={label}
      accessibilityRole="checkbox"
      aria-checked={checked}
      hitSlop={normalize(12)}
      onPress={onPress}
      style={styles.row}
      testID={testID}
    >
      <View style={[styles.box, checked && styles.checked]}>{checked ? <Tick /> : null}</View>
      {children}
    </Pressable>
  );
}

/**
 * The path uses a grid of 24 units that is scaled down to `normalize(14)`, so the stroke of 3.4
 * comes out at about 2 (3.4 × 14 / 24).
 */
export function Tick({ color = COLORS.white }: { color?: string }) {
  return (
    <Svg width={normalize(14)} height={normalize(14)} viewBox="0 0 24 24">
      <Path
        d="M5 12l5 5L20 7"
        fill="none"
        stroke={color}
        strokeWidth={3.4}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  box: {
    width: normalize(20),
    height: normalize(20),
    borderRadius: normalize(5),
    borderWidth: 1.5,
    borderColor: COLORS.white6,
    alignItems: 'center',
    justifyContent: 'center',
  },
  checked: { backgroundColor: '#01A959', borderColor: '#01A959' },
});
