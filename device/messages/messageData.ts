import { addNotificationReceivedListener } from 'expo-notifications';

type MessageData = Record<string, unknown>;

/**
 * What push messages carry beside their words, in front and behind, for as long as the app runs or
 * until the answered function is called.
 */
export function onMessageData(listener: (data: MessageData) => void): () => void {
  const subscription = addNotificationReceivedListener(({ request }) =>
    listener(request.content.data ?? {}),
  );
  return () => subscription.remove();
}
