/**
 * Returns the state of a new phone. It outlives the app, and a test may change it before the app
 * starts.
 */
const newPhone = () => ({
  /** Contents of `AsyncStorage`. */
  storage: new Map<string, string>(),
  /** Shared by the app's HTTP requests and WebSockets. */
  cookies: new Map<string, string>(),
  permissions: new Set<string>(),
  /** Permissions that the player refuses whenever the app asks for them. */
  refused: new Set<string>(),
  place: { latitude: 19.07, longitude: 72.88 },
  isOnline: true,
  /** Whether the app ends while the camera is open. The test has to end it with `killApp`. */
  closesAppForCamera: false,
  /** Whether the camera has taken a photo that the app will not receive. */
  hasPhoto: false,
  /** The link that started the app, or null if the player has tapped its icon. */
  link: null as string | null,
  /** The link of the push message that started the app, if any. */
  message: null as string | null,
  /** How often the app has restarted itself since the player started it. */
  restarts: 0,
});

export const phone = newPhone();

export function resetPhone(): void {
  Object.assign(phone, newPhone());
}
