import { emptyArr } from '@platform/core/store';
import { END_GAME_ACTIONS, GLOBAL_ACTIONS } from '../actions';
import { API_STATE, apiActionType } from '../apiActions';

/** What the screen at the end of a league game waits for. */
export interface EndGameState {
  /** A league game has just ended and its results are wanted. */
  recordEndGameLeaderboardData: boolean;
  /** The player's games in this league. */
  leaderboardGamesResult: readonly object[];
  leaderboardGamesResultError: boolean;
  leaderboardGamesResultLoaded: boolean;
  /** The league's ranks after this game. */
  endGameLeaderboardRanks: readonly object[];
  endGameLeaderboardRanksError: boolean;
  endGameLeaderboardRanksLoaded: boolean;
}

export const initialState: EndGameState = {
  recordEndGameLeaderboardData: false,
  leaderboardGamesResult: emptyArr,
  leaderboardGamesResultError: false,
  leaderboardGamesResultLoaded: false,
  endGameLeaderboardRanks: emptyArr,
  endGameLeaderboardRanksError: false,
  endGameLeaderboardRanksLoaded: false,
};

const { succeeded, failed } = API_STATE;
const RESULTS_FETCHED = apiActionType(END_GAME_ACTIONS.FETCH_LB_GAMES_RESULT, succeeded);
const RESULTS_FAILED = apiActionType(END_GAME_ACTIONS.FETCH_LB_GAMES_RESULT, failed);
const RANKS_FETCHED = apiActionType(END_GAME_ACTIONS.FETCH_LB_END_GAME_RANKS, succeeded);
const RANKS_FAILED = apiActionType(END_GAME_ACTIONS.FETCH_LB_END_GAME_RANKS, failed);

export function endGameReducer(
  state: EndGameState = initialState,
  action:
    | { type: typeof END_GAME_ACTIONS.UPDATE_RECORD_LB_END_GAME_RANKS; payload: boolean }
    | {
        type:
          | typeof RESULTS_FETCHED
          | typeof RANKS_FETCHED
          | typeof END_GAME_ACTIONS.UPDATE_END_GAME_LB_RANKS_FROM_WS;
        payload: readonly object[];
      }
    | {
        type:
          | typeof RESULTS_FAILED
          | typeof RANKS_FAILED
          | typeof END_GAME_ACTIONS.CLEAR_END_GAME_REDUCER
          | typeof GLOBAL_ACTIONS.CLEAR_APP;
      },
): EndGameState {
  switch (action.type) {
    case END_GAME_ACTIONS.UPDATE_RECORD_LB_END_GAME_RANKS:
      return { ...state, recordEndGameLeaderboardData: action.payload };
    case RESULTS_FETCHED:
      return {
        ...state,
        leaderboardGamesResult: action.payload,
        leaderboardGamesResultError: false,
        leaderboardGamesResultLoaded: true,
      };
    case RESULTS_FAILED:
      return { ...state, leaderboardGamesResultError: true };
    // The call and the socket both bring the ranks; the first of them holds until the next game.
    case RANKS_FETCHED:
    case END_GAME_ACTIONS.UPDATE_END_GAME_LB_RANKS_FROM_WS:
      return state.endGameLeaderboardRanksLoaded
        ? state
        : {
            ...state,
            endGameLeaderboardRanks: action.payload,
            endGameLeaderboardRanksError: false,
            endGameLeaderboardRanksLoaded: true,
          };
    case RANKS_FAILED:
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
