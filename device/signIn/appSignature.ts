/**
 * What the installed package was signed with, as the server expects it. Reading it from the system
 * takes native code of ours, which is not written yet, so it is a setting of the build.
 */
export async function getAppSignature(): Promise<string> {
  return process.env.EXPO_PUBLIC_APP_SIGNATURE || 'unsigned';
}
