import smsRetriever from '@avasapp/react-native-otp-autofill';

/** The module tidies up behind each message, and would end what begins meanwhile. */
const PAUSE = 1000;

/**
 * Hands on the text of each verification message that arrives until the answered function is
 * called. Android brings only those that end with the app's hash, and only on phones with Google's
 * services; all other players type the code.
 */
export function onVerificationSms(listener: (text: string) => void): () => void {
  let next: ReturnType<typeof setTimeout> | undefined;
  const listen = () => void smsRetriever.startOtpListener().catch(() => {});
  // It waits for one message, and five minutes at most.
  const listenAgain = () => {
    next = setTimeout(listen, PAUSE);
  };
  const subscriptions = [
    smsRetriever.addListener('onSmsReceived', ({ message }) => {
      listenAgain();
      listener(message);
    }),
    smsRetriever.addListener('onTimeout', listenAgain),
  ];
  listen();
  return () => {
    clearTimeout(next);
    for (const subscription of subscriptions) {
      subscription.remove();
    }
    smsRetriever.stopSmsRetriever().catch(() => {});
  };
}
