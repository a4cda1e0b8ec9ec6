import { announce } from '../screen/announce';
import { createStateHolder, useStateHolder } from '../tools/stateHolder';

interface AlertButton {
  text: string;
  onPress?: () => void;
}

export interface AlertContent {
  title: string;
  message?: string;
  /** URL, or data: URI with the picture itself. Only browsers show it. */
  picture?: string;
  /** At most three. Pressing one closes the alert. */
  buttons: readonly AlertButton[];
  /**
   * Called when the player closes the alert with the back button or a touch beside it. Without this
   * callback only the buttons close the alert.
   */
  onDismiss?: () => void;
}

export type MessageLength = 'short' | 'long' | 'indefinite';

export interface ToastOptions {
  position?: 'bottom' | 'centre';
  long?: boolean;
}

interface ToastContent {
  text: string;
  position: 'bottom' | 'centre';
}

export interface SnackbarContent {
  text: string;
  backgroundColor: string;
  textColor: string;
  action?: { title: string; color: string; onPress: () => void };
}

const DURATION_MS: Record<MessageLength, number> = { short: 2000, long: 3500, indefinite: 0 };
/** Long texts, such as the server's reason for a refusal, stay long enough to be read. */
const READING_MS_PER_CHARACTER = 40;

type MessageKind = 'toast' | 'snackbar';

interface Overlays {
  /** Only the last alert is visible. */
  alerts: readonly AlertContent[];
  toast?: ToastContent;
  snackbar?: SnackbarContent;
}

export const overlays = createStateHolder<Overlays>({ alerts: [] });
const timers: Partial<Record<MessageKind, ReturnType<typeof setTimeout>>> = {};

/** Returns the open alerts, toast and snackbar, for `DeviceOverlays` to render. */
export const useOverlays = (): Overlays => useStateHolder(overlays);

export const getAlerts = () => overlays.get().alerts;

export const isSameQuestion = (one: AlertContent, other: AlertContent) =>
  one.title === other.title && one.message === other.message;

export function openAlert(alert: AlertContent): void {
  overlays.update({ alerts: [...overlays.get().alerts, alert] });
}

export function closeAlert(alert: AlertContent): void {
  overlays.update({ alerts: overlays.get().alerts.filter((other) => other !== alert) });
}

/** Shows a toast or a snackbar, and replaces the previous one of the same kind. */
export function openMessage<Kind extends MessageKind>(
  kind: Kind,
  content: Overlays[Kind],
  length: MessageLength,
): void {
  clearTimeout(timers[kind]);
  overlays.update({ [kind]: content });
  if (content) {
    // Announces the message here and not by the role of its text, because each modal window renders
    // the text again.
    announce(content.text);
  }
  if (DURATION_MS[length]) {
    const readingMs = (content?.text.length ?? 0) * READING_MS_PER_CHARACTER;
    timers[kind] = setTimeout(() => closeMessage(kind), Math.max(DURATION_MS[length], readingMs));
  }
}

export function closeMessage(kind: MessageKind): void {
  clearTimeout(timers[kind]);
  overlays.update({ [kind]: undefined });
}
