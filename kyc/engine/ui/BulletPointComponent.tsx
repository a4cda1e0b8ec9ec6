/*
 * Lays out one list item as a row: a marker at the start and a text that takes the remaining
 * width, so a long text wraps beside the marker and not under it.
 */
import { responsivePX } from '@kyc/base/theme/responsivePX';
import type { TextVariant } from '@kyc/base/theme/theme';
import { Text } from '@kyc/base/ui/Text';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

export interface BulletPointProps {
  bulletPoint?: string;
  /** Default "h4Regular". */
  textVariant?: TextVariant;
  /** Replaces the bullet. */
  icon?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
}

export function BulletPointComponent({
  bulletPoint,
  textVariant = 'h4Regular',
  icon,
  containerStyle,
}: BulletPointProps) {
  // `??` falls back to the bullet only for null or undefined, so an `icon` of `false` gives a row
  // without a marker.
  return (
    <View style={[styles.row, containerStyle]}>
      {icon ?? <Text variant={textVariant}>•</Text>}
      <Text style={styles.text} variant={textVariant}>
        {bulletPoint}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: responsivePX(8) },
  text: { flex: 1 },
});
