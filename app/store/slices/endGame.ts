import type { RankRecord } from '@app/protocol/lobby/lobbySchema';
import { emptyArr, type SentAction } from '@platform/core/store';
import { END_GAME_ACTIONS, GLOBAL_ACTIONS } from '../actions';

/** One of the player's games in a league, for the tiles that are shown after a league game. */
export interface LeagueGameResult {
  /** A `USER_GAME_RESULT_TYPE`. */
  type: number;
  text: string;
  /** True for the player's best game, whose score decides the rank. */
  bestScore?: boolean;
}

/** Data for the screen that is shown after a league game. */
export interface EndGameState {
  /**
   * True when a league game has just ended, so that new ranks from the server belong to its result.
   */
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
    FETCH_LB_GAMES_RESULT_IN_PROGRESS: undefined;
    FETCH_LB_GAMES_RESULT_SUCCEEDED: readonly LeagueGameResult[];
    FETCH_LB_GAMES_RESULT_FAILED: undefined;
    FETCH_LB_END_GAME_RANKS_IN_PROGRESS: undefined;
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
    case 'FETCH_LB_GAMES_RESULT_IN_PROGRESS':
      return { ...state, leaderboardGamesResultError: false };
    case 'FETCH_LB_END_GAME_RANKS_IN_PROGRESS':
      return { ...state, endGameLeaderboardRanksError: false };
    case 'FETCH_LB_GAMES_RESULT_SUCCEEDED':
      return {
        ...state,
        leaderboardGamesResult: action.payload,
        leaderboardGamesResultError: false,
        leaderboardGamesResultLoaded: true,
      };
    case 'FETCH_LB_GAMES_RESULT_FAILED':
      return { ...state, leaderboardGamesResultError: true };
    // The API and the lobby socket both send the ranks. Only the first to arrive are kept.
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
