import smsRetriever from '@avasapp/react-native-otp-autofill';

/**
 * The SMS module stops itself after each event. It would also stop a listener that is restarted at
 * once, so wait.
 */
const RESTART_DELAY_MS = 1000;

/**
 * Calls the listener with the text of each verification message (SMS) that arrives, until the returned
 * function is called. Android delivers only messages that end with the app's hash, and only on phones
 * with Google Play services. All other players type the code.
 */
export function onVerificationSms(listener: (text: string) => void): () => void {
  let restartTimer: ReturnType<typeof setTimeout> | undefined;
  const listen = () => void smsRetriever.startOtpListener().catch(() => {});
  // The module listens for a single message and for five minutes at most, so start it again after both.
  const listenAgain = () => {
    restartTimer = setTimeout(listen, RESTART_DELAY_MS);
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
    clearTimeout(restartTimer);
    for (const subscription of subscriptions) {
      subscription.remove();
    }
    smsRetriever.stopSmsRetriever().catch(() => {});
  };
}
