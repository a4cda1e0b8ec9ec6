/*
 * Draws a text field with an optional title, floating label, end icon and error text. The text
 * lives in this component's state: typing and the clearing cross both go through `setText`, and an
 * effect then reports the new text to the parent. The parent therefore sets the text only at the
 * start, through `defaultValue`. Focus is tracked too, because it decides the frame's colour, the
 * placeholder and the floating label.
 */
import { type ReactNode, type Ref, useEffect, useState } from 'react';
import {
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  TextInput as SystemTextInput,
  type TextInputProps as SystemTextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { useTheme } from '../theme/context';
import { responsivePX } from '../theme/responsivePX';
import { Icon } from './Icon';
import { Text } from './Text';

export interface TextInputProps extends Omit<SystemTextInputProps, 'style' | 'value'> {
  /** Reference to the native text field, for example to focus it. */
  ref?: Ref<SystemTextInput>;
  /**
   * Also the label for screen readers, before `placeholder`, unless `accessibilityLabel` is
   * passed.
   */
  title?: string;
  /**
   * Keeps the placeholder visible as a small label on the frame, while the field is focused or has
   * text.
   */
  placeholderToTop?: boolean;
  placeholderStyle?: StyleProp<TextStyle>;
  /**
   * Called with the text after the first render and after every change. Also called when another
   * function is passed, so pass the same one on every render.
   */
  onChangeText?: (text: string) => void;
  /**
   * An empty string counts as no error.
   */
  errorText?: string;
  /** Icon at the right end, instead of the cross that clears the field. */
  iconImg?: ImageSourcePropType;
  iconStyle?: StyleProp<ImageStyle>;
  /**
   * Without it, `iconImg` is a plain image that doesn't react to touches.
   */
  onIconPress?: () => void;
  /**
   * Takes precedence over the background of the theme.
   */
  backgroundColor?: string;
  textInputStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  /** Shown before the text. */
  children?: ReactNode;
}

export function TextInput({
  ref,
  title,
  placeholder,
  placeholderToTop = false,
  placeholderStyle,
  defaultValue = '',
  onChangeText,
  errorText,
  editable = true,
  iconImg,
  iconStyle,
  onIconPress,
  backgroundColor,
  textInputStyle,
  style,
  children,
  onFocus,
  onBlur,
  ...field
}: TextInputProps) {
  const { colors, icons, typography, textInputProps = {} } = useTheme();
  // Used for the first render only; a later `defaultValue` has no effect.
  const [text, setText] = useState(defaultValue);
  const [isFocused, setFocused] = useState(false);
  // One place reports every change, so the cross needs no call of its own. With "Ann" as the
  // default, the parent gets "Ann" after the first render, and "" after a press on the cross.
  useEffect(() => onChangeText?.(text), [text, onChangeText]);

  // The two special colours are taken out because they are not style properties. What remains in
  // `frame` goes to the view as its style.
  const { focusedBorderColor, errorBorderColor, ...frame } = textInputProps.containerStyle ?? {};
  const background = backgroundColor ?? frame.backgroundColor;
  const restingBorder = frame.borderColor ?? colors.primaryText;
  const focusBorder = isFocused ? (focusedBorderColor ?? colors.primary) : restingBorder;
  // The error colour beats the focus colour, which beats the resting one. A focused field with an
  // error has the error colour; when the error goes, it turns to the focus colour, and after blur
  // to the resting one.
  const borderColor = errorText ? (errorBorderColor ?? colors.errorRed) : focusBorder;
  return (
    <View style={[textInputProps.style, style]}>
      {title ? (
        <Text style={styles.title} variant="h4Medium">
          {title}
        </Text>
      ) : null}
      <View style={[styles.box, { backgroundColor: background }]}>
        <View style={[styles.frame, frame, { borderColor }]}>
          {children}
          <SystemTextInput
            allowFontScaling={false}
            accessibilityLabel={title ?? placeholder}
            placeholderTextColor={colors.secondaryText}
            selectionColor={colors.primary}
            {...field}
            ref={ref}
            editable={editable}
            onBlur={(event) => {
              // The caller's handler was taken out of `field`, so it has to be called here in
              // addition to the state update.
              setFocused(false);
              onBlur?.(event);
            }}
            onChangeText={setText}
            onFocus={(event) => {
              setFocused(true);
              onFocus?.(event);
            }}
            placeholder={isFocused ? '' : placeholder}
            style={[
              styles.text,
              { color: colors.primaryText },
              typography[text ? 'h3Bold' : 'h3Regular'],
              textInputProps.textInputStyle,
              textInputStyle,
            ]}
            value={text}
          />
          {iconImg ? (
            <Icon imageStyle={iconStyle} onPress={onIconPress} src={iconImg} variant="s" />
          ) : null}
          {!iconImg && editable && text ? (
            <Icon
              accessibilityLabel="Clear"
              hitSlopValue={12}
              imageStyle={iconStyle}
              onPress={() => setText('')}
              src={icons.cross}
              variant="xxxs"
            />
          ) : null}
        </View>
        {placeholderToTop && (isFocused || text) ? (
          <Text
            style={[
              styles.floating,
              { backgroundColor: background ?? colors.background },
              textInputProps.placeholderStyle,
              placeholderStyle,
            ]}
            variant="h4Medium"
          >
            {placeholder}
          </Text>
        ) : null}
      </View>
      {errorText ? (
        <Text color="errorRed" role="alert" style={styles.error} variant="h4Regular">
          {errorText}
        </Text>
      ) : null}
    </View>
  );
}

/**
 * The top padding of `box` makes room for the floating label, which starts at the top of the box
 * and so overlaps the frame's upper border. The label needs its own background to hide that line
 * behind its text.
 */
const styles = StyleSheet.create({
  title: { marginBottom: responsivePX(4) },
  box: { paddingTop: responsivePX(9) },
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: responsivePX(8),
    minHeight: responsivePX(48),
    borderWidth: 1,
    borderRadius: responsivePX(8),
    paddingHorizontal: responsivePX(12),
  },
  text: {
    flex: 1,
    minWidth: 0,
    padding: 0,
    includeFontPadding: false,
    // The colour of the frame already shows the focus, so the browser's outline is hidden.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  floating: {
    position: 'absolute',
    top: 0,
    left: responsivePX(8),
    paddingHorizontal: responsivePX(8),
  },
  error: { marginTop: responsivePX(4) },
});
