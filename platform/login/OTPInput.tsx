import { isIos } from '@device/phone/platform';
import { normalize } from '@platform/core/screen';
import { FONTS } from '@platform/ui/theme';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, TextInput, type TextInputKeyPressEvent, View } from 'react-native';
import { CARET, fieldEdge, formStyles } from './formStyles';
import { type CodeBoxes, codeInBox, OTP_CHAR_LENGTH, withDigit } from './oneTimeCode';

interface Props {
  code: CodeBoxes;
  isWrong: boolean;
  onEnter: (code: CodeBoxes, isAutoRead?: boolean) => void;
}

export function OTPInput(props: Props) {
  return isIos() ? <CodeField {...props} /> : <DigitBoxes {...props} />;
}

/**
 * Moves the focus to the first field after a wrong code, so that the player can enter the code
 * again.
 */
function useFocusAfterError(
  isWrong: boolean,
  getFirstField: () => TextInput | null | undefined,
): void {
  const focusFirstField = useEffectEvent(() => getFirstField()?.focus());
  useEffect(() => {
    if (isWrong) {
      focusFirstField();
    }
  }, [isWrong]);
}

function DigitBoxes({ code, isWrong, onEnter }: Props) {
  const [focused, setFocused] = useState<number>();
  const boxes = useRef<(TextInput | null)[]>([]);
  /**
   * Box that was filled last, until a later box has the focus. On phones the focus moves after the
   * next digit may have been typed, which then arrives in an earlier box.
   */
  const filledBox = useRef<number>(undefined);
  useFocusAfterError(isWrong, () => boxes.current[0]);

  function focusNextBox(box: number): void {
    const next = boxes.current[box + 1];
    next ? next.focus() : boxes.current[box]?.blur();
  }

  function type(box: number, text: string): void {
    const fullCode = codeInBox(text, code[box]);
    if (fullCode) {
      boxes.current[box]?.blur();
      onEnter(fullCode, true);
      return;
    }
    // A click into a filled box doesn't select its digit, so the text contains the old and the new
    // one. Keep only the new one.
    const added = text.length > 1 ? text.replace(code[box] ?? '', '') : text;
    const nextBox = (filledBox.current ?? OTP_CHAR_LENGTH) + 1;
    const isEarly = added !== '' && code[nextBox] === '';
    const digit = isEarly ? added.slice(-1) : added;
    if (!/^\d?$/.test(digit)) {
      return;
    }
    const target = isEarly ? nextBox : box;
    if (digit !== '') {
      filledBox.current = target;
      focusNextBox(target);
    }
    onEnter(withDigit(code, target, digit));
  }

  // Handles the keys that move the focus to another box. The default action has to be prevented,
  // because browsers would apply it to that box.
  function pressKey(box: number, event: TextInputKeyPressEvent): void {
    const { key } = event.nativeEvent;
    if (key === 'Backspace' && box > 0) {
      event.preventDefault();
      onEnter(withDigit(code, box, ''));
      boxes.current[box - 1]?.focus();
    } else if (key === code[box]) {
      // Entering the same digit again changes nothing, so `onChangeText` will not be called.
      event.preventDefault();
      focusNextBox(box);
    }
  }

  return (
    <View style={styles.row} testID="otp-input-view">
      {code.map((digit, box) => (
        <TextInput
          allowFontScaling={false}
          accessibilityLabel={`Digit ${box + 1} of ${OTP_CHAR_LENGTH}`}
          autoComplete={box === 0 ? 'one-time-code' : 'off'}
          autoFocus={box === 0}
          cursorColor={CARET}
          inputMode="numeric"
          // biome-ignore lint/suspicious/noArrayIndexKey: the boxes keep their order.
          key={box}
          onBlur={() => setFocused((current) => (current === box ? undefined : current))}
          onChangeText={(text) => type(box, text)}
          onFocus={() => {
            if (box > (filledBox.current ?? -1)) {
              filledBox.current = undefined;
            }
            setFocused(box);
          }}
          onKeyPress={(event) => pressKey(box, event)}
          ref={(input) => {
            boxes.current[box] = input;
          }}
          selectTextOnFocus
          style={[
            formStyles.field,
            formStyles.input,
            styles.digit,
            fieldEdge({ isFocused: focused === box, isFilled: digit !== '', isWrong }),
          ]}
          testID="otp-input"
          value={digit}
        />
      ))}
    </View>
  );
}

/**
 * Single field for the whole code. On iOS, the keyboard can fill in the code from the SMS only if
 * there is one field.
 */
function CodeField({ code, isWrong, onEnter }: Props) {
  const [isFocused, setFocused] = useState(false);
  const field = useRef<TextInput>(null);
  useFocusAfterError(isWrong, () => field.current);
  return (
    <TextInput
      allowFontScaling={false}
      accessibilityLabel="One-time password"
      inputMode="numeric"
      maxLength={OTP_CHAR_LENGTH}
      onBlur={() => setFocused(false)}
      onChangeText={(text) => {
        const digits = text.split('').filter((character) => /\d/.test(character));
        onEnter(
          code.map((_, index) => digits[index] ?? ''),
          true,
        );
      }}
      onFocus={() => setFocused(true)}
      ref={field}
      selectTextOnFocus
      selectionColor={CARET}
      style={[
        formStyles.field,
        formStyles.input,
        styles.digit,
        styles.wide,
        fieldEdge({ isFocused, isFilled: code.some((digit) => digit !== ''), isWrong }),
      ]}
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
