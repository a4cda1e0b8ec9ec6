import { showSnackbar } from '../dialogs/snackbar';
import { noteLink } from '../links/recentLink';
import { preferenceStore } from '../store/storage';
import { uuid } from '../tools/uuid';
import { PALETTE } from '../views/palette';

const TOKEN_KEY = 'PUSH_TOKEN';

/** Push message of the local backend, which replaces the push service. */
interface Message {
  title: string;
  body?: string;
  link?: string;
}

let token: Promise<string> | undefined;
/** Functions that connect each `onMessageTap` listener to the backend with the current token. */
const connections = new Set<() => void>();

async function loadOrCreateToken(): Promise<string> {
  const stored = await preferenceStore.get(TOKEN_KEY);
  if (stored) {
    return stored;
  }
  const created = uuid();
  await preferenceStore.set(TOKEN_KEY, created);
  return created;
}

/** Returns the push token of this installation. Each player who signs in gets a new one. */
export function getPushToken(): Promise<string> {
  token ??= loadOrCreateToken();
  return token;
}

/** Replaces the push token after a sign-out, so that messages for that player no longer arrive. */
export function resetPushRegistration(): void {
  token = replaceToken(token);
  for (const connect of connections) {
    connect();
  }
}

async function replaceToken(last?: Promise<string>): Promise<string> {
  // Another window may already have replaced the stored token; then keep the new one.
  if ((await preferenceStore.get(TOKEN_KEY)) === (await last)) {
    await preferenceStore.remove([TOKEN_KEY]);
  }
  return loadOrCreateToken();
}

const canNotify = () => globalThis.Notification?.permission === 'granted';

export async function getMessagingPermission(): Promise<boolean> {
  return canNotify();
}

export async function askMessagingPermission(): Promise<boolean> {
  await globalThis.Notification?.requestPermission();
  return canNotify();
}

function show({ title, body = '', link }: Message, onTap: (link: string) => void): void {
  if (canNotify()) {
    const notification = new Notification(title, { body });
    notification.onclick = () => {
      noteLink();
      window.focus();
      notification.close();
      if (link) {
        onTap(link);
      }
    };
    return;
  }
  showSnackbar({
    text: body ? `${title}: ${body}` : title,
    duration: 'long',
    backgroundColor: PALETTE.sheet,
    textColor: '#FFFFFF',
    action: link ? { title: 'Open', color: '#3EE6A6', onPress: () => onTap(link) } : undefined,
  });
}

/**
 * Shows each push message, and calls the listener with its link if the player taps it, until the
 * returned function is called.
 */
export function onMessageTap(listener: (link: string) => void): () => void {
  let source: EventSource | undefined;
  const connect = async () => {
    source?.close();
    const url = `/push/${await getPushToken()}`;
    if (connections.has(connect)) {
      source = new EventSource(url);
      source.onmessage = ({ data }) => show(JSON.parse(data), listener);
    }
  };
  connections.add(connect);
  void connect();
  return () => {
    connections.delete(connect);
    source?.close();
  };
}
