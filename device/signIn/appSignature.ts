/**
 * Returns the signature of the installed app package in the form that the server expects. Reading it
 * from the phone needs native code, which is not written yet, so it is set at build time.
 */
export async function getAppSignature(): Promise<string> {
  return process.env.EXPO_PUBLIC_APP_SIGNATURE || 'unsigned';
}
