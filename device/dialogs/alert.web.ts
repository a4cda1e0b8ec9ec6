import { type AlertContent, closeAlert, getAlerts, isSameQuestion, openAlert } from './overlays';

/**
 * Alerts of the app itself. All others simulate dialogs of the phone, such as a permission request, and
 * stay open at sign-out.
 */
const appAlerts = new WeakSet<AlertContent>();
const openAppAlerts = () => getAlerts().filter((alert) => appAlerts.has(alert));

/** Shows an alert, unless one with the same text is already open. */
export function showAlert(alert: AlertContent): void {
  if (!openAppAlerts().some((other) => isSameQuestion(other, alert))) {
    appAlerts.add(alert);
    openAlert(alert);
  }
}

/** Closes the app's own alerts at sign-out. */
export function closeAlerts(): void {
  openAppAlerts().forEach(closeAlert);
}
