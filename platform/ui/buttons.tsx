/*
 * Builds buttons from a pressable surface, a gradient background, a label or children, and in some
 * of them a spinner. The gradient variants choose colours and label styles from their props and
 * pass them to `GradientSurface`, which draws the background below the content. Whether a button
 * is disabled, in progress or loading is up to the caller on each render. A spinner alone doesn't
 * block presses: the caller must also disable the button or, where the prop exists, set
 * `inProgress`.
 */
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import type { ReactNode } from 'react';
import {
  ActivityIndicator,
  Keyboard,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type TouchableOpacityProps,
  type ViewStyle,
} from 'react-native';
import { ButtonBackground, type Gradient } from './ButtonBackground';
import { COLORS } from './colors';
import { FONTS } from './theme';
import { DimmingSurface, usePressGuard } from './touchables';
import { Text } from './VXText';

/**
 * Two equal stops give a plain colour, so buttons without a visible gradient can use the same
 * background component.
 */
const DISABLED: Gradient = ['#3A2858', '#3A2858'];
const WHITE: Gradient = ['#FFFFFF', '#FFFFFF'];
const ACT: Gradient = [PALETTE.act, PALETTE.actDark];
const PRIMARY: Gradient = [COLORS.primaryColorHighlighted, COLORS.primaryColorHighlighted];
const PRIMARY_DISABLED: Gradient = [COLORS.promoBackground, COLORS.promoBackground];

interface GradientSurfaceProps extends TouchableOpacityProps {
  colors: Gradient;
  /** Without light and shadow. */
  isFlat?: boolean;
}

/**
 * Pressable area with a `ButtonBackground`. The base of all buttons in this file except
 * `BorderedButton`.
 */
function GradientSurface({ colors, isFlat, children, ...surface }: GradientSurfaceProps) {
  // The style goes both to the surface and to the background, which gets it as `buttonStyle`. The
  // background comes before the children so that they are drawn on top of it.
  return (
    <DimmingSurface {...surface}>
      <ButtonBackground buttonStyle={surface.style} colors={colors} isFlat={isFlat} />
      {children}
    </DimmingSurface>
  );
}

interface SpinnerProps {
  showLoader?: boolean;
  loaderColor?: string;
}

/**
 * The spinner is positioned absolutely at the right edge, so the label doesn't move when it
 * appears or goes.
 */
function Spinner({ showLoader, loaderColor = COLORS.white }: SpinnerProps) {
  return showLoader ? (
    <ActivityIndicator
      accessibilityLabel="Loading"
      color={loaderColor}
      size="small"
      style={styles.spinner}
    />
  ) : null;
}

interface BorderedButtonProps {
  buttonLabel: string;
  onButtonPress?: () => void;
  customContainerStyle?: StyleProp<ViewStyle>;
  customLabelStyle?: StyleProp<TextStyle>;
}

export function BorderedButton({
  buttonLabel,
  onButtonPress,
  customContainerStyle,
  customLabelStyle,
}: BorderedButtonProps) {
  // Has no disabled state. `alignSelf` in the base style keeps the button as wide as its label
  // instead of stretching it across a column.
  return (
    <DimmingSurface
      activeOpacity={0.4}
      onPress={onButtonPress}
      style={[styles.bordered, customContainerStyle]}
    >
      <Text style={[styles.borderedLabel, customLabelStyle]}>{buttonLabel}</Text>
    </DimmingSurface>
  );
}

interface PrimaryButtonProps {
  buttonLabel: string;
  onPress?: () => void;
  /** Opacity while the button is pressed. */
  opacity?: number;
  customStyle?: StyleProp<ViewStyle>;
  customLabelStyle?: StyleProp<TextStyle>;
  /**
   * Blocks presses and also switches to the flat, disabled colours.
   */
  isButtonDisabled?: boolean;
}

/** Ignores a press that comes less than 2 s after the previous one. */
export function PrimaryButton({ onPress, ...props }: PrimaryButtonProps) {
  // `onPress` comes after the spread and is the guarded version. No spinner props are passed on,
  // so this variant never shows a loader.
  return <PrimaryButtonWithLoader {...props} onPress={usePressGuard(onPress)} />;
}

/** Hides the keyboard before it calls `onPress`. */
export function PrimaryButtonWithLoader({
  buttonLabel,
  onPress,
  opacity = 0.5,
  customStyle,
  customLabelStyle,
  isButtonDisabled,
  ...spinner
}: PrimaryButtonProps & SpinnerProps) {
  return (
    <GradientSurface
      activeOpacity={opacity}
      colors={isButtonDisabled ? PRIMARY_DISABLED : PRIMARY}
      disabled={isButtonDisabled}
      isFlat={isButtonDisabled}
      onPress={() => {
        // Runs even without an `onPress`. `PrimaryButton` guards only the callback it passes in,
        // so a press that its guard ignores still hides the keyboard.
        Keyboard.dismiss();
        onPress?.();
      }}
      style={[styles.primary, customStyle]}
    >
      <Text
        style={[
          styles.primaryLabel,
          isButtonDisabled && styles.primaryDisabledLabel,
          customLabelStyle,
        ]}
      >
        {buttonLabel}
      </Text>
      <Spinner {...spinner} />
    </GradientSurface>
  );
}

interface GradientButtonProps {
  buttonLabel: string;
  onButtonPress?: () => void;
  customButtonContainerStyle?: StyleProp<ViewStyle>;
  customLabelStyle?: StyleProp<TextStyle>;
  disabled?: boolean;
  testID?: string;
}

export function PrimaryGradientButton({
  buttonLabel,
  onButtonPress,
  customButtonContainerStyle,
  customLabelStyle,
  disabled,
  isPrivate,
  testID,
}: GradientButtonProps & { isPrivate?: boolean }) {
  // `disabled` wins over `isPrivate` when the colours are chosen below. A private button also
  // loses the text shadow but keeps the label colour of `styles.label`, so a different colour has
  // to come from `customLabelStyle`.
  const enabled = isPrivate ? WHITE : COLORS.gradientButtonDefault;
  return (
    <GradientSurface
      colors={disabled ? DISABLED : enabled}
      disabled={disabled}
      isFlat={disabled}
      onPress={onButtonPress}
      style={[styles.gradient, customButtonContainerStyle]}
      testID={testID}
    >
      <Text
        style={[
          styles.label,
          !isPrivate && !disabled && styles.raised,
          disabled && styles.disabledLabel,
          customLabelStyle,
        ]}
      >
        {buttonLabel}
      </Text>
    </GradientSurface>
  );
}

export function PrimaryGradientButtonWithLoader({
  buttonLabel,
  onButtonPress,
  customButtonContainerStyle,
  customLabelStyle,
  disabled,
  showLoader,
  rightComponent,
  testID,
}: GradientButtonProps & { showLoader?: boolean; rightComponent?: ReactNode }) {
  // When disabled, this variant keeps its colours and fades as a whole, label and `rightComponent`
  // included. The opacity is last in the style list, so it overrides one set in
  // `customButtonContainerStyle`.
  return (
    <GradientSurface
      colors={ACT}
      disabled={disabled}
      onPress={onButtonPress}
      style={[styles.gradient, customButtonContainerStyle, disabled && { opacity: 0.3 }]}
      testID={testID}
    >
      <Text style={[styles.label, styles.raised, customLabelStyle]}>{buttonLabel}</Text>
      {rightComponent}
      <Spinner showLoader={showLoader} />
    </GradientSurface>
  );
}

interface GradientButtonWithLoaderProps extends GradientButtonProps, SpinnerProps {
  /**
   * Also used while `inProgress` is set, as long as the button is not disabled.
   */
  enabledGradientArray?: Gradient;
  disableGradientArray?: Gradient;
  customDisabledLabelStyle?: StyleProp<TextStyle>;
  /** Ignores presses without looking disabled. */
  inProgress?: boolean;
}

/** Usual main button of the platform's screens and dialogs. */
export function GradientButtonWithLoader({
  buttonLabel,
  onButtonPress,
  customButtonContainerStyle,
  enabledGradientArray = COLORS.gradientButtonDefault,
  disableGradientArray = DISABLED,
  customLabelStyle,
  customDisabledLabelStyle,
  disabled = false,
  inProgress = false,
  showLoader,
  loaderColor,
  testID = buttonLabel,
}: GradientButtonWithLoaderProps) {
  // `disabled` changes colours, light and label, while `inProgress` only stops presses. With both
  // set, the button looks disabled. `customLabelStyle` applies only to the enabled look and
  // `customDisabledLabelStyle` only to the disabled one. `testID` falls back to the label, so two
  // buttons with the same label share an id unless one is given.
  return (
    <GradientSurface
      accessibilityLabel={buttonLabel}
      aria-busy={showLoader}
      colors={disabled ? disableGradientArray : enabledGradientArray}
      disabled={disabled || inProgress}
      isFlat={disabled}
      onPress={onButtonPress}
      style={[styles.gradient, customButtonContainerStyle]}
      testID={testID}
    >
      <Text
        style={[
          styles.label,
          disabled
            ? [styles.disabledLabel, customDisabledLabelStyle]
            : [styles.raised, customLabelStyle],
        ]}
      >
        {buttonLabel}
      </Text>
      <Spinner {...{ showLoader, loaderColor }} />
    </GradientSurface>
  );
}

interface CustomGradientButtonProps extends SpinnerProps {
  onButtonPress?: () => void;
  customButtonContainerStyle?: StyleProp<ViewStyle>;
  gradientArray?: Gradient;
  disabled?: boolean;
  inProgress?: boolean;
  /**
   * The content is free and may hold no text, such as a lone icon, so the name for screen readers
   * is passed separately.
   */
  accessibilityLabel?: string;
  children?: ReactNode;
}

export function CustomGradientButtonWithLoader({
  onButtonPress,
  customButtonContainerStyle,
  gradientArray = COLORS.gradientButtonDefault,
  disabled,
  inProgress,
  showLoader,
  loaderColor,
  accessibilityLabel,
  children,
}: CustomGradientButtonProps) {
  // `disabled` fades the whole button to 0.35, whatever opacity the caller's style has;
  // `inProgress` blocks presses without fading. A `loaderColor` left undefined still gives a white
  // spinner, because the default in `Spinner` applies to undefined.
  return (
    <GradientSurface
      accessibilityLabel={accessibilityLabel}
      colors={gradientArray}
      disabled={disabled || inProgress}
      onPress={onButtonPress}
      style={[styles.gradient, customButtonContainerStyle, disabled && { opacity: 0.35 }]}
    >
      {children}
      <Spinner {...{ showLoader, loaderColor }} />
    </GradientSurface>
  );
}

/**
 * Shared by `primary` and `gradient`: centres the content and puts additions such as
 * `rightComponent` beside the label, not below it.
 */
const row = { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' } as const;

/**
 * `overflow: 'hidden'` in `primary` and `gradient` clips the background to the rounded corners.
 * Styles from callers come after these in the lists above, so they can override them.
 */
const styles = StyleSheet.create({
  spinner: { position: 'absolute', right: normalize(20) },
  bordered: {
    alignSelf: 'flex-start',
    borderRadius: normalize(2),
    borderWidth: 0.5,
    borderColor: COLORS.grey8,
  },
  borderedLabel: { fontSize: normalize(12), lineHeight: normalize(16), color: COLORS.black1 },
  primary: {
    ...row,
    borderRadius: normalize(10),
    overflow: 'hidden',
  },
  primaryLabel: {
    paddingVertical: normalize(12),
    paddingHorizontal: normalize(6),
    fontFamily: FONTS.semiBold,
    fontSize: normalize(12),
    color: COLORS.white,
  },
  primaryDisabledLabel: { color: '#41465D' },
  gradient: {
    ...row,
    paddingVertical: normalize(16),
    paddingHorizontal: normalize(12),
    borderRadius: normalize(10),
    overflow: 'hidden',
  },
  label: {
    textAlign: 'center',
    fontFamily: FONTS.semiBold,
    fontSize: normalize(16),
    lineHeight: normalize(24),
    color: COLORS.white,
  },
  raised: {
    textShadowColor: 'rgba(0, 62, 30, 0.45)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 1,
  },
  disabledLabel: { color: 'rgba(255, 255, 255, 0.45)' },
});
