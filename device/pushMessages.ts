/**
 * The address of this installation for push messages. Their service can't be had here, so there is
 * none, and the backend is told so.
 */
export async function getPushToken(): Promise<string> {
  return '';
}
