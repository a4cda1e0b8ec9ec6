import { AndroidImportance, setNotificationChannelAsync } from 'expo-notifications';

/**
 * A kind of messages, which the player finds under its name in the phone's settings. Its messages come
 * with a banner and a sound unless he has set it otherwise; iOS knows no kinds.
 */
export async function createChannel(name: string): Promise<void> {
  const importance = AndroidImportance.MAX;
  await setNotificationChannelAsync(name, { name, description: name, importance, showBadge: true });
}
