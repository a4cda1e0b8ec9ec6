import { createStateHolder, useHeld } from '../tools/stateHolder';

interface AlertButton {
  text: string;
  onPress?: () => void;
}

export interface AlertContent {
  title: string;
  message?: string;
  /** Its address. */
  picture?: string;
  /** At most three; a press closes the alert. */
  buttons: readonly AlertButton[];
  /** With it, back and a touch beside the alert close it too, and then it is called. */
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

const MS: Record<MessageLength, number> = { short: 2000, long: 3500, indefinite: 0 };

type MessageKind = 'toast' | 'snackbar';

interface Overlays {
  /** The last one is on top and answered first. */
  alerts: readonly AlertContent[];
  toast?: ToastContent;
  snackbar?: SnackbarContent;
}

const overlays = createStateHolder<Overlays>({ alerts: [] });
const timers: Partial<Record<MessageKind, ReturnType<typeof setTimeout>>> = {};

/** Alerts, toasts and snackbars that the system doesn't draw itself. */
export const useOverlays = (): Overlays => useHeld(overlays);

export const getAlerts = () => overlays.get().alerts;

export const isSameQuestion = (one: AlertContent, other: AlertContent) =>
  one.title === other.title && one.message === other.message;

export function openAlert(alert: AlertContent): void {
  overlays.update({ alerts: [...overlays.get().alerts, alert] });
}

export function closeAlert(alert: AlertContent): void {
  overlays.update({ alerts: overlays.get().alerts.filter((other) => other !== alert) });
}

/** A new one takes the place of the one on show. */
export function openMessage<Kind extends MessageKind>(
  kind: Kind,
  content: Overlays[Kind],
  length: MessageLength,
): void {
  clearTimeout(timers[kind]);
  overlays.update({ [kind]: content });
  if (MS[length]) {
    timers[kind] = setTimeout(() => closeMessage(kind), MS[length]);
  }
}

export function closeMessage(kind: MessageKind): void {
  clearTimeout(timers[kind]);
  overlays.update({ [kind]: undefined });
}
