import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { ModalWindow } from './ModalWindow';

interface DateDialogProps {
  onCancel: () => void;
  onSet: () => void;
  /** What the day is chosen with. */
  children: ReactNode;
}

/** Where the system has no dialog of its own for a date. */
export function DateDialog({ onCancel, onSet, children }: DateDialogProps) {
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
    borderColor: '#48306C',
    padding: 23,
    backgroundColor: '#2A1C42',
  },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 24 },
  button: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    height: 44,
    borderRadius: 10,
    backgroundColor: '#48306C',
  },
  green: { backgroundColor: '#009C4D' },
  text: { fontFamily: 'Poppins-SemiBold', fontSize: 14, lineHeight: 21, color: '#FFFFFF' },
});
