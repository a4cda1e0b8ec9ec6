/*
 * Builds buttons from the pressable areas in `touchables`. The gradient ones share a pattern: a
 * clipped box, a `ButtonBackground` as its first child, and the label or content after it.
 * `getStyle` turns a button type into a gradient, a label colour and a box. The caller's styles
 * come after the built-in ones and so override them, and the same list goes to both the pressable
 * and its background, so the two have to change together. `VXButton` and `RippleGradientButton`
 * guard against quick repeated presses; the others pass each press on.
 */
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import type { ReactNode } from 'react';
import {
  Image,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { ButtonBackground, type Gradient } from './ButtonBackground';
import { COLORS } from './colors';
import { FONTS } from './theme';
import { DebouncedButton, RippleSurface } from './touchables';
import { type FontType, fontType, VXText } from './VXText';

/**
 * Callers use the keys, but the values are what `BUTTON_COLORS` is indexed by: `buttonType.YELLOW`
 * is `'YELLOW_FILLED'`.
 */
export const buttonType = {
  YELLOW: 'YELLOW_FILLED',
  GREEN: 'GREEN_FILLED',
  LIGHTGREEN: 'LIGHT_GREEN_FILLED',
  PRIMARYGREEN: 'PRIMARY_GREEN_FILLED',
  PURPLE: 'PURPLE_FILLED',
  GRAY_OL: 'GRAY_OUTLINED',
  NONE: 'NONE',
} as const;
type ButtonType = (typeof buttonType)[keyof typeof buttonType];

interface ButtonColors {
  gradient: Gradient;
  /**
   * If missing, `GradButton` passes no colour and `VXText` decides, as with the type `NONE`.
   */
  labelColor?: string;
}

/**
 * The `Record` demands an entry for each type, so a value added to `buttonType` is a type error
 * until it has colours here.
 */
const BUTTON_COLORS: Record<ButtonType, ButtonColors> = {
  YELLOW_FILLED: { gradient: ['#FBEA00', '#F9B600'], labelColor: '#C04800' },
  GREEN_FILLED: { gradient: ['#00CA82', '#009A4B'], labelColor: '#FDFDFD' },
  LIGHT_GREEN_FILLED: { gradient: [PALETTE.act, PALETTE.actDark], labelColor: '#FFFFFF' },
  PRIMARY_GREEN_FILLED: { gradient: ['#45A55A', '#2F7E2D'], labelColor: '#FFFFFF' },
  PURPLE_FILLED: { gradient: ['#6848EC', '#3F21B8'], labelColor: '#FFFFFF' },
  GRAY_OUTLINED: { gradient: ['#FFFFFF', '#FFFFFF'], labelColor: PALETTE.ink },
  NONE: { gradient: ['#FFFFFF', '#FFFFFF'] },
};
/**
 * For buttons without a type. The gradient equals that of `YELLOW_FILLED`, but the label is white
 * instead of `#C04800`, so leaving out the type isn't the same as choosing yellow.
 */
const DEFAULT_COLORS: ButtonColors = { gradient: ['#FBEA00', '#F9B600'], labelColor: '#FFFFFF' };

/**
 * Called during render, because `styles` is defined further down and doesn't exist yet while the
 * module is loading.
 */
function getStyle(type?: ButtonType): ButtonColors & { box: StyleProp<ViewStyle> } {
  // Without a type, `type && …` is undefined, and so is the lookup of a value that isn't in the
  // table; `??` gives both the default colours.
  const buttonColors = (type && BUTTON_COLORS[type]) ?? DEFAULT_COLORS;
  // For the other types the second entry is false, which React Native ignores in a style list.
  return { ...buttonColors, box: [styles.typed, type === buttonType.GRAY_OL && styles.outlined] };
}

const RIPPLE = 'rgba(0, 0, 0, .32)';

interface TypedProps {
  buttonType?: ButtonType;
  /** Replaces the gradient of the button type. */
  colors?: Gradient;
  /**
   * Follows the box of the type, so a `borderRadius` given here replaces the built-in one, on the
   * pressable and on the background.
   */
  containerStyle?: StyleProp<ViewStyle>;
  onPress?: () => void;
  /**
   * `VXButton` uses its text if this is missing; the other buttons pass it on as it is.
   */
  accessibilityLabel?: string;
}

interface VXButtonProps extends TypedProps {
  text: string;
  style?: StyleProp<TextStyle>;
  /**
   * Applied only while the button is disabled, and last, so it also overrides `containerStyle`.
   */
  disabledStyle?: StyleProp<ViewStyle>;
  /** If missing, the button is disabled. */
  isEnabled?: boolean;
}

/** Ignores a press that comes less than 2 s after the previous one. */
export function VXButton({
  text,
  buttonType: type,
  colors,
  containerStyle,
  disabledStyle,
  style,
  isEnabled = false,
  onPress,
  accessibilityLabel = text,
}: VXButtonProps) {
  // The label colour of the type isn't taken here; the text gets its colour from `style` or from
  // `VXText`.
  const { box, gradient } = getStyle(type);
  const label = <VXText style={style}>{text}</VXText>;
  // A plain view has no press handling, so `onPress` can't run. It keeps the box, and with it the
  // minimum size and padding, but has no gradient, so `colors` has no effect here. Because the two
  // branches have different root elements, React mounts the button anew when `isEnabled` changes,
  // and the press guard is then created anew too.
  if (!isEnabled) {
    return (
      <View
        accessible
        accessibilityLabel={accessibilityLabel}
        accessibilityRole="button"
        aria-disabled={true}
        style={[box, containerStyle, disabledStyle]}
      >
        {label}
      </View>
    );
  }
  // `withRipple` selects `RippleSurface`; without it `DebouncedButton` would render a
  // `DimmingSurface`, which gets no `rippleColor`. The background has to stay before the label,
  // because later siblings are drawn on top.
  return (
    <DebouncedButton
      accessibilityLabel={accessibilityLabel}
      onPress={onPress}
      rippleColor={RIPPLE}
      style={[box, containerStyle]}
      withRipple
    >
      <ButtonBackground buttonStyle={[box, containerStyle]} colors={colors ?? gradient} />
      {label}
    </DebouncedButton>
  );
}

interface GradButtonProps extends TypedProps {
  text: string;
  buttonStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<TextStyle>;
}

/**
 * `buttonStyle` is merged after `containerStyle` and wins where both set a property. `buttonType`
 * stays in `rest`, because the container needs it for the gradient and the box.
 */
export function GradButton({ text, buttonStyle, style, containerStyle, ...rest }: GradButtonProps) {
  // The container doesn't colour its children, so the label colour is looked up here. It follows
  // the type even if `colors` replaces the gradient.
  const { labelColor } = getStyle(rest.buttonType);
  return (
    <GradContainerButton {...rest} containerStyle={[containerStyle, buttonStyle]}>
      <VXText color={labelColor} style={style}>
        {text}
      </VXText>
    </GradContainerButton>
  );
}

interface GradContainerButtonProps extends TypedProps {
  buttonContainer?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/**
 * Takes any content instead of a text. `buttonContainer` comes last and overrides both the box and
 * `containerStyle`. There is no press guard, so work that must not start twice needs its own, such
 * as `useSlowPress`.
 */
export function GradContainerButton({
  buttonType: type,
  colors,
  containerStyle,
  buttonContainer,
  onPress,
  accessibilityLabel,
  children,
}: GradContainerButtonProps) {
  const { box, gradient } = getStyle(type);
  return (
    <RippleSurface
      accessibilityLabel={accessibilityLabel}
      onPress={onPress}
      rippleColor={RIPPLE}
      style={[box, containerStyle, buttonContainer]}
    >
      <ButtonBackground
        buttonStyle={[box, containerStyle, buttonContainer]}
        colors={colors ?? gradient}
      />
      {children}
    </RippleSurface>
  );
}

interface LinearGradientButtonProps {
  colors: Gradient;
  containerStyle?: StyleProp<ViewStyle>;
  text: string;
  textStyle?: StyleProp<TextStyle>;
  onPress?: () => void;
}

/**
 * Has no button type: the gradient is required, and the ripple colour is the default of
 * `RippleSurface`. `textStyle` comes after the centring and can replace it.
 */
export function LinearGradientButton({
  colors,
  containerStyle,
  text,
  textStyle,
  onPress,
}: LinearGradientButtonProps) {
  return (
    <RippleSurface onPress={onPress} style={[styles.pill, containerStyle]}>
      <ButtonBackground buttonStyle={[styles.pill, containerStyle]} colors={colors} />
      <VXText type={fontType.BC_14} weight={FONTS.semiBold} style={[styles.centred, textStyle]}>
        {text}
      </VXText>
    </RippleSurface>
  );
}

interface RippleGradientButtonProps {
  onPress?: () => void;
  topColor?: string;
  bottomColor?: string;
  rippleColor?: string;
  customButtonStyle?: StyleProp<ViewStyle>;
  customContentStyle?: StyleProp<ViewStyle>;
  disabled?: boolean;
  /** If true, a disabled button is grey. Otherwise it keeps its colours. */
  showDisabledStyle?: boolean;
  accessibilityLabel?: string;
  children?: ReactNode;
}

/**
 * `rest` carries `onPress`, `rippleColor` and `accessibilityLabel`. A missing `rippleColor`
 * travels on as undefined, which lets the default in `RippleSurface` apply.
 */
export function RippleGradientButton({
  topColor = COLORS.gradientButtonTop,
  bottomColor = COLORS.gradientButtonBottom,
  customButtonStyle,
  customContentStyle,
  disabled,
  showDisabledStyle,
  children,
  ...rest
}: RippleGradientButtonProps) {
  // Grey needs both flags. With `disabled` alone the result is `[topColor, bottomColor]`; with
  // both it is the grey pair, even if the caller has set `topColor`.
  const colors: Gradient =
    disabled && showDisabledStyle ? [COLORS.concrete, COLORS.alto2] : [topColor, bottomColor];
  // `disabled` passes through `DebouncedButton` and `RippleSurface` to `Pressable`, which then
  // ignores presses. The look of the button doesn't block anything by itself.
  return (
    <DebouncedButton
      {...rest}
      disabled={disabled}
      style={[styles.round, customButtonStyle]}
      withRipple
    >
      <ButtonBackground buttonStyle={[styles.round, customButtonStyle]} colors={colors} />
      <View style={[styles.roundContent, customContentStyle]}>{children}</View>
    </DebouncedButton>
  );
}

interface IconButtonProps {
  mode?: 'text' | 'outlined' | 'contained';
  icon?: ImageSourcePropType;
  /**
   * Tints the whole icon. If missing, the picture keeps its own colours.
   */
  iconColor?: string;
  buttonStyle?: StyleProp<ViewStyle>;
  text: string;
  fontSize?: FontType;
  textStyle?: StyleProp<TextStyle>;
  onPress?: () => void;
}

export function IconButton({
  mode = 'text',
  icon,
  iconColor,
  buttonStyle,
  text,
  fontSize,
  textStyle,
  onPress,
}: IconButtonProps) {
  // The mode also affects the ripple. The border of `outlined` and the background of `contained`
  // count as visible edges, so `RippleSurface` clips the ripple and draws it in the foreground. In
  // the mode `text` it does neither, unless `buttonStyle` adds such an edge.
  return (
    <RippleSurface
      onPress={onPress}
      style={[
        styles.iconButton,
        mode === 'outlined' && styles.outlined,
        mode === 'contained' && styles.contained,
        buttonStyle,
      ]}
    >
      {icon && <Image source={icon} style={styles.icon} tintColor={iconColor} />}
      <VXText type={fontSize} style={textStyle}>
        {text}
      </VXText>
    </RippleSurface>
  );
}

/**
 * `as const` keeps the literal type `'center'`; as a plain string it wouldn't fit the style types
 * when spread below. It centres children, whereas `styles.centred` aligns the lines of a text.
 */
const centred = { alignItems: 'center', justifyContent: 'center' } as const;

/**
 * `overflow: 'hidden'` in `typed`, `pill` and `round` does more than cut the gradient at the
 * corners: `RippleSurface` takes it as a sign of visible edges and moves the ripple to the
 * foreground. Without it the ripple would be drawn behind the children, and so behind the
 * gradient. `minHeight` and `minWidth` let a box grow with its label.
 */
const styles = StyleSheet.create({
  typed: {
    ...centred,
    minHeight: normalize(35),
    minWidth: normalize(80),
    paddingHorizontal: normalize(4),
    borderRadius: normalize(6),
    overflow: 'hidden',
  },
  outlined: { borderWidth: 0.5, borderColor: '#C0C9DB' },
  centred: { textAlign: 'center' },
  pill: { ...centred, borderRadius: normalize(80), overflow: 'hidden' },
  round: { borderRadius: normalize(120), overflow: 'hidden' },
  roundContent: {
    ...centred,
    flexDirection: 'row',
    borderRadius: normalize(50),
    marginHorizontal: normalize(12),
    marginVertical: normalize(10),
  },
  iconButton: {
    ...centred,
    flexDirection: 'row',
    gap: normalize(8),
    minHeight: normalize(36),
    paddingHorizontal: normalize(12),
    borderRadius: normalize(10),
  },
  icon: { width: normalize(18), height: normalize(18) },
  contained: { backgroundColor: COLORS.purple18 },
});
