/**
 * Hands on the text of each verification message that arrives until the answered function is
 * called. The service behind it can't be had here, so none arrives and players type the code.
 */
export function onVerificationSms(_listener: (text: string) => void): () => void {
  return () => {};
}
