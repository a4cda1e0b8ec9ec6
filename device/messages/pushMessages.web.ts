import { showSnackbar } from '../dialogs/snackbar';
import { preferenceStore } from '../store/storage';
import { uuid } from '../tools/uuid';
import { PALETTE } from '../views/palette';

const TOKEN_KEY = 'PUSH_TOKEN';

/** What the backend sends in the place of a push service. */
interface Message {
  title: string;
  body?: string;
  link?: string;
}

let token: Promise<string> | undefined;
/** Each takes up the address anew. */
const connections = new Set<() => void>();

async function findToken(): Promise<string> {
  const known = await preferenceStore.get(TOKEN_KEY);
  if (known) {
    return known;
  }
  const created = uuid();
  await preferenceStore.set(TOKEN_KEY, created);
  return created;
}

/** The address of this installation for push messages; another one for each player. */
export function getPushToken(): Promise<string> {
  token ??= findToken();
  return token;
}

/** What still comes for the player who was here reaches nobody. */
export function resetPushRegistration(): void {
  token = replace(token);
  for (const connect of connections) {
    connect();
  }
}

async function replace(last?: Promise<string>): Promise<string> {
  // Another window may have done it before.
  if ((await preferenceStore.get(TOKEN_KEY)) === (await last)) {
    await preferenceStore.remove([TOKEN_KEY]);
  }
  return findToken();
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

/** Links of the messages that the player taps, until the answered function is called. */
export function onMessageTap(listener: (link: string) => void): () => void {
  let source: EventSource | undefined;
  const connect = async () => {
    source?.close();
    const address = `/push/${await getPushToken()}`;
    if (connections.has(connect)) {
      source = new EventSource(address);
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
