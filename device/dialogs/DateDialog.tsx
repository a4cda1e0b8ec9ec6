/*
 * Puts a date input and the buttons Cancel and Set into a modal window. It never sees the date:
 * the input passed as `children` reports to the component that renders this dialog, which keeps
 * the choice and reads it in `onSet`. The window is open for as long as this component is mounted,
 * so the owner closes it by no longer rendering it.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { PALETTE } from '../views/palette';
import { ModalWindow } from './ModalWindow';

interface DateDialogProps {
  /**
   * Also called for the back button.
   */
  onCancel: () => void;
  onSet: () => void;
  /** Input for the date. */
  children: ReactNode;
}

/** Dialog around a date input, for platforms without a date dialog of their own. */
export function DateDialog({ onCancel, onSet, children }: DateDialogProps) {
  // The texts serve as labels and keys, and 'Set' also selects the green style below, so rename it
  // in both places. `onPress` passes a press event to these functions, so a callback that takes an
  // optional date must be wrapped, as in `() => onAnswer()`.
  const buttons = { Cancel: onCancel, Set: onSet };
  return (
    <ModalWindow onBack={onCancel}>
      <View style={styles.veil}>
        <View accessibilityLabel="Choose a date" style={styles.dialog}>
          {children}
          <View style={styles.buttons}>
            {Object.entries(buttons).map(([text, onPress]) => (
              <Pressable
                key={text}
                accessibilityLabel={text}
                accessibilityRole="button"
                onPress={onPress}
                style={[styles.button, text === 'Set' && styles.green]}
              >
                <Text allowFontScaling={false} style={styles.text}>
                  {text}
                </Text>
              </Pressable>
            ))}
          </View>
        </View>
      </View>
    </ModalWindow>
  );
}

/**
 * At the full width of 328, border and padding take 24 on each side and the gap 12, which leaves
 * 134 for each button.
 */
const styles = StyleSheet.create({
  veil: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    backgroundColor: 'rgba(0, 0, 0, 0.7)',
  },
  dialog: {
    width: '100%',
    maxWidth: 328,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: PALETTE.line,
    padding: 23,
    backgroundColor: PALETTE.sheet,
  },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 24 },
  button: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    height: 44,
    borderRadius: 10,
    backgroundColor: PALETTE.line,
  },
  green: { backgroundColor: PALETTE.actDark },
  text: { fontFamily: 'Poppins-SemiBold', fontSize: 14, lineHeight: 21, color: '#FFFFFF' },
});
