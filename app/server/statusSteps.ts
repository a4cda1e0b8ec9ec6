import { SEARCH_STATUS, type SearchStatus } from '@app/protocol/lobby/vocabulary';

/** What the server says of the player's search, and where it finds him. */
export interface StatusContext {
  status: SearchStatus;
  screen: 'table' | 'search' | 'other';
  /** He looks at the search for another game, perhaps since this one was begun in a second window. */
  isOtherSearch: boolean;
  /** He has sent this search, or else another one, to the background. */
  minimised: 'this' | 'other' | undefined;
  /** He has left the table of this game, and only he himself goes back to it. */
  isLeftGame: boolean;
  /** The table still shows the result of the game before this one. */
  isNextGame: boolean;
}

export type StatusStep =
  /** The table ends, unless its own server can still be reached. */
  | 'giveUpTable'
  /** The search screen acts on what is stored, and the table has its own socket. */
  | 'store'
  | 'tellOfEnd'
  | 'sayThatSearchRuns'
  | 'openSearch'
  | 'openTable';

/** What the app does about it, in this order. */
export function chooseSteps(news: StatusContext): StatusStep[] {
  const { status, screen, isOtherSearch, minimised, isLeftGame, isNextGame } = news;
  const isElsewhere = screen === 'other';
  switch (status) {
    case SEARCH_STATUS.IDLE:
      if (screen === 'table') {
        return ['giveUpTable'];
      }
      return isElsewhere && minimised ? ['store', 'tellOfEnd'] : ['store'];
    case SEARCH_STATUS.IDLE_MESSAGE:
      if (screen === 'table') {
        return ['giveUpTable', 'store'];
      }
      return isElsewhere ? ['store', 'tellOfEnd'] : ['store'];
    case SEARCH_STATUS.SEARCHING:
      if (screen === 'table') {
        return ['giveUpTable', 'store'];
      }
      if (isOtherSearch) {
        return ['store', 'sayThatSearchRuns', 'openSearch'];
      }
      return isElsewhere && minimised !== 'this' ? ['store', 'openSearch'] : ['store'];
    case SEARCH_STATUS.MATCH_FOUND:
    case SEARCH_STATUS.RESUME_GAME:
      if (isElsewhere && isLeftGame) {
        return [];
      }
      return isElsewhere || isOtherSearch || isNextGame ? ['store', 'openTable'] : ['store'];
  }
}
