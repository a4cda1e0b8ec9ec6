import * as notifications from 'expo-notifications';
import { noteLink } from '../links/recentLink';
import { nullOnFailure, preferenceStore } from '../store/storage';

const OPENED_KEY = 'OPENED_MESSAGE';

/** Shows notifications even while the app is open, because they may be about a game that starts now. */
notifications.setNotificationHandler({
  handleNotification: async () => ({
    shouldShowBanner: true,
    shouldShowList: true,
    // Android shows no banner for notifications without a sound.
    shouldPlaySound: true,
    shouldSetBadge: false,
  }),
});

let reset: Promise<unknown> = Promise.resolve();

/**
 * Deletes the push registration of the player who signed out, so that later messages for that player
 * don't reach this phone. Also removes the notifications that are already shown.
 */
export function resetPushRegistration(): void {
  reset = Promise.allSettled([
    notifications.unregisterForNotificationsAsync(),
    notifications.dismissAllNotificationsAsync(),
  ]);
}

/** Returns the push token of this installation. Each player who signs in gets a new one. */
export async function getPushToken(): Promise<string> {
  await reset;
  const { data } = await notifications.getDevicePushTokenAsync();
  return String(data);
}

export async function getMessagingPermission(): Promise<boolean> {
  return (await notifications.getPermissionsAsync()).granted;
}

export async function askMessagingPermission(): Promise<boolean> {
  return (await notifications.requestPermissionsAsync()).granted;
}

/**
 * Saves the message as opened, and returns whether it was new. If the system ends the app in the
 * background and restarts it later, it reports an old tap a second time: the one that had started the
 * app.
 */
async function markOpened({ date, request }: notifications.Notification): Promise<boolean> {
  const message = `${date} ${request.identifier}`;
  const opened = await nullOnFailure(() => preferenceStore.get(OPENED_KEY));
  void nullOnFailure(() => preferenceStore.set(OPENED_KEY, message));
  return message !== opened;
}

/**
 * Calls the listener with the link of each push message that the player taps, until the returned
 * function is called.
 */
export function onMessageTap(listener: (link: string) => void): () => void {
  const handleTap = async (response: notifications.NotificationResponse | null) => {
    const { link } = response?.notification.request.content.data ?? {};
    if (response && typeof link === 'string' && (await markOpened(response.notification))) {
      listener(link);
    }
  };
  // Handles the tap that started the app. Clears it, so that a restart of the JavaScript code doesn't
  // handle it again.
  void handleTap(notifications.getLastNotificationResponse());
  notifications.clearLastNotificationResponse();
  const subscription = notifications.addNotificationResponseReceivedListener((response) => {
    noteLink();
    void handleTap(response);
  });
  return () => subscription.remove();
}
