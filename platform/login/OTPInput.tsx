import { normalize } from '@platform/core/screen';
import { isIos } from '@platform/core/utils/build';
import { FONTS } from '@platform/ui/theme';
import { useRef } from 'react';
import { StyleSheet, TextInput, type TextInputKeyPressEvent, View } from 'react-native';
import { formStyles } from './formStyles';
import { type CodeBoxes, OTP_CHAR_LENGTH, withDigit } from './oneTimeCode';

interface Props {
  code: CodeBoxes;
  onEnter: (code: CodeBoxes, isAutoRead?: boolean) => void;
}

export function OTPInput(props: Props) {
  return isIos() ? <CodeField {...props} /> : <DigitBoxes {...props} />;
}

function DigitBoxes({ code, onEnter }: Props) {
  const boxes = useRef<(TextInput | null)[]>([]);

  function moveOn(box: number): void {
    const next = boxes.current[box + 1];
    next ? next.focus() : boxes.current[box]?.blur();
  }

  function type(box: number, text: string): void {
    // A click into a full box leaves its digit unselected, so the new one comes beside it.
    const digit = text.length > 1 ? text.replace(code[box] ?? '', '') : text;
    if (!/^\d?$/.test(digit)) {
      return;
    }
    if (digit !== '') {
      moveOn(box);
    }
    onEnter(withDigit(code, box, digit));
  }

  // What is done here must not be done again by a browser, which would do it in the next box.
  function pressKey(box: number, event: TextInputKeyPressEvent): void {
    const { key } = event.nativeEvent;
    if (key === 'Backspace' && box > 0) {
      event.preventDefault();
      onEnter(withDigit(code, box, ''));
      boxes.current[box - 1]?.focus();
    } else if (key === code[box]) {
      // The same digit again changes nothing, so nobody would hear of it.
      event.preventDefault();
      moveOn(box);
    }
  }

  return (
    <View style={styles.row} testID="otp-input-view">
      {code.map((digit, box) => (
        <TextInput
          accessibilityLabel={`Digit ${box + 1} of ${OTP_CHAR_LENGTH}`}
          autoComplete={box === 0 ? 'one-time-code' : 'off'}
          inputMode="numeric"
          // biome-ignore lint/suspicious/noArrayIndexKey: a box is its place.
          key={box}
          maxLength={2}
          onChangeText={(text) => type(box, text)}
          onKeyPress={(event) => pressKey(box, event)}
          ref={(input) => {
            boxes.current[box] = input;
          }}
          selectTextOnFocus
          style={[formStyles.field, formStyles.input, styles.digit]}
          testID="otp-input"
          value={digit}
        />
      ))}
    </View>
  );
}

/** iOS offers the code from the SMS above the keyboard, for one field. */
function CodeField({ code, onEnter }: Props) {
  return (
    <TextInput
      accessibilityLabel="One-time password"
      inputMode="numeric"
      maxLength={OTP_CHAR_LENGTH}
      onChangeText={(text) => {
        const digits = text.split('').filter((character) => /\d/.test(character));
        onEnter(
          code.map((_, index) => digits[index] ?? ''),
          true,
        );
      }}
      selectTextOnFocus
      style={[formStyles.field, formStyles.input, styles.digit, styles.wide]}
      testID="otp-input"
      textContentType="oneTimeCode"
      value={code.join('')}
    />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', marginTop: normalize(20) },
  digit: {
    width: normalize(62),
    height: normalize(62),
    fontFamily: FONTS.semiBold,
    fontSize: normalize(24),
    textAlign: 'center',
  },
  wide: { width: '100%', marginTop: normalize(20) },
});
