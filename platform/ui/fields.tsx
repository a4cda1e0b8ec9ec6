/*
 * Builds labelled form fields from one private frame, `Field`, which stacks the label, a bordered
 * box and an optional line below. The exported variants fill its slots: an editable input with
 * messages, a read-only field with a file button, and a whole field that acts as a button. None of
 * them stores the text: it comes in as `value`, and edits go out through a callback.
 */
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import type { ReactNode } from 'react';
import {
  Image,
  type ImageSourcePropType,
  StyleSheet,
  TextInput as SystemTextInput,
  type TextInputProps,
  View,
} from 'react-native';
import { FONTS } from './theme';
import { RippleSurface } from './touchables';
import { GradContainerButton } from './typedButtons';
import { fontType, VXText } from './VXText';

/**
 * `allowFontScaling` stands before the spread, so a caller can turn it on again. The caller's
 * style comes last in the array and wins over the basic one.
 */
export function TextInput({ style, ...rest }: TextInputProps) {
  return <SystemTextInput allowFontScaling={false} {...rest} style={[styles.input, style]} />;
}

interface FieldProps {
  label: string;
  hint?: string;
  value?: string;
  leftIcon?: ImageSourcePropType;
}

/**
 * `right` is placed inside the box after the input, `below` under the box.
 */
interface FrameProps extends FieldProps {
  inputProps?: TextInputProps;
  right?: ReactNode;
  below?: ReactNode;
}

/**
 * `inputProps` is spread after the field's own props, so it can override even `value` or the
 * placeholder. Its style is picked out and merged again, because the later `style` prop would
 * otherwise discard it. As `value` defaults to '', the input is controlled: typed text stays only
 * if the parent passes it back.
 */
function Field({ label, hint, value = '', leftIcon, inputProps, right, below }: FrameProps) {
  return (
    <View style={styles.field}>
      <VXText color="#C0C9DB" type={fontType.BC_10}>
        {label}
      </VXText>
      <View style={styles.box}>
        {leftIcon && <Image source={leftIcon} style={styles.icon} />}
        <TextInput
          accessibilityLabel={label}
          placeholder={hint}
          placeholderTextColor="#8A96B1"
          value={value}
          {...inputProps}
          style={[styles.text, inputProps?.style]}
        />
        {right}
      </View>
      {below}
    </View>
  );
}

interface LabelInputProps extends FieldProps {
  /**
   * An `onChangeText` in `inputProps` takes precedence over this.
   */
  handleTextChange?: (text: string) => void;
  /** Label of a small button at the right end of the field. */
  rightViewText?: string;
  /**
   * Called by the small button, so it has no effect without `rightViewText`.
   */
  onPress?: () => void;
  /**
   * Can appear together with `info`, in which case the error comes first. An empty text shows
   * nothing.
   */
  error?: string;
  info?: string;
  inputProps?: TextInputProps;
}

export function LabelInput({
  handleTextChange,
  rightViewText,
  onPress,
  error,
  info,
  inputProps,
  ...field
}: LabelInputProps) {
  return (
    <Field
      {...field}
      below={
        <>
          {error ? (
            <VXText color="#D14B54" role="alert" type={fontType.BC_10}>
              {error}
            </VXText>
          ) : null}
          {info ? (
            <VXText color="#009A4B" type={fontType.BC_10}>
              {info}
            </VXText>
          ) : null}
        </>
      }
      inputProps={{ onChangeText: handleTextChange, ...inputProps }}
      right={
        rightViewText ? (
          <RippleSurface hitSlop={normalize(12)} onPress={onPress}>
            <VXText color="#009A4B" type={fontType.BC_12}>
              {rightViewText}
            </VXText>
          </RippleSurface>
        ) : null
      }
    />
  );
}

interface LabelInputFileProps extends FieldProps {
  rightViewText: string;
  /** Called by the button that selects a file. */
  onPress?: () => void;
  validation?: string;
  /**
   * Shown only together with a `validation` text, in front of it.
   */
  validationTick?: ReactNode;
}

export function LabelInputFile({
  rightViewText,
  onPress,
  validation,
  validationTick,
  ...field
}: LabelInputFileProps) {
  // The input can't be edited by typing, so its text changes only when the parent passes a new
  // `value`, for example after a file was picked.
  return (
    <Field
      {...field}
      below={
        validation ? (
          <View style={styles.row}>
            {validationTick}
            <VXText color="#009A4B" type={fontType.BC_10}>
              {validation}
            </VXText>
          </View>
        ) : null
      }
      inputProps={{ editable: false }}
      right={
        <GradContainerButton
          colors={['#6651BD', '#3B2E8B']}
          containerStyle={styles.pick}
          onPress={onPress}
        >
          <VXText type={fontType.BC_12}>{rightViewText}</VXText>
        </GradContainerButton>
      }
    />
  );
}

/** Button that looks like an input field. */
export function LabelInputButton({ onPress, ...field }: FieldProps & { onPress?: () => void }) {
  // The inner view ignores touches, so that a tap reaches the surrounding `RippleSurface` and not
  // the text input. The label is repeated for screen readers because the surface is the element
  // that is pressed.
  return (
    <RippleSurface accessibilityLabel={field.label} onPress={onPress}>
      <View style={styles.untouchable}>
        <Field {...field} inputProps={{ editable: false }} />
      </View>
    </RippleSurface>
  );
}

/**
 * `flex: 1` with `minWidth: 0` lets the input take the space that the icon and the right slot
 * leave over, and shrink rather than push them out of the box.
 */
const styles = StyleSheet.create({
  // Removes Android's default padding, which cuts off the text in a low field.
  input: { padding: 0, includeFontPadding: false, fontFamily: FONTS.regular },
  field: { gap: normalize(4), marginVertical: normalize(8) },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderColor: '#E2E6ED',
    borderRadius: normalize(4),
    paddingHorizontal: normalize(12),
    paddingVertical: normalize(14),
  },
  icon: { width: normalize(16), height: normalize(16), resizeMode: 'contain' },
  text: {
    flex: 1,
    minWidth: 0,
    marginHorizontal: normalize(8),
    fontSize: normalize(12),
    color: PALETTE.ink,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: normalize(4) },
  pick: { minHeight: normalize(26) },
  untouchable: { pointerEvents: 'none' },
});
