import { getPushToken } from './pushMessages';

type MessageData = Record<string, unknown>;

/**
 * Calls the listener with each push message from the local backend, until the returned function is
 * called.
 */
export function onMessageData(listener: (data: MessageData) => void): () => void {
  let source: EventSource | undefined;
  let isListening = true;
  void getPushToken().then((token) => {
    if (isListening) {
      source = new EventSource(`/push/${token}`);
      source.onmessage = ({ data }) => listener(JSON.parse(data));
    }
  });
  return () => {
    isListening = false;
    source?.close();
  };
}
