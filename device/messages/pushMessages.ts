import * as notifications from 'expo-notifications';

/** Shown in front of the app as well: it may be about the game that begins now. */
notifications.setNotificationHandler({
  handleNotification: async () => ({
    shouldShowBanner: true,
    shouldShowList: true,
    shouldPlaySound: false,
    shouldSetBadge: false,
  }),
});

let release: Promise<unknown> = Promise.resolve();

/** What still comes for the player who was here reaches nobody, and what has come goes. */
export function releasePhone(): void {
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

const linkOf = (response: notifications.NotificationResponse | null) => {
  const { link } = response?.notification.request.content.data ?? {};
  return typeof link === 'string' ? link : undefined;
};

/** Links of the messages that the player taps, until the answered function is called. */
export function onMessageTap(listener: (link: string) => void): () => void {
  const pass = (response: notifications.NotificationResponse | null) => {
    const link = linkOf(response);
    if (link) {
      listener(link);
    }
  };
  // The tap that started the app; a restart of its code alone must not repeat it.
  pass(notifications.getLastNotificationResponse());
  notifications.clearLastNotificationResponse();
  const subscription = notifications.addNotificationResponseReceivedListener(pass);
  return () => subscription.remove();
}
