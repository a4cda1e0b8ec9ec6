/*
 * Gives the browser a replacement for push messages: a random token kept in the preference store
 * names an event stream of the backend. Messages from that stream become notifications or, without
 * permission, snackbars. A tap on either passes the message's link, if it has one, to the listener
 * of `onMessageTap`.
 */
import { showSnackbar } from './snackbar';
import { preferenceStore } from './storage';
import { uuid } from './uuid';

const TOKEN_KEY = 'PUSH_TOKEN';

/** What the backend sends in the place of a push service. */
interface Message {
  title: string;
  body?: string;
  link?: string;
}

export async function getPushToken(): Promise<string> {
  const known = await preferenceStore.get(TOKEN_KEY);
  if (known) {
    return known;
  }
  const token = uuid();
  await preferenceStore.set(TOKEN_KEY, token);
  return token;
}

const canNotify = () => globalThis.Notification?.permission === 'granted';

export async function getMessagingPermission(): Promise<boolean> {
  return canNotify();
}

export async function askMessagingPermission(): Promise<boolean> {
  // The answer is not used, because `canNotify` reads the permission that results. In a browser
  // without `Notification`, nothing is asked and the result is false.
  await globalThis.Notification?.requestPermission();
  return canNotify();
}

function show({ title, body = '', link }: Message, onTap: (link: string) => void): void {
  if (canNotify()) {
    const notification = new Notification(title, { body });
    notification.onclick = () => {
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
    backgroundColor: '#2A1C42',
    textColor: '#FFFFFF',
    action: link ? { title: 'Open', color: '#3EE6A6', onPress: () => onTap(link) } : undefined,
  });
}

/** Links of the messages that the player taps, until the answered function is called. */
export function onMessageTap(listener: (link: string) => void): () => void {
  let source: EventSource | undefined;
  let isListening = true;
  void getPushToken().then((token) => {
    // The token arrives later, so the listener may be gone by then. A stream opened after that
    // would never be closed.
    if (isListening) {
      source = new EventSource(`/push/${token}`);
      source.onmessage = ({ data }) => show(JSON.parse(data), listener);
    }
  });
  return () => {
    isListening = false;
    source?.close();
  };
}
