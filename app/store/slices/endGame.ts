import type { RankRecord } from '@app/protocol/lobby/lobbySchema';
import { emptyArr, type SentAction } from '@platform/core/store';
import { END_GAME_ACTIONS, GLOBAL_ACTIONS } from '../actions';

/** One game of the player's entry, as the tiles after a league game show it. */
export interface LeagueGameResult {
  /** A `USER_GAME_RESULT_TYPE`. */
  type: number;
  text: string;
  /** Its score is the one that ranks the entry. */
  bestScore?: boolean;
}

/** What the screen at the end of a league game waits for. */
export interface EndGameState {
  /** A league game has just ended and its results are wanted. */
  recordEndGameLeaderboardData: boolean;
  /** The player's games in this league. */
  leaderboardGamesResult: readonly LeagueGameResult[];
  leaderboardGamesResultError: boolean;
  leaderboardGamesResultLoaded: boolean;
  /** The league's ranks after this game. */
  endGameLeaderboardRanks: readonly RankRecord[];
  endGameLeaderboardRanksError: boolean;
  endGameLeaderboardRanksLoaded: boolean;
}

declare module '@platform/core/store' {
  interface ActionPayloads {
    UPDATE_RECORD_LB_END_GAME_RANKS: boolean;
    FETCH_LB_GAMES_RESULT_SUCCEEDED: readonly LeagueGameResult[];
    FETCH_LB_GAMES_RESULT_FAILED: undefined;
    FETCH_LB_END_GAME_RANKS_SUCCEEDED: readonly RankRecord[];
    FETCH_LB_END_GAME_RANKS_FAILED: undefined;
    UPDATE_END_GAME_LB_RANKS_FROM_WS: readonly RankRecord[];
    CLEAR_END_GAME_REDUCER: undefined;
  }
}

const initialState: EndGameState = {
  recordEndGameLeaderboardData: false,
  leaderboardGamesResult: emptyArr,
  leaderboardGamesResultError: false,
  leaderboardGamesResultLoaded: false,
  endGameLeaderboardRanks: emptyArr,
  endGameLeaderboardRanksError: false,
  endGameLeaderboardRanksLoaded: false,
};

export function endGameReducer(
  state: EndGameState = initialState,
  action: SentAction,
): EndGameState {
  switch (action.type) {
    case END_GAME_ACTIONS.UPDATE_RECORD_LB_END_GAME_RANKS:
      return { ...state, recordEndGameLeaderboardData: action.payload };
    case 'FETCH_LB_GAMES_RESULT_SUCCEEDED':
      return {
        ...state,
        leaderboardGamesResult: action.payload,
        leaderboardGamesResultError: false,
        leaderboardGamesResultLoaded: true,
      };
    case 'FETCH_LB_GAMES_RESULT_FAILED':
      return { ...state, leaderboardGamesResultError: true };
    // The call and the socket both bring the ranks; the first of them holds until the next game.
    case 'FETCH_LB_END_GAME_RANKS_SUCCEEDED':
    case END_GAME_ACTIONS.UPDATE_END_GAME_LB_RANKS_FROM_WS:
      return state.endGameLeaderboardRanksLoaded
        ? state
        : {
            ...state,
            endGameLeaderboardRanks: action.payload,
            endGameLeaderboardRanksError: false,
            endGameLeaderboardRanksLoaded: true,
          };
    case 'FETCH_LB_END_GAME_RANKS_FAILED':
      return state.endGameLeaderboardRanksLoaded
        ? state
        : { ...state, endGameLeaderboardRanksError: true };
    case END_GAME_ACTIONS.CLEAR_END_GAME_REDUCER:
    case GLOBAL_ACTIONS.CLEAR_APP:
      return initialState;
    default:
      return state;
  }
}
