import { MATCH_STATUS, SEARCH_STATUS, type SearchStatus } from '@app/protocol/lobby/vocabulary';

/** Converts the match status from the lobby socket to the status of the player's search. */
export function getCurrentSearchState(
  matchStatus: number,
  message?: unknown,
  isRunning = false,
): SearchStatus {
  switch (matchStatus) {
    case MATCH_STATUS.IDLE:
      return message ? SEARCH_STATUS.IDLE_MESSAGE : SEARCH_STATUS.IDLE;
    case MATCH_STATUS.SEARCHING:
      return SEARCH_STATUS.SEARCHING;
    case MATCH_STATUS.MATCH_FOUND:
      return isRunning ? SEARCH_STATUS.RESUME_GAME : SEARCH_STATUS.MATCH_FOUND;
    default:
      return SEARCH_STATUS.IDLE;
  }
}

/** Whether the search has led to a game. */
export function isMatched(status: SearchStatus | 'NONE'): boolean {
  return status === SEARCH_STATUS.MATCH_FOUND || status === SEARCH_STATUS.RESUME_GAME;
}
