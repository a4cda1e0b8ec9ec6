/*
 * Turns the shared overlay state into views, in two separate layers: one for an alert and one for
 * the toast and the snackbar. It holds no state itself. A press on a button changes the shared
 * state through `closeAlert` or `closeMessage`, and `useOverlays` then brings the new state back
 * here. `ModalWindow` for phones renders another instance inside its own window, so several can
 * show the same state at once.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { PALETTE } from '../views/palette';
import { Rising } from '../views/Rising';
import { AlertDialog } from './AlertDialog';
import { closeMessage, useOverlays } from './overlays';
import { PageLayer } from './PageLayer';

/**
 * Renders the alerts, toasts and snackbars that the system doesn't show by itself. Belongs at the end
 * of the app, so that they cover everything else.
 */
export function DeviceOverlays() {
  const { alerts, toast, snackbar } = useOverlays();
  // Only the newest alert is drawn. With alerts A and B open, B is visible, and A appears once B
  // has been closed. Without alerts this is undefined and the layer is left out.
  const alert = alerts.at(-1);
  // The toast's key is its text, so a toast with a different text mounts a new `Rising`, while one
  // with the same text reuses the mounted view. The toast lets touches through, but the snackbar
  // has to receive them for its button.
  return (
    <>
      {alert && (
        <PageLayer level="alert">
          <AlertDialog alert={alert} />
        </PageLayer>
      )}
      {(toast || snackbar) && (
        <PageLayer level="messages">
          {toast && (
            <Rising
              key={toast.text}
              pointerEvents="none"
              style={[styles.layer, toast.position === 'bottom' ? styles.bottom : styles.centre]}
            >
              <Text allowFontScaling={false} style={styles.toast}>
                {toast.text}
              </Text>
            </Rising>
          )}
          {snackbar && (
            <Rising pointerEvents="box-none" style={[styles.layer, styles.bottom]}>
              <View style={[styles.snackbar, { backgroundColor: snackbar.backgroundColor }]}>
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
                      // `closeMessage` takes the kind of message, not a particular one. If it ran
                      // after the action, it would also close a snackbar that the action has just
                      // opened. The action is still available afterwards, because `snackbar` is
                      // the value from this render.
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
            </Rising>
          )}
        </PageLayer>
      )}
    </>
  );
}

const float = '0px 6px 16px rgba(0, 0, 0, 0.45)';

/**
 * `layer` fills the screen and `bottom` or `centre` places the message in it. The snackbar sets
 * `pointerEvents` to 'auto' so that it takes touches although the layer around it lets them pass.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', paddingHorizontal: 16 },
  bottom: { justifyContent: 'flex-end', paddingBottom: 72 },
  centre: { justifyContent: 'center' },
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
    color: PALETTE.ink,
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
});
