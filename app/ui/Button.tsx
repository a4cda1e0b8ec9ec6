/*
 * Draws the app's gradient buttons, one with a text or free content and one with an icon beside
 * its text. Both put their content into `GradientBox`, which draws the background and sets the
 * size, while the touchable inside handles presses. Properties left out fall back to a green
 * button with white text. In both, a spinner takes the place of the content while loading.
 */
import { normalize } from '@platform/core/screen';
import { ButtonBackground } from '@platform/ui/ButtonBackground';
import type { ReactNode } from 'react';
import {
  ActivityIndicator,
  type ImageSourcePropType,
  type ImageStyle,
  type Insets,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { type ButtonType, getGradColor } from './buttonColors';
import { Column } from './layout';
import { type FontType, type FontWeight, Text } from './Text';
import { TouchableView } from './TouchableView';
import { TextIcon } from './textRows';
import { COLORS } from './theme';

/**
 * The other types are passed to `ButtonBackground` as flat.
 */
const TYPES_WITH_EDGES: ReadonlySet<ButtonType> = new Set(['GREEN', 'YELLOW', 'PURPLE', 'WHITE']);

interface GradientBoxProps {
  type: ButtonType;
  fullWidth?: boolean;
  height?: number;
  borderRadius?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Box of a button: a gradient and, for `TYPES_WITH_EDGES`, a light upper and a dark lower edge. */
function GradientBox({ type, fullWidth, height, borderRadius, style, children }: GradientBoxProps) {
  // Later entries win, so the caller's `style` can override the height and the corner radius. The
  // view and its background get the same list, which keeps their shapes equal.
  const box: StyleProp<ViewStyle> = [
    styles.box,
    type === 'GRAY' && styles.grey,
    type === 'OPAQUE' && styles.outlined,
    fullWidth && styles.fullWidth,
    { height, borderRadius },
    style,
  ];
  return (
    <View style={box}>
      <ButtonBackground
        buttonStyle={box}
        colors={getGradColor(type)}
        isFlat={!TYPES_WITH_EDGES.has(type)}
      />
      {children}
    </View>
  );
}

/**
 * Only one kind of content is shown. The order is spinner, `text` with `subText`, `text` alone,
 * then `children`, so `children` appear only when both texts are empty or left out.
 */
export interface ButtonProps {
  type?: ButtonType;
  text?: string;
  subText?: string;
  fontSize?: number;
  fontWeight?: FontWeight;
  fontType?: FontType;
  textColor?: string;
  isLoading?: boolean;
  loaderColor?: string;
  /**
   * Blocks presses and is announced to screen readers. `GradientBox` doesn't receive it, so the
   * gradient stays that of `type`.
   */
  disabled?: boolean;
  onPress?: () => void;
  hitSlop?: Insets;
  fullWidth?: boolean;
  /**
   * Used as given. Only the default is passed through `normalize`, so callers scale their own
   * values. The same holds for `borderRadius`.
   */
  height?: number;
  borderRadius?: number;
  style?: StyleProp<ViewStyle>;
  /**
   * Falls back to `text`. A button that has only `children` needs its own label here.
   */
  accessibilityLabel?: string;
  children?: ReactNode;
}

export function Button({
  type = 'GREEN',
  text,
  subText,
  fontSize = 12,
  fontWeight = 'semibold',
  fontType,
  textColor = COLORS.White,
  isLoading,
  loaderColor = COLORS.White,
  disabled,
  onPress,
  hitSlop,
  fullWidth = false,
  height = normalize(36),
  borderRadius = normalize(10),
  style,
  accessibilityLabel = text,
  children,
}: ButtonProps) {
  const label = { fontType, color: textColor, textAlign: 'center' } as const;
  // The shadow is only for white on green, and only for a text without a `subText`. Otherwise this
  // is false, which React Native ignores in a style.
  const raised = textColor === COLORS.White && type === 'GREEN' && styles.raisedLabel;
  const content = () => {
    if (isLoading) {
      return <ActivityIndicator color={loaderColor} />;
    }
    // Has to come before the check of `text`, which would otherwise return first and drop the
    // second line. The second line has two thirds of the size: 12 gives 8.
    if (subText) {
      return (
        <Column contentGravity="center" padding={16}>
          <Text {...label} fontSize={fontSize} weight={fontWeight}>
            {text}
          </Text>
          <Text {...label} fontSize={fontSize / 1.5} weight="light">
            {subText}
          </Text>
        </Column>
      );
    }
    if (text) {
      return (
        <Text {...label} fontSize={fontSize} weight={fontWeight} style={raised}>
          {text}
        </Text>
      );
    }
    // Can be undefined, which leaves a button with just its background.
    return children;
  };
  return (
    <GradientBox {...{ type, fullWidth, height, borderRadius, style }}>
      <TouchableView
        accessibilityLabel={accessibilityLabel}
        aria-busy={Boolean(isLoading)}
        aria-disabled={Boolean(disabled)}
        disabled={disabled}
        hitSlop={hitSlop}
        onPress={onPress}
        style={styles.touchable}
      >
        {content()}
      </TouchableView>
    </GradientBox>
  );
}

interface ButtonIconProps {
  type?: ButtonType;
  text?: string;
  icon?: ImageSourcePropType;
  /**
   * Replaces the default as a whole, so a custom style has to bring its own width and height.
   */
  iconStyle?: StyleProp<ImageStyle>;
  fontSize?: number;
  fontWeight?: FontWeight;
  textColor?: string;
  isLoading?: boolean;
  loaderColor?: string;
  onPress?: () => void;
  fullWidth?: boolean;
  height?: number;
  borderRadius?: number;
  style?: StyleProp<ViewStyle>;
}

/**
 * `fontSize` has to stand before `iconStyle` in the parameters, because the default icon is a
 * square with that side, 14 by 14 if neither is given. While loading, the touchable isn't rendered
 * at all, so `onPress` can't be called.
 */
export function ButtonIcon({
  type = 'GREEN',
  text,
  icon,
  fontSize = 14,
  iconStyle = { width: fontSize, height: fontSize },
  fontWeight = 'semibold',
  textColor = COLORS.White,
  isLoading,
  loaderColor = COLORS.White,
  onPress,
  fullWidth,
  height = normalize(40),
  borderRadius = normalize(10),
  style,
}: ButtonIconProps) {
  return (
    <GradientBox {...{ type, fullWidth, height, borderRadius, style }}>
      {isLoading ? (
        <ActivityIndicator color={loaderColor} />
      ) : (
        <TouchableView accessibilityLabel={text} onPress={onPress} style={styles.touchable}>
          <TextIcon
            text={text}
            weight={fontWeight}
            fontSize={fontSize}
            textColor={textColor}
            iconUrl={icon}
            iconStyle={iconStyle}
            containerStyle={styles.centred}
          />
        </TouchableView>
      )}
    </GradientBox>
  );
}

/**
 * `overflow` cuts the gradient off at the rounded corners. `flex: 1` stretches the touchable over
 * the box, so presses beside the text count too.
 */
const styles = StyleSheet.create({
  box: { minWidth: normalize(80), justifyContent: 'center', overflow: 'hidden' },
  fullWidth: { flexGrow: 1, width: '100%' },
  touchable: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: normalize(8),
  },
  centred: { justifyContent: 'center' },
  // The gradient ends transparent. Without this colour, the button would be invisible on white.
  grey: { backgroundColor: '#ECEDF0' },
  outlined: { borderWidth: 1, borderColor: COLORS.White2 },
  raisedLabel: {
    textShadowColor: 'rgba(0, 62, 30, 0.45)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 1,
  },
});
