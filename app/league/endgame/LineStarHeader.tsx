/*
 * Draws a row in which the given title stands between two stars and two thin lines that fade out
 * towards the edges.
 */
import { lobbyImages } from '@app/assets/images';
import { Image } from '@app/ui/Image';
import { Row } from '@app/ui/layout';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

/**
 * Gold at zero opacity, so the faded end keeps its hue. The keyword `transparent` is black at zero
 * opacity and could darken the blend.
 */
const CLEAR = 'rgba(255, 186, 12, 0)';

/**
 * The gradient runs from left to right, so the order of `colors` decides which end fades.
 */
const Line = ({ colors }: { colors: readonly [string, string] }) => (
  <LinearGradient colors={colors} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.line} />
);

const Star = () => (
  <Image source={lobbyImages.singleStar} width={normalize(8)} height={normalize(8)} />
);

/** Title on the screen after a league game, between two golden lines. */
export function LineStarHeader({ children }: { children: ReactNode }) {
  return (
    <Row gap={normalize(8)}>
      <Line colors={[CLEAR, COLORS.Yellow3]} />
      <Star />
      {children}
      <Star />
      <Line colors={[COLORS.Yellow3, CLEAR]} />
    </Row>
  );
}

/**
 * Both lines take equal shares of the free width, which keeps the title centred.
 */
const styles = StyleSheet.create({ line: { flex: 1, height: 1 } });
