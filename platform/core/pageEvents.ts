/**
 * What one page tells another, which it may not know. A reward was claimed: the page's list of
 * missions is out of date.
 */
type PageEvent = 'MISSION_CLAIM_SUCCESS';
type Listener = (payload?: unknown) => void;

const listeners = new Map<string, Listener>();
const keyOf = (event: PageEvent, page: string) => `${event}_${page}`;

/** A page has one listener for an event: the first one stays until it is removed. */
export function addEventListener(event: PageEvent, page: string, callback: Listener): void {
  const key = keyOf(event, page);
  if (!listeners.has(key)) {
    listeners.set(key, callback);
  }
}

export function removeEventListener(event: PageEvent, page: string): void {
  listeners.delete(keyOf(event, page));
}

/** Reaches the pages at once, in the order given. */
export function triggerEvent(
  event: PageEvent,
  pages: string | readonly string[],
  payload?: unknown,
): void {
  for (const page of [pages].flat()) {
    listeners.get(keyOf(event, page))?.(payload);
  }
}
