/** What the phone keeps while the app is gone. A test may change it before the app starts. */
const asNew = () => ({
  /** Of `AsyncStorage`. */
  storage: new Map<string, string>(),
  /** Shared by the app's calls, its sockets and the pages inside it. */
  cookies: new Map<string, string>(),
  permissions: new Set<string>(),
  /** What the player doesn't allow, however often he is asked. */
  refused: new Set<string>(),
  place: { latitude: 19.07, longitude: 72.88 },
  isOnline: true,
  /** The link that started the app; none if it was its icon. */
  link: null as string | null,
  /** The link of the message that did. */
  message: null as string | null,
  /** How often the app has started its code anew since. */
  restarts: 0,
});

export const phone = asNew();

export function resetPhone(): void {
  Object.assign(phone, asNew());
}
