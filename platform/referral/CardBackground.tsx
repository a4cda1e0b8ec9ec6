/*
 * Wraps its children in a bordered, rounded box with a purple gradient.
 */
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

/** Gradient and border of the cards about referrals. */
export function CardBackground({ children }: { children: ReactNode }) {
  // The points are fractions of the card's size, so the gradient runs from the bottom left to the
  // top right corner at any size.
  return (
    <LinearGradient
      colors={['#34125F', PALETTE.brand]}
      end={{ x: 1, y: 0 }}
      start={{ x: 0, y: 1 }}
      style={styles.card}
    >
      {children}
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  card: {
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.12)',
    borderRadius: normalize(10),
    overflow: 'hidden',
  },
});
