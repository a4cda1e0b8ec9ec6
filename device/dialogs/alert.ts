import { Alert, AppState } from 'react-native';
import { onAppState } from '../phone/appState';
import { countWindow } from './openWindowCount';
import { type AlertContent, isSameQuestion } from './overlays';

/** Open and waiting alerts. The first is visible, or will be once the app is in the foreground. */
const alerts: AlertContent[] = [];
let isFirstVisible = false;

function showFirst(): void {
  const [alert] = alerts;
  if (!alert || isFirstVisible || AppState.currentState === 'background') {
    return;
  }
  isFirstVisible = true;
  const closing = (act?: () => void) => () => {
    isFirstVisible = false;
    alerts.shift();
    countWindow(-1);
    act?.();
    showFirst();
  };
  const { title, message, onDismiss } = alert;
  const buttons = alert.buttons.map(({ text, onPress }) => ({ text, onPress: closing(onPress) }));
  const cancelable = onDismiss !== undefined;
  Alert.alert(title, message, buttons, { cancelable, onDismiss: closing(onDismiss) });
}

onAppState(showFirst);

/**
 * Shows an alert, unless one with the same text is already open or waiting. Without `onDismiss` only
 * its buttons close it.
 *
 * Alerts are queued here, because Android would replace an open alert with the next one, and drops
 * alerts that are opened while the app is in the background.
 */
export function showAlert(alert: AlertContent): void {
  if (!alerts.some((other) => isSameQuestion(other, alert))) {
    alerts.push(alert);
    countWindow(1);
    showFirst();
  }
}

/**
 * Drops the waiting alerts at sign-out. An alert that is already visible can't be closed by the app.
 */
export function closeAlerts(): void {
  for (const _ of alerts.splice(isFirstVisible ? 1 : 0)) {
    countWindow(-1);
  }
}
