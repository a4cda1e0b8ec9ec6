import { useTheme } from '@kyc/base/theme/context';
import { responsivePX } from '@kyc/base/theme/responsivePX';
import type { TextVariant } from '@kyc/base/theme/theme';
import { Icon } from '@kyc/base/ui/Icon';
import { Text } from '@kyc/base/ui/Text';
import { useState } from 'react';
import {
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  TextInput as SystemTextInput,
  type TextInputProps as SystemTextInputProps,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { useConfiguredLooks } from './useConfiguredLooks';

export interface HeaderTextInputProps extends Omit<SystemTextInputProps, 'style' | 'value'> {
  /** Floats on the frame while the field has the focus or holds text. */
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  titleContainerStyle?: StyleProp<ViewStyle>;
  /** Kept at the start of the field; never part of what `onChangeText` is told. */
  prefix?: string;
  /** Followed: a caller that rewrites the text hands it back here. */
  defaultValue?: string;
  /** After each edit and when the cross empties the field. */
  onChangeText?: (text: string) => void;
  /** Behind the floating title; default the theme's background. */
  backgroundColor?: string;
  /** Of the text; default "h3Bold". */
  textVariant?: TextVariant;
  /** Of the empty field; default "h3Regular". */
  placeHolderTextVariant?: TextVariant;
  errorText?: string;
  /** At the right end of a field that can't be edited. */
  iconImg?: ImageSourcePropType;
  iconStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  /** Of the box around the field. */
  style?: StyleProp<ViewStyle>;
  textInputStyle?: StyleProp<TextStyle>;
}

export function HeaderTextInput({
  title,
  titleStyle,
  titleContainerStyle,
  prefix = '',
  defaultValue = '',
  onChangeText,
  backgroundColor,
  placeholder,
  textVariant = 'h3Bold',
  placeHolderTextVariant = 'h3Regular',
  errorText,
  editable = true,
  iconImg,
  iconStyle,
  containerStyle,
  style,
  textInputStyle,
  onFocus,
  onBlur,
  ...field
}: HeaderTextInputProps) {
  const { colors, icons, typography } = useTheme();
  const { props: look = {}, style: configuredStyle } = useConfiguredLooks().textInput ?? {};
  const [text, setText] = useFollowed(prefix + defaultValue);
  const [isFocused, setFocused] = useState(false);

  const change = (shown: string) => {
    setText(shown);
    onChangeText?.(shown.replace(prefix, ''));
  };
  const restingBorder = look.notFocusedBorderColor ?? colors.primaryText;
  const border = isFocused ? (look.focusedBorderColor ?? colors.primary) : restingBorder;
  const isFilled = text !== '' && text !== prefix;
  const ground = backgroundColor ?? colors.background;
  return (
    <View style={[styles.container, { backgroundColor: colors.background }, containerStyle]}>
      {!look.disableHeaderText && title && (isFocused || text) ? (
        <View style={[styles.title, { backgroundColor: ground }, titleContainerStyle]}>
          <Text
            color={errorText ? 'errorRed' : 'tertiaryText'}
            style={titleStyle}
            variant="h4Medium"
          >
            {title}
          </Text>
        </View>
      ) : null}
      {look.showTitle && (
        <Text style={{ color: look.titleColor }} variant="h4Medium">
          {title}
        </Text>
      )}
      <View style={[style, styles.box]}>
        <SystemTextInput
          allowFontScaling={false}
          accessibilityLabel={title ?? placeholder}
          placeholderTextColor={look.placeholderColor ?? colors.secondaryText}
          selectionColor={look.pointerColor ?? colors.primary}
          {...field}
          editable={editable}
          onBlur={(event) => {
            setFocused(false);
            onBlur?.(event);
          }}
          onChangeText={(edited) => change(withPrefix(edited, prefix))}
          onFocus={(event) => {
            setFocused(true);
            onFocus?.(event);
          }}
          placeholder={isFocused ? '' : placeholder}
          style={[
            styles.field,
            { borderColor: errorText ? colors.errorRed : border, color: colors.primaryText },
            typography[text ? textVariant : placeHolderTextVariant],
            text !== '' && styles.filled,
            textInputStyle,
            configuredStyle,
          ]}
          value={text}
        />
        {isFilled && editable && (
          <TouchableOpacity
            accessibilityLabel="Clear"
            accessibilityRole="button"
            hitSlop={responsivePX(12)}
            onPress={() => {
              setText(prefix);
              onChangeText?.('');
            }}
            style={[styles.trailing, styles.clear, iconStyle]}
          >
            <Icon src={icons.cross} variant="xxxs" />
          </TouchableOpacity>
        )}
        {isFilled && !editable && iconImg && (
          <View style={[styles.trailing, iconStyle]}>
            <Icon src={iconImg} variant="s" />
          </View>
        )}
      </View>
      {errorText ? (
        <Text color="errorRed" role="alert" style={styles.error} variant="h4Regular">
          {errorText}
        </Text>
      ) : null}
    </View>
  );
}

/** A field that holds nothing but its prefix is emptied; whatever is typed comes after it. */
function withPrefix(edited: string, prefix: string): string {
  if (edited === prefix) {
    return '';
  }
  return edited.startsWith(prefix) ? edited : prefix + edited;
}

/** A state that starts anew whenever the given value becomes another one. */
function useFollowed(given: string) {
  const [source, setSource] = useState(given);
  const [value, setValue] = useState(given);
  if (given !== source) {
    setSource(given);
    setValue(given);
  }
  return [value, setValue] as const;
}

const styles = StyleSheet.create({
  container: { width: '100%' },
  title: {
    position: 'absolute',
    zIndex: 1,
    top: 0,
    left: responsivePX(8),
    paddingHorizontal: responsivePX(8),
  },
  box: { justifyContent: 'center', marginTop: responsivePX(10) },
  field: {
    minHeight: responsivePX(48),
    borderWidth: 1,
    borderRadius: responsivePX(8),
    padding: responsivePX(12),
    paddingRight: responsivePX(40),
    includeFontPadding: false,
    // The frame tells which field has the focus.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  // Numbers are compared with a card, sign by sign.
  filled: { letterSpacing: 1 },
  trailing: { position: 'absolute', right: responsivePX(12) },
  clear: {
    alignItems: 'center',
    justifyContent: 'center',
    width: responsivePX(20),
    height: responsivePX(20),
    borderRadius: responsivePX(10),
    backgroundColor: 'rgba(255, 255, 255, 0.14)',
  },
  error: { marginTop: responsivePX(4) },
});
