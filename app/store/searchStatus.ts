import { MATCH_STATUS, SEARCH_STATUS, type SearchStatus } from '@app/protocol/lobby/vocabulary';

/** How a search stands for the player, from the lobby socket's status of the match. */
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

/** A table waits for the player. */
export function isMatched(status: SearchStatus | 'NONE'): boolean {
  return status === SEARCH_STATUS.MATCH_FOUND || status === SEARCH_STATUS.RESUME_GAME;
}
