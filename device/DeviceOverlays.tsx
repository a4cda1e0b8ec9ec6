/*
 * Shows what the overlay store holds: at most one alert, one toast and one snackbar at the same
 * time, each in a layer that fills the window. The store decides what is open and this code keeps
 * no state of its own. Presses go back to the store, which is told to close the message before the
 * button's own handler runs.
 */
import { useEffect } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { onHardwareBack } from './hardwareBack';
import { type AlertContent, closeAlert, closeMessage, useOverlays } from './overlays';
import { PageLayer } from './PageLayer';

/** Draws the alerts, toasts and snackbars that the system doesn't; once, at the end of the app. */
export function DeviceOverlays() {
  const { alerts, toast, snackbar } = useOverlays();
  // The newest alert is shown alone. An older one appears when those after it have left the list.
  const alert = alerts.at(-1);
  // Without a message not even the `PageLayer` is drawn. This return has to stay below the hook,
  // which React must see at each render.
  if (!alert && !toast && !snackbar) {
    return null;
  }
  // Later children lie above earlier ones, so a toast or snackbar stays visible over the veil of
  // an alert. The toast lets touches through; the snackbar's layer does so too, except on the bar
  // itself.
  return (
    <PageLayer level="messages">
      {alert && <AlertDialog alert={alert} />}
      {toast && (
        <View
          pointerEvents="none"
          style={[styles.layer, toast.position === 'bottom' ? styles.bottom : styles.centre]}
        >
          <Text allowFontScaling={false} role="status" style={styles.toast}>
            {toast.text}
          </Text>
        </View>
      )}
      {snackbar && (
        <View pointerEvents="box-none" style={[styles.layer, styles.bottom]}>
          <View
            role="status"
            style={[styles.snackbar, { backgroundColor: snackbar.backgroundColor }]}
          >
            <Text
              allowFontScaling={false}
              style={[styles.snackbarText, { color: snackbar.textColor }]}
            >
              {snackbar.text}
            </Text>
            {snackbar.action && (
              <Pressable
                accessibilityRole="button"
                hitSlop={12}
                onPress={() => {
                  // Closing comes first, so that a snackbar opened by the handler isn't closed at
                  // once. The handler is still at hand, because `snackbar` is the value of this
                  // render.
                  closeMessage('snackbar');
                  snackbar.action?.onPress();
                }}
              >
                <Text
                  allowFontScaling={false}
                  style={[styles.action, { color: snackbar.action.color }]}
                >
                  {snackbar.action.title}
                </Text>
              </Pressable>
            )}
          </View>
        </View>
      )}
    </PageLayer>
  );
}

/**
 * Has no key where it is used, so it stays mounted when one alert takes the place of another, and
 * only its content changes.
 */
function AlertDialog({ alert }: { alert: AlertContent }) {
  // Only its buttons close it, so back does nothing, here or below.
  useEffect(() => {
    // The empty dependency list keeps one subscription for as long as any alert is shown. It is
    // removed when the last one closes, and back works again.
    const subscription = onHardwareBack(() => true);
    return () => subscription.remove();
  }, []);

  // One or two buttons share a row in equal widths. From three on they stand in a column at full
  // width, without `shared`, whose flex would act on their height there.
  const isStacked = alert.buttons.length > 2;
  return (
    <View role="alertdialog" aria-label={alert.title} style={[styles.layer, styles.veil]}>
      <View style={styles.alert}>
        <Text allowFontScaling={false} role="heading" style={styles.title}>
          {alert.title}
        </Text>
        {alert.message && (
          <Text allowFontScaling={false} style={styles.message}>
            {alert.message}
          </Text>
        )}
        <View style={[styles.buttons, isStacked && styles.stacked]}>
          {alert.buttons.map(({ text, onPress }, index) => {
            // The last button gets the green of the main action, and so does a single one.
            const isLast = index === alert.buttons.length - 1;
            // The text is the key, so the buttons of one alert need different texts.
            return (
              <Pressable
                key={text}
                accessibilityRole="button"
                accessibilityLabel={text}
                onPress={() => {
                  // Names the alert to close instead of relying on the top of the list. It goes
                  // before the handler, which may open the next alert. A button without a handler
                  // just closes.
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

const float = '0px 6px 16px rgba(0, 0, 0, 0.45)';

/**
 * In a style array the later entry wins, so `lastButton` must follow `button` to change its
 * colour, and `stacked` must follow `buttons`. The layer's padding of 16 on both sides leaves 328
 * in a window 360 wide, which is just the greatest width of alerts and toasts.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', paddingHorizontal: 16 },
  bottom: { justifyContent: 'flex-end', paddingBottom: 72 },
  centre: { justifyContent: 'center' },
  veil: { justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.7)', pointerEvents: 'auto' },
  toast: {
    maxWidth: 328,
    overflow: 'hidden',
    borderRadius: 10,
    paddingVertical: 10,
    paddingHorizontal: 16,
    backgroundColor: '#F3F3F5',
    boxShadow: float,
    textAlign: 'center',
    fontFamily: 'Poppins-Medium',
    fontSize: 14,
    lineHeight: 21,
    color: '#111835',
  },
  snackbar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    width: '100%',
    maxWidth: 480,
    borderRadius: 10,
    paddingVertical: 12,
    paddingHorizontal: 16,
    boxShadow: float,
    pointerEvents: 'auto',
  },
  snackbarText: { flex: 1, fontFamily: 'Poppins-Medium', fontSize: 14, lineHeight: 21 },
  action: { fontFamily: 'Poppins-SemiBold', fontSize: 14, lineHeight: 21 },
  alert: {
    width: '100%',
    maxWidth: 328,
    borderRadius: 10,
    borderWidth: 1,
    borderColor: '#48306C',
    padding: 23,
    backgroundColor: '#2A1C42',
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
    color: 'rgba(255, 255, 255, 0.7)',
  },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 24 },
  stacked: { flexDirection: 'column' },
  button: {
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    paddingVertical: 10,
    paddingHorizontal: 12,
    backgroundColor: '#48306C',
  },
  shared: { flex: 1 },
  lastButton: { backgroundColor: '#009C4D' },
  pressed: { opacity: 0.7 },
  buttonText: {
    textAlign: 'center',
    fontFamily: 'Poppins-SemiBold',
    fontSize: 14,
    lineHeight: 21,
    color: '#FFFFFF',
  },
});
