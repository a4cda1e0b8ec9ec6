import type { BattleTile, GameSelectResponse } from '@app/protocol/lobby/httpSchema';
import type { ContestDetail } from '@app/protocol/lobby/lobbySchema';
import { USER_COHORT } from '@app/protocol/lobby/vocabulary';
import type { SentAction } from '@platform/core/store';
import { GLOBAL_ACTIONS, LOBBY_ACTIONS } from '../actions';
import { getTabsGameIdMapping } from '../gameTabs';
import { statusesOf, type TemplateStatus, timedOnly } from '../templateStatus';

export type Battle = BattleTile & {
  filterKey?: string;
  /** When the list with this battle arrived, on the monotonic clock. */
  arrivedAt?: number;
};

/** The lobby's battles, with the updates from the lobby socket. */
export interface CashGameState {
  gameInfo: Partial<GameSelectResponse>;
  isLoading: boolean;
  errorMessage: string;
  /** The keys are battle ids. */
  battles: Record<string, Battle>;
  /** Battle ids in the order of the server. */
  battleIdMap: number[];
  /** Status texts on the battles' cards, by battle id. */
  battlesStatus: Record<string, TemplateStatus | undefined>;
  onlinePlayerCount: number;
  /** Id of the battle whose contest has a floating tile above the lobby; "" for none. */
  activeTemplateIdForWidget: string;
  /** The keys are battle ids. */
  contestDetails: Record<string, Partial<ContestDetail>>;
  hasNotificationPermission: boolean;
  userCohort?: number;
  /** True once the remote configuration has been loaded, or has failed to load. */
  configQuorvanInitialized: boolean;
  tournamentListLoading: boolean;
  /** Kind of leagues in the last list. */
  tournamentsType: string | null;
}

const initialState: CashGameState = {
  gameInfo: {},
  isLoading: true,
  errorMessage: '',
  battles: {},
  battleIdMap: [],
  battlesStatus: {},
  onlinePlayerCount: 0,
  activeTemplateIdForWidget: '',
  contestDetails: {},
  hasNotificationPermission: false,
  userCohort: USER_COHORT.OLD,
  configQuorvanInitialized: false,
  tournamentListLoading: false,
  tournamentsType: null,
};

declare module '@platform/core/store' {
  interface ActionPayloads {
    FETCH_GAME_DETAIL_IN_PROGRESS: undefined;
    FETCH_GAME_DETAIL_SUCCEEDED: GameSelectResponse;
    FETCH_GAME_DETAIL_FAILED: string;
    UPDATE_ONLINE_PLAYER_COUNT: { onlinePlayerCount: number };
    /** The keys are battle ids. */
    UPDATE_TEMPLATE_STATUS: Record<string, TemplateStatus>;
    /** The payload is a battle id, also for the next action. */
    REMOVE_TEMPLATE_STATUS: string;
    SET_TEMPLATE_ID_FOR_WIDGET: string;
    UPDATE_CONTEST_DETAILS: { templateId?: string; contestDetails?: Partial<ContestDetail> | null };
    UPDATE_NOTIFICATION_PERMISSION_STATUS: boolean;
    UPDATE_BATTLE_TILES: readonly BattleTile[];
    APP_CONFIG_INITIALIZED: undefined;
  }
}

/**
 * Replaces all battles, with their status texts and contests, by those of a new list. Offers that
 * are not part of the list stay, because the player may still choose one.
 */
function withGameList(state: CashGameState, reply: GameSelectResponse): CashGameState {
  const filterKeys = getTabsGameIdMapping();
  const battles: CashGameState['battles'] = { ...state.battles };
  for (const battleId of state.battleIdMap) {
    delete battles[battleId];
  }
  const contestDetails: CashGameState['contestDetails'] = {};
  const tiles = reply.battleTileList.filter((tile) => tile.battleID);
  for (const tile of tiles) {
    battles[tile.battleID] = { ...tile, filterKey: filterKeys[tile.gameID] };
    if (tile.contestDetails) {
      contestDetails[tile.battleID] = { ...tile.contestDetails };
    }
  }
  return {
    ...state,
    gameInfo: { ...reply },
    isLoading: false,
    errorMessage: '',
    battles,
    battleIdMap: tiles.map((tile) => tile.battleID),
    battlesStatus: timedOnly(
      Object.fromEntries(statusesOf(tiles).map((status) => [status.templateId, status])),
    ),
    contestDetails,
    userCohort: reply.userCohort,
  };
}

function withTiles(state: CashGameState, tiles: readonly BattleTile[]): CashGameState {
  const battles = { ...state.battles };
  for (const tile of tiles) {
    battles[tile.battleID] = { ...battles[tile.battleID], ...tile };
  }
  return { ...state, battles };
}

export function gameLobbyReducer(
  state: CashGameState = initialState,
  action: SentAction,
): CashGameState {
  switch (action.type) {
    case 'FETCH_GAME_DETAIL_IN_PROGRESS':
      return { ...state, isLoading: true };
    case 'FETCH_GAME_DETAIL_SUCCEEDED':
      return withGameList(state, action.payload);
    case 'FETCH_GAME_DETAIL_FAILED':
      return { ...state, errorMessage: action.payload, isLoading: false };
    case LOBBY_ACTIONS.UPDATE_ONLINE_PLAYER_COUNT:
      return { ...state, ...action.payload };
    case LOBBY_ACTIONS.UPDATE_TEMPLATE_STATUS:
      return { ...state, battlesStatus: { ...state.battlesStatus, ...timedOnly(action.payload) } };
    case LOBBY_ACTIONS.REMOVE_TEMPLATE_STATUS:
      return { ...state, battlesStatus: { ...state.battlesStatus, [action.payload]: undefined } };
    case LOBBY_ACTIONS.SET_TEMPLATE_ID_FOR_WIDGET:
      return { ...state, activeTemplateIdForWidget: action.payload };
    case LOBBY_ACTIONS.APP_CONFIG_INITIALIZED:
      return { ...state, configQuorvanInitialized: true };
    case LOBBY_ACTIONS.UPDATE_CONTEST_DETAILS: {
      const { templateId, contestDetails } = action.payload;
      if (!templateId) {
        return state;
      }
      const contest = { ...state.contestDetails[templateId], ...contestDetails };
      return { ...state, contestDetails: { ...state.contestDetails, [templateId]: contest } };
    }
    case 'FETCH_TOURNAMENT_LIST_IN_PROGRESS':
      return { ...state, tournamentListLoading: true };
    case 'FETCH_TOURNAMENT_LIST_SUCCEEDED': {
      const tournamentsType = action.payload.tournamentsType || state.tournamentsType;
      return { ...state, tournamentsType, tournamentListLoading: false };
    }
    case 'FETCH_TOURNAMENT_LIST_FAILED':
      return { ...state, tournamentListLoading: false };
    case LOBBY_ACTIONS.UPDATE_NOTIFICATION_PERMISSION_STATUS:
      return { ...state, hasNotificationPermission: action.payload };
    case LOBBY_ACTIONS.UPDATE_BATTLE_TILES:
      return withTiles(state, action.payload);
    case GLOBAL_ACTIONS.CLEAR_APP:
      return { ...initialState, configQuorvanInitialized: state.configQuorvanInitialized };
    default:
      return state;
  }
}
