import { GAMES_TAB_INDEXES } from '@app/config/constants';
import type { SentAction } from '@platform/core/store';
import { GLOBAL_ACTIONS, LOBBY_ACTIONS } from '../actions';

/** For lobbies with tabs. This app's lobby has none, so the state never changes. */
export interface TabsState {
  /** One of `GAMES_TAB_INDEXES`. */
  tab: number;
  tournamentTabVisited: boolean;
}

declare module '@platform/core/store' {
  interface ActionPayloads {
    /** One of `GAMES_TAB_INDEXES`. */
    TAB_CHANGE: number;
  }
}

const initialState: TabsState = { tab: GAMES_TAB_INDEXES.games, tournamentTabVisited: false };

export function tabsReducer(state: TabsState = initialState, action: SentAction): TabsState {
  switch (action.type) {
    case LOBBY_ACTIONS.TAB_CHANGE: {
      const isTournament = action.payload === GAMES_TAB_INDEXES.tournament;
      return {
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
