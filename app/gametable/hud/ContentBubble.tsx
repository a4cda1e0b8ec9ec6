/*
 * Puts a bordered box around `content` and a small rotated square on its top or bottom edge as the
 * arrow. The arrow is positioned absolutely, so the box alone gives the bubble its size, and both
 * get the same colours to look like one shape.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

interface Props {
  content: ReactNode;
  arrowPosition?: 'top' | 'bottom';
  arrowHorizontallyCentered?: boolean;
  /**
   * This and `arrowPositionFromRight` have no effect if `arrowHorizontallyCentered` is set.
   */
  arrowPositionFromLeft?: number;
  arrowPositionFromRight?: number;
  backgroundColor?: string;
  borderColor?: string;
  containerStyle?: StyleProp<ViewStyle>;
  arrowStyle?: StyleProp<ViewStyle>;
}

/** Speech bubble with an arrow. */
export function ContentBubble({
  content,
  arrowPosition = 'bottom',
  arrowHorizontallyCentered = false,
  arrowPositionFromLeft,
  arrowPositionFromRight,
  backgroundColor = '#111835ee',
  borderColor = '#5F259F',
  containerStyle,
  arrowStyle,
}: Props) {
  const colours = { backgroundColor, borderColor };
  const place = arrowHorizontallyCentered
    ? styles.centred
    : { left: arrowPositionFromLeft, right: arrowPositionFromRight };
  return (
    <View>
      <View style={[styles.arrow, styles[arrowPosition], colours, place, arrowStyle]} />
      <View style={[styles.box, colours, containerStyle]}>{content}</View>
    </View>
  );
}

/**
 * Shifting the square by half its side puts its centre on the bubble's edge. Standing on its
 * corner, it sticks out by half its diagonal: 12 × √2 / 2, about 8.5.
 */
const ARROW = 12;

const styles = StyleSheet.create({
  box: { borderWidth: 2, borderRadius: 11 },
  arrow: { position: 'absolute', width: ARROW, height: ARROW, transform: [{ rotate: '135deg' }] },
  centred: { alignSelf: 'center' },
  // The arrow is a rotated square. The corner between these two borders is its tip.
  top: { top: -ARROW / 2, borderBottomWidth: 2, borderLeftWidth: 2 },
  bottom: { bottom: -ARROW / 2, borderTopWidth: 2, borderRightWidth: 2 },
});
