import { SEARCH_STATUS, type SearchStatus } from '@app/protocol/lobby/vocabulary';

/** The status of the player's search or game, and the state of the app when it arrives. */
export interface StatusContext {
  status: SearchStatus;
  screen: 'table' | 'search' | 'other';
  /** The search screen shows another search, for example because this one was started elsewhere. */
  isOtherSearch: boolean;
  /** The player has minimised this search or another one, to use other screens. */
  minimised: 'this' | 'other' | undefined;
  /** The app must not open this game by itself: see `ignoreRunningGame`. */
  isLeftGame: boolean;
  /** The table still shows the result of the previous game. */
  isNextGame: boolean;
}

export type StatusStep =
  /** Tell the table that its game is gone. It closes if its own connection is down, too. */
  | 'notifyTable'
  /** Save the status in the store, where the search screen reads it. */
  | 'store'
  /** Show the server's message about the end. */
  | 'showEndMessage'
  /** Show a toast that another search is running. */
  | 'showSearchRunningToast'
  | 'openSearch'
  | 'openTable';

/** Returns what the app has to do after a status, in this order. */
export function chooseSteps(context: StatusContext): StatusStep[] {
  const { status, screen, isOtherSearch, minimised, isLeftGame, isNextGame } = context;
  const isElsewhere = screen === 'other';
  switch (status) {
    case SEARCH_STATUS.IDLE:
      if (screen === 'table') {
        return ['notifyTable'];
      }
      return isElsewhere && minimised ? ['store', 'showEndMessage'] : ['store'];
    case SEARCH_STATUS.IDLE_MESSAGE:
      if (screen === 'table') {
        return ['notifyTable', 'store'];
      }
      return isElsewhere ? ['store', 'showEndMessage'] : ['store'];
    case SEARCH_STATUS.SEARCHING:
      if (screen === 'table') {
        return ['notifyTable', 'store'];
      }
      if (isOtherSearch) {
        return ['store', 'showSearchRunningToast', 'openSearch'];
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
