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
import { formatEdit, type InputFormat } from './inputFormat';
import { useConfiguredStyles } from './useConfiguredStyles';

export interface HeaderTextInputProps extends Omit<SystemTextInputProps, 'style' | 'value'> {
  /** Label on the frame, shown while the field is focused or has text. */
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  titleContainerStyle?: StyleProp<ViewStyle>;
  /** Fixed text at the start of the field. `onChangeText` gets the text without it. */
  prefix?: string;
  /**
   * Unlike in React Native, a later change replaces the text in the field. So the parent can
   * correct the input.
   */
  defaultValue?: string;
  /**
   * Corrects typed and pasted text before `maxLength` applies. Use it for all numbers, because
   * people paste them with blanks. Can't be combined with `prefix`.
   */
  format?: InputFormat;
  /** Called after each edit, and with "" when the user presses the cross. */
  onChangeText?: (text: string) => void;
  /** Background of the label. Default: the theme's background. */
  backgroundColor?: string;
  /** Variant of the entered text. Default "h3Bold". */
  textVariant?: TextVariant;
  /** Variant of the placeholder. Default "h3Regular". */
  placeHolderTextVariant?: TextVariant;
  errorText?: string;
  /** Icon at the right end. Only shown if the field has text and is not editable. */
  iconImg?: ImageSourcePropType;
  iconStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  /** Applies to the box around the field. */
  style?: StyleProp<ViewStyle>;
  textInputStyle?: StyleProp<TextStyle>;
}

export function HeaderTextInput({
  title,
  titleStyle,
  titleContainerStyle,
  prefix = '',
  defaultValue = '',
  format,
  maxLength,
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
  const { props: configured = {}, style: configuredStyle } = useConfiguredStyles().textInput ?? {};
  const [text, setText] = useResettableState(prefix + defaultValue);
  const [isFocused, setFocused] = useState(false);

  const change = (shown: string) => {
    setText(shown);
    onChangeText?.(shown.replace(prefix, ''));
  };
  const restingBorder = configured.notFocusedBorderColor ?? colors.primaryText;
  const border = isFocused ? (configured.focusedBorderColor ?? colors.primary) : restingBorder;
  const isFilled = text !== '' && text !== prefix;
  const background = backgroundColor ?? colors.background;
  return (
    <View style={[styles.container, { backgroundColor: colors.background }, containerStyle]}>
      {!configured.disableHeaderText && title && (isFocused || text) ? (
        <View style={[styles.title, { backgroundColor: background }, titleContainerStyle]}>
          <Text
            color={errorText ? 'errorRed' : 'tertiaryText'}
            style={titleStyle}
            variant="h4Medium"
          >
            {title}
          </Text>
        </View>
      ) : null}
      {configured.showTitle && (
        <Text style={{ color: configured.titleColor }} variant="h4Medium">
          {title}
        </Text>
      )}
      <View style={[style, styles.box]}>
        <SystemTextInput
          allowFontScaling={false}
          accessibilityLabel={title ?? placeholder}
          placeholderTextColor={configured.placeholderColor ?? colors.secondaryText}
          selectionColor={configured.pointerColor ?? colors.primary}
          {...field}
          editable={editable}
          maxLength={format ? undefined : maxLength}
          onBlur={(event) => {
            setFocused(false);
            onBlur?.(event);
          }}
          onChangeText={(edited) =>
            change(
              format ? formatEdit(edited, text, format, maxLength) : withPrefix(edited, prefix),
            )
          }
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

/**
 * Puts the prefix back if the user has deleted it. A field that contains only the prefix becomes
 * empty.
 */
function withPrefix(edited: string, prefix: string): string {
  if (edited === prefix) {
    return '';
  }
  return edited.startsWith(prefix) ? edited : prefix + edited;
}

/** Like `useState`, but the state is reset whenever `given` changes. */
function useResettableState(given: string) {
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
    // The colour of the frame already shows the focus, so the browser's outline is hidden.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  // Wider spacing, because users compare the number with their card digit by digit.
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
