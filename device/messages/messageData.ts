import { addNotificationReceivedListener } from 'expo-notifications';

type MessageData = Record<string, unknown>;

/**
 * Calls the listener with the data (not the text) of each push message, until the returned function is
 * called. On Android only messages that are received while the app is in the foreground arrive here.
 */
export function onMessageData(listener: (data: MessageData) => void): () => void {
  const subscription = addNotificationReceivedListener(({ request }) =>
    listener(request.content.data ?? {}),
  );
  return () => subscription.remove();
}
