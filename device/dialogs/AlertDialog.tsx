/*
 * Draws an alert inside the app: a veil with a box for the title, an optional message and picture,
 * and the buttons. A press on the veil and the back button both go through `dismiss`, which does
 * nothing unless the alert has an `onDismiss`. A button instead closes the alert and then runs its
 * own callback, if it has one. The component keeps no open state of its own: it asks `closeAlert`
 * to close the alert, and `DeviceOverlays` decides which alert is rendered.
 */
import { useEffect, useRef } from 'react';
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { moveFocusInto } from '../screen/readerFocus';
import { useBack } from '../screen/useBack';
import { PALETTE } from '../views/palette';
import { useOpenWindow } from './openWindowCount';
import { type AlertContent, closeAlert } from './overlays';

export function AlertDialog({ alert }: { alert: AlertContent }) {
  useOpenWindow();
  const { onDismiss } = alert;
  const dismiss = () => {
    if (onDismiss) {
      // The alert is closed before the callback runs, so that a callback can open another alert
      // without this one still being open.
      closeAlert(alert);
      onDismiss();
    }
  };
  // Takes the back button even if it can't close the alert, so that nothing below reacts to it.
  useBack(dismiss);

  const veil = useRef<View>(null);
  // Runs once, after the veil has been mounted. The function that `moveFocusInto` returns serves
  // as the cleanup, so the focus is given back when the dialog unmounts.
  useEffect(() => (veil.current ? moveFocusInto(veil.current) : undefined), []);

  // One or two buttons share a row at equal widths. Three or more stand below each other, each at
  // the full width of the box.
  const isStacked = alert.buttons.length > 2;
  return (
    <View ref={veil} role="alertdialog" aria-label={alert.title} style={styles.veil}>
      <Pressable onPress={dismiss} style={StyleSheet.absoluteFill} tabIndex={-1} />
      <View style={styles.alert}>
        <Text allowFontScaling={false} role="heading" style={styles.title}>
          {alert.title}
        </Text>
        {alert.message && (
          <Text allowFontScaling={false} style={styles.message}>
            {alert.message}
          </Text>
        )}
        {alert.picture && <Image source={{ uri: alert.picture }} style={styles.picture} />}
        <View style={[styles.buttons, isStacked && styles.stacked]}>
          {alert.buttons.map(({ text, onPress }, index) => {
            const isLast = index === alert.buttons.length - 1;
            // The text doubles as the key, so the buttons of one alert need different texts.
            return (
              <Pressable
                key={text}
                accessibilityRole="button"
                accessibilityLabel={text}
                onPress={() => {
                  // Same order as in `dismiss`. On the web, `showAlert` ignores an alert that
                  // repeats an open one, so a callback that asks the same question again depends
                  // on this one being closed first.
                  closeAlert(alert);
                  onPress?.();
                }}
                style={({ pressed }) => [
                  styles.button,
                  !isStacked && styles.shared,
                  isLast && styles.lastButton,
                  pressed && styles.pressed,
                ]}
              >
                <Text allowFontScaling={false} style={styles.buttonText}>
                  {text}
                </Text>
              </Pressable>
            );
          })}
        </View>
      </View>
    </View>
  );
}

/**
 * The box takes the full width up to 328. On a screen 320 wide, the veil's padding of 16 on each
 * side leaves 288 for it.
 */
const styles = StyleSheet.create({
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    backgroundColor: 'rgba(0, 0, 0, 0.7)',
    pointerEvents: 'auto',
  },
  alert: {
    width: '100%',
    maxWidth: 328,
    borderRadius: 10,
    borderWidth: 1,
    borderColor: PALETTE.line,
    padding: 23,
    backgroundColor: PALETTE.sheet,
  },
  title: {
    textAlign: 'center',
    fontFamily: 'Poppins-SemiBold',
    fontSize: 16,
    lineHeight: 24,
    color: '#FFFFFF',
  },
  message: {
    marginTop: 8,
    textAlign: 'center',
    fontFamily: 'Poppins-Regular',
    fontSize: 14,
    lineHeight: 21,
    color: PALETTE.quiet,
  },
  picture: { height: 160, marginTop: 12, resizeMode: 'contain' },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 24 },
  stacked: { flexDirection: 'column' },
  button: {
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    paddingVertical: 10,
    paddingHorizontal: 12,
    backgroundColor: PALETTE.line,
  },
  shared: { flex: 1 },
  lastButton: { backgroundColor: PALETTE.actDark },
  pressed: { opacity: 0.7 },
  buttonText: {
    textAlign: 'center',
    fontFamily: 'Poppins-SemiBold',
    fontSize: 14,
    lineHeight: 21,
    color: '#FFFFFF',
  },
});
