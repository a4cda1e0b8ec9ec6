import { Alert, AppState } from 'react-native';
import { onAppState } from '../phone/appState';
import { countWindow } from './openWindows';
import { type AlertContent, isSameQuestion } from './overlays';

/** The first one is on show, or will be as soon as the app is in front. */
const alerts: AlertContent[] = [];
let isShown = false;

function showFirst(): void {
  const [alert] = alerts;
  if (!alert || isShown || AppState.currentState === 'background') {
    return;
  }
  isShown = true;
  const closing = (act?: () => void) => () => {
    isShown = false;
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
 * Asks, unless the same question waits for an answer already; only its buttons close it, if it can't be
 * dismissed. Each waits for its turn: the system would drop the one on show for the next, and forgets
 * those that come while the app isn't in front.
 */
export function showAlert(alert: AlertContent): void {
  if (!alerts.some((other) => isSameQuestion(other, alert))) {
    alerts.push(alert);
    countWindow(1);
    showFirst();
  }
}

/** Whom they asked is gone. The system takes back none that is on show. */
export function closeAlerts(): void {
  for (const _ of alerts.splice(isShown ? 1 : 0)) {
    countWindow(-1);
  }
}
