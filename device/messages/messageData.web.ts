import { getPushToken } from './pushMessages';

type MessageData = Record<string, unknown>;

/** What push messages carry beside their words, until the answered function is called. */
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
