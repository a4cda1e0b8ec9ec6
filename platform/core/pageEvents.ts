/** What one page tells another, which it may not know; most of it only in the maker's other apps. */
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
  /** The page's list of missions is out of date. */
  MISSION_CLAIM_SUCCESS: 'MISSION_CLAIM_SUCCESS',
  ADD_WITHDRAW_METHOD: 'ADD_WITHDRAW_METHOD',
} as const;
type PageEvent = keyof typeof EVENTS;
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
