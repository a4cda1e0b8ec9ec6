import { AndroidImportance, setNotificationChannelAsync } from 'expo-notifications';

/**
 * Creates an Android notification channel. Its notifications have a banner and a sound, unless the
 * player changes that in the phone's settings, which list the channel under `name`. iOS has no
 * channels.
 */
export async function createNotificationChannel(name: string): Promise<void> {
  const importance = AndroidImportance.MAX;
  await setNotificationChannelAsync(name, { name, description: name, importance, showBadge: true });
}
