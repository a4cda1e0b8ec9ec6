import * as notifications from 'expo-notifications';
import { attempt, preferenceStore } from '../store/storage';

const OPENED_KEY = 'OPENED_MESSAGE';

/** Shown in front of the app as well: it may be about the game that begins now. */
notifications.setNotificationHandler({
  handleNotification: async () => ({
    shouldShowBanner: true,
    shouldShowList: true,
    // What makes no sound is a silent message for Android, and shows no banner.
    shouldPlaySound: true,
    shouldSetBadge: false,
  }),
});

let release: Promise<unknown> = Promise.resolve();

/** What still comes for the player who was here reaches nobody, and what has come goes. */
export function resetPushRegistration(): void {
  release = Promise.allSettled([
    notifications.unregisterForNotificationsAsync(),
    notifications.dismissAllNotificationsAsync(),
  ]);
}

/** The address of this installation for push messages; another one for each player. */
export async function getPushToken(): Promise<string> {
  await release;
  const { data } = await notifications.getDevicePushTokenAsync();
  return String(data);
}

export async function getMessagingPermission(): Promise<boolean> {
  return (await notifications.getPermissionsAsync()).granted;
}

export async function askMessagingPermission(): Promise<boolean> {
  return (await notifications.requestPermissionsAsync()).granted;
}

/** An app that the system has ended meanwhile comes back with the tap that once started it. */
async function isNew({ date, request }: notifications.Notification): Promise<boolean> {
  const message = `${date} ${request.identifier}`;
  const opened = await attempt(() => preferenceStore.get(OPENED_KEY));
  void attempt(() => preferenceStore.set(OPENED_KEY, message));
  return message !== opened;
}

/** Links of the messages that the player taps, until the answered function is called. */
export function onMessageTap(listener: (link: string) => void): () => void {
  const pass = async (response: notifications.NotificationResponse | null) => {
    const { link } = response?.notification.request.content.data ?? {};
    if (response && typeof link === 'string' && (await isNew(response.notification))) {
      listener(link);
    }
  };
  // The tap that started the app; a restart of its code alone must not repeat it.
  void pass(notifications.getLastNotificationResponse());
  notifications.clearLastNotificationResponse();
  const subscription = notifications.addNotificationResponseReceivedListener(pass);
  return () => subscription.remove();
}
