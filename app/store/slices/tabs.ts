import { GAMES_TAB_INDEXES } from '@app/config/constants';
import { GLOBAL_ACTIONS, LOBBY_ACTIONS } from '../actions';

export interface TabsState {
  /** A number of `GAMES_TAB_INDEXES`. */
  tab: number;
  tournamentTabVisited: boolean;
}

const initialState: TabsState = { tab: GAMES_TAB_INDEXES.games, tournamentTabVisited: false };

export function tabsReducer(
  state: TabsState = initialState,
  action:
    | { type: typeof LOBBY_ACTIONS.TAB_CHANGE; payload: number }
    | { type: typeof GLOBAL_ACTIONS.CLEAR_APP },
): TabsState {
  switch (action.type) {
    case LOBBY_ACTIONS.TAB_CHANGE: {
      const isTournament = action.payload === GAMES_TAB_INDEXES.tournament;
      return {
        ...state,
        tab: action.payload,
        tournamentTabVisited: state.tournamentTabVisited || isTournament,
      };
    }
    case GLOBAL_ACTIONS.CLEAR_APP:
      return initialState;
    default:
      return state;
  }
}
