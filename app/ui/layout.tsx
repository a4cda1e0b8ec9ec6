/*
 * Turns short layout props into flexbox views. `Row` and `Column` choose the default alignment,
 * `boxStyle` translates the shared props into one style object, and the caller's `style` comes
 * last, so it can override everything before it. Sizes are used as given, so callers normalize
 * them first; only `EmptyView` scales its own.
 */
import { normalize } from '@platform/core/screen';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';

export interface BoxProps {
  /** Alignment on the cross axis. */
  gravity?: ViewStyle['alignItems'];
  /** Distribution along the main axis. */
  contentGravity?: ViewStyle['justifyContent'];
  /** Fills the space that is left in the parent. All numbers except 0 mean the same as `true`. */
  flex?: boolean | number;
  fillWidth?: boolean;
  fillHeight?: boolean;
  padding?: number;
  gap?: number;
  margin?: number;
  marginHorizontal?: number;
  marginVertical?: number;
  backgroundColor?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/**
 * Props whose names equal their style keys, so `boxStyle` can copy them without a branch for each.
 */
const OPTIONAL = [
  'padding',
  'gap',
  'margin',
  'marginHorizontal',
  'marginVertical',
  'backgroundColor',
] as const;

/**
 * Has no defaults for the alignment: the calling component has to supply them. The result is a new
 * object each time, which lets `Column` add its own fields to it.
 */
export function boxStyle(props: BoxProps): ViewStyle {
  const style: ViewStyle = {
    alignItems: props.gravity,
    justifyContent: props.contentGravity,
  };
  // Leaves the basis at the size of the content, whereas `flex: 1` would start from 0.
  if (props.flex) {
    style.flexGrow = 1;
    style.flexShrink = 1;
  }
  if (props.fillWidth) {
    style.width = '100%';
  }
  if (props.fillHeight) {
    style.height = '100%';
  }
  for (const key of OPTIONAL) {
    if (props[key]) {
      Object.assign(style, { [key]: props[key] });
    }
  }
  return style;
}

export function Row({
  gravity = 'center',
  contentGravity = 'space-between',
  style,
  children,
  ...options
}: BoxProps) {
  const box = boxStyle({ gravity, contentGravity, ...options });
  return <View style={[styles.row, box, style]}>{children}</View>;
}

export interface ColumnProps extends BoxProps {
  paddingHorizontal?: number;
  paddingVertical?: number;
  borderRadius?: number;
  pointerEvents?: ViewProps['pointerEvents'];
}

export function Column({
  gravity = 'stretch',
  contentGravity = 'flex-start',
  paddingHorizontal,
  paddingVertical,
  borderRadius,
  pointerEvents,
  style,
  children,
  ...options
}: ColumnProps) {
  const box = boxStyle({ gravity, contentGravity, ...options });
  // Compares with undefined, so that 0 counts here. With a `padding` of 10, a `paddingHorizontal`
  // of 0 leaves padding only above and below.
  if (paddingHorizontal !== undefined) {
    box.paddingHorizontal = paddingHorizontal;
  }
  if (paddingVertical !== undefined) {
    box.paddingVertical = paddingVertical;
  }
  if (borderRadius !== undefined) {
    box.borderRadius = borderRadius;
  }
  if (pointerEvents) {
    box.pointerEvents = pointerEvents;
  }
  return <View style={[styles.column, box, style]}>{children}</View>;
}

interface EmptyViewProps {
  /** Width, or height if `isVertical`, in design units. */
  space?: number;
  isVertical?: boolean;
  fill?: number;
}

/**
 * Works as a fixed gap through `space`, or as a spring through `fill`: with `fill` at 1 and no
 * space, it takes the room its siblings leave and pushes them apart.
 */
export function EmptyView({ space = 0, isVertical = false, fill }: EmptyViewProps) {
  const size = normalize(space);
  return <View style={[isVertical ? { height: size } : { width: size }, { flexGrow: fill }]} />;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  column: { flexDirection: 'column' },
});
