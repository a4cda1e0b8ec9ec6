/*
 * Draws a button in the theme's colours, as a row of icon, title and extra content. `usePress`
 * wraps the caller's `onPress` and supplies the busy state, which swaps that row for a loader.
 * Theme, state and caller styles are merged into one `face`, which is drawn on a gradient or on a
 * plain view, depending on the theme and variant.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import {
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  type TouchableOpacityProps,
  View,
  type ViewStyle,
} from 'react-native';
import { useTheme } from '../theme/context';
import { responsivePX } from '../theme/responsivePX';
import type { TextVariant } from '../theme/theme';
import { ButtonLoader } from './ButtonLoader';
import { Icon } from './Icon';
import { Text } from './Text';
import { type PressAction, usePress } from './usePress';

export type ButtonVariant = 'primaryButton' | 'secondaryButton' | 'tertiaryButton';

export interface ButtonProps extends Omit<TouchableOpacityProps, 'onPress'> {
  /** Default "primaryButton". "tertiaryButton" looks the same, but never has a gradient. */
  buttonVariant?: ButtonVariant;
  /** While `onPress` is running, shows a loader and ignores further presses. */
  showLoader?: boolean;
  title?: string;
  /** Default "h3Bold". */
  titleVariant?: TextVariant;
  iconImg?: ImageSourcePropType;
  onPress?: PressAction;
  buttonStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  /** Shown after the title. */
  children?: ReactNode;
}

export function Button({
  buttonVariant = 'primaryButton',
  showLoader = false,
  title,
  titleVariant = 'h3Bold',
  iconImg,
  disabled,
  onPress,
  buttonStyle,
  titleStyle,
  children,
  ...touchable
}: ButtonProps) {
  const { colors, buttonProps, lGButtonProps } = useTheme();
  // The touchable gets `press` instead of the caller's `onPress`, so that presses go through the
  // busy logic.
  const { isBusy, press } = usePress(onPress, showLoader);
  const isSecondary = buttonVariant === 'secondaryButton';
  // Disabled buttons are translucent. The dark label of the primary button would be unreadable
  // then.
  const enabledLabelColor = isSecondary ? colors.secondaryBtnText : colors.primaryBtnText;
  // With `OstraTheme`, a disabled primary button has a white label instead of the nearly black
  // one. A secondary button keeps its label colour.
  const labelColor = disabled && !isSecondary ? colors.primaryText : enabledLabelColor;
  // Later entries win: the theme's button style overrides the basic look, and `buttonStyle`
  // overrides everything, even the 0.6 opacity of a disabled button.
  const face = [
    styles.face,
    {
      borderColor: colors.primary,
      backgroundColor: isSecondary ? colors.secondaryCtaBackground : colors.primary,
    },
    buttonProps?.style,
    disabled && styles.disabled,
    buttonStyle,
  ];
  // The minimum height in `face` keeps the button from collapsing when the loader replaces the
  // content. An empty title renders no text element.
  const content = isBusy ? (
    <ButtonLoader color={labelColor} />
  ) : (
    <>
      {iconImg && <Icon imageStyle={styles.icon} src={iconImg} variant="xxs" />}
      {title ? (
        <Text
          style={[styles.title, { color: labelColor }, buttonProps?.titleStyle, titleStyle]}
          variant={titleVariant}
        >
          {title}
        </Text>
      ) : null}
      {children}
    </>
  );
  // `touchable` is spread after the defaults, so a caller can replace the label or role, but
  // before `disabled` and `onPress`, which it can't replace. The title stays the accessibility
  // label while the loader hides the text.
  return (
    <TouchableOpacity
      accessibilityLabel={title}
      accessibilityRole="button"
      aria-busy={isBusy}
      aria-disabled={disabled ?? false}
      activeOpacity={0.8}
      {...touchable}
      disabled={disabled}
      onPress={press}
    >
      {lGButtonProps && buttonVariant === 'primaryButton' ? (
        <LinearGradient {...lGButtonProps} style={face}>
          {content}
        </LinearGradient>
      ) : (
        <View style={face}>{content}</View>
      )}
    </TouchableOpacity>
  );
}

/**
 * The radius of 100 is far more than half of the minimum height of 48, so the ends are fully
 * round.
 */
const styles = StyleSheet.create({
  face: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: responsivePX(48),
    borderWidth: 1,
    borderRadius: responsivePX(100),
    paddingHorizontal: responsivePX(16),
  },
  disabled: { opacity: 0.6 },
  icon: { marginRight: responsivePX(4) },
  title: { textAlign: 'center' },
});
