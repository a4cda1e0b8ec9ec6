/**
 * Events that one page sends to others without importing them. Most are used only in the company's
 * other apps.
 */
export const EVENTS = {
  NO_INTERNET: 'NO_INTERNET',
  CONTEST_JOIN_SUCCESS: 'CONTEST_JOIN_SUCCESS',
  CREATE_TEAM_SUCCESS: 'CREATE_TEAM_SUCCESS',
  SWITCH_TEAM_SUCCESS: 'SWITCH_TEAM_SUCCESS',
  CONTEST_TAB_CHANGE: 'CONTEST_TAB_CHANGE',
  LIVE_SCORE_REFRESH: 'LIVE_SCORE_REFRESH',
  RELOAD_MATCH_DETAILS_HEADER: 'RELOAD_MATCH_DETAILS_HEADER',
  RELOAD_CONTEST_TEAMS: 'RELOAD_CONTEST_TEAMS',
  RELOAD_TEAM_CONTESTS: 'RELOAD_TEAM_CONTESTS',
  /** A reward was claimed, so pages with missions have to load them again. */
  MISSION_CLAIM_SUCCESS: 'MISSION_CLAIM_SUCCESS',
  ADD_WITHDRAW_METHOD: 'ADD_WITHDRAW_METHOD',
} as const;
type PageEvent = keyof typeof EVENTS;
type Listener = (payload?: unknown) => void;

const listeners = new Map<string, Listener>();
const keyOf = (event: PageEvent, page: string) => `${event}_${page}`;

/**
 * Adds the page's listener for an event. Does nothing if the page already has one for this event.
 */
export function addEventListener(event: PageEvent, page: string, callback: Listener): void {
  const key = keyOf(event, page);
  if (!listeners.has(key)) {
    listeners.set(key, callback);
  }
}

export function removeEventListener(event: PageEvent, page: string): void {
  listeners.delete(keyOf(event, page));
}

/** Calls the listeners of these pages before it returns, in the given order. */
export function triggerEvent(
  event: PageEvent,
  pages: string | readonly string[],
  payload?: unknown,
): void {
  for (const page of [pages].flat()) {
    listeners.get(keyOf(event, page))?.(payload);
  }
}
