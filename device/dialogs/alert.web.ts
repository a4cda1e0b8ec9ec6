import { type AlertContent, closeAlert, getAlerts, isSameQuestion, openAlert } from './overlays';

/** What the app asks; the other alerts play the phone's own. */
const questions = new WeakSet<AlertContent>();
const waiting = () => getAlerts().filter((alert) => questions.has(alert));

/** Asks, unless the same question waits for an answer already. */
export function showAlert(alert: AlertContent): void {
  if (!waiting().some((other) => isSameQuestion(other, alert))) {
    questions.add(alert);
    openAlert(alert);
  }
}

/** Whom they asked is gone. */
export function closeAlerts(): void {
  waiting().forEach(closeAlert);
}
