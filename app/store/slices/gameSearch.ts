/*
 * Follows the player's search for a game. Each status from the lobby socket is stored as it came,
 * next to the search status derived from it, and a new search or a clearing action replaces the
 * whole state.
 */
import { GAME_TYPE } from '@app/config/constants';
import type { BattleMatchStatus } from '@app/protocol/lobby/lobbySchema';
import type { SearchStatus } from '@app/protocol/lobby/vocabulary';
import type { SentAction } from '@platform/core/store';
import { GLOBAL_ACTIONS, MATCH_MAKING_ACTIONS } from '../actions';
import { getCurrentSearchState } from '../searchStatus';

/** The server's status of the search. `random` is the phone's time at which it was stored. */
export type GameSearchStatus = Partial<BattleMatchStatus> & { random?: number };

export interface GameSearchState {
  /** The last status from the lobby socket. */
  gameState: GameSearchStatus;
  gameType?: string;
  /** "NONE" before the first status. */
  status: SearchStatus | 'NONE';
  cancelSearch?: boolean;
  isSearchTimedOut?: boolean;
}

declare module '@platform/core/store' {
  interface ActionPayloads {
    UPDATE_GAME_STATE: BattleMatchStatus & { random?: number };
    CLEAR_GAME_STATE: undefined;
    GAME_TYPE: string;
    START_NEW_MATCHMAKING: GameSearchState;
    UPDATE_CONTEST_PLAYER_COUNT: number;
  }
}

const initialState: GameSearchState = { gameState: {}, gameType: GAME_TYPE.CASH, status: 'NONE' };

export function matchMakingReducer(
  state: GameSearchState = initialState,
  action: SentAction,
): GameSearchState {
  switch (action.type) {
    // With the match status `MATCH_FOUND`, a true `isRunning` gives `RESUME_GAME`, otherwise
    // `MATCH_FOUND`. The new `gameState` replaces the old one, so contest details that the new
    // status lacks are gone, while `cancelSearch` and `isSearchTimedOut` stay.
    case MATCH_MAKING_ACTIONS.UPDATE_GAME_STATE: {
      const { status, message, isRunning } = action.payload;
      return {
        ...state,
        status: getCurrentSearchState(status, message?.message, isRunning),
        gameState: { ...action.payload },
      };
    }
    case MATCH_MAKING_ACTIONS.GAME_TYPE:
      return { ...state, gameType: action.payload };
    case MATCH_MAKING_ACTIONS.START_NEW_MATCHMAKING:
      // Nothing of the old state is kept, so flags of the previous search vanish unless the
      // payload repeats them.
      return { ...action.payload };
    case MATCH_MAKING_ACTIONS.UPDATE_CONTEST_PLAYER_COUNT: {
      const { contestDetails } = state.gameState;
      // A player count that arrives before any contest details is dropped, as there is nothing to
      // attach it to.
      if (!contestDetails) {
        return state;
      }
      return {
        ...state,
        gameState: {
          ...state.gameState,
          contestDetails: { ...contestDetails, playerCount: action.payload },
        },
      };
    }
    case MATCH_MAKING_ACTIONS.CLEAR_GAME_STATE:
    case GLOBAL_ACTIONS.CLEAR_APP:
      return initialState;
    default:
      return state;
  }
}
