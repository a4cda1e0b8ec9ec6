import type { DataState } from '@platform/core/sentinels';
import type { SentAction } from '@platform/core/store';
import { GLOBAL_ACTIONS, LOBBY_ACTIONS } from '../actions';
import { type TournamentStatus, timedOnly } from '../templateStatus';

/** Epoch milliseconds, as a number or as its digits. */
type Time = number | string;

export interface LeagueSchedule {
  preRegistrationOpenTime?: Time;
  preRegistrationEndTime?: Time;
  leaderboardStartTime?: Time;
  leaderboardEndTime?: Time;
  leaderboardSettlementStartTime?: Time;
}

/** What the server tells of a league. Amounts are in rupees, or in credits where it pays those. */
export interface TournamentInfo {
  tournamentId: string | number;
  /** A `LEADERBOARD_TOURNAMENT_STATE`. */
  status?: number;
  /** A `LEADERBOARD_TOURNAMENT_USER_STATE`. */
  userState?: number;
  gameId?: number;
  desc?: { name?: string; tournamentImage?: string; tournamentBannerImage?: string };
  scheduleInfo?: LeagueSchedule;
  fillRate?: { totalSeats?: number; totalFilledSeats?: number };
  currentEntryFee?: number;
  currentDiscount?: number;
  /** Discount credits that go into the fee. */
  walletApplied?: number;
  walletType?: number;
  showCurrencyUsageModal?: boolean;
  isInsufficientFund?: boolean;
  addCashRequired?: number;
  /** Games of the player's current entry, and those of them still to play. */
  totalMatches?: number;
  matchesLeft?: number;
  reJoinCount?: number;
  /** Games that the next entry gives. */
  currentTicketsAwarded?: number;
  isUserInWinningZone?: boolean;
  totalWinnings?: number;
  prizePool?: number;
  battleRewardType?: number;
  winnersInfo?: number | string;
  isGuaranteed?: boolean;
  isPrizePoolRevised?: boolean;
  isLeaderboardUnlocked?: boolean;
}

export interface PrizeRow {
  fromRank: number;
  toRank: number;
  /** For each rank: cash, or else discount credits. */
  rewards: { wsAmount?: number; dcsAmount?: number };
}

/** A table that the server lays out, row by row. */
export interface TableData {
  header?: readonly string[];
  body?: readonly (readonly (string | number)[])[];
}

export interface TournamentMeta {
  prizeInfo: { prizeStructure?: readonly PrizeRow[] };
  entryAndGames: TableData & { footnote?: string };
}

/** The leagues that the lobby knows; the records are by league id. */
export interface LeaderboardTournamentState {
  tournamentList?: Record<string, TournamentInfo>;
  /** A new list is on its way. */
  tournamentListLoading: boolean;
  tournamentMeta: Record<string, TournamentMeta | DataState>;
  templateStatusList: Record<string, TournamentStatus | undefined>;
  /** Whether the phone's calendar holds a reminder. */
  tournamentCalenderEvents: Record<string, boolean>;
  /** Of the last list. */
  tags: readonly unknown[];
}

const initialState: LeaderboardTournamentState = {
  tournamentList: {},
  tournamentListLoading: false,
  tournamentMeta: {},
  templateStatusList: {},
  tournamentCalenderEvents: {},
  tags: [],
};

export interface TournamentUpdate {
  tournamentId: string | number;
  tournamentInfo?: Partial<TournamentInfo>;
  meta?: TournamentMeta | DataState;
  /** A mere change of status says too little to add a league. */
  updateOnlyWhenDataAlreadyPresent?: boolean;
}

declare module '@platform/core/store' {
  interface ActionPayloads {
    /** A list of tournaments, which no lobby asks for yet. */
    FETCH_TOURNAMENT_LIST_IN_PROGRESS: undefined;
    FETCH_TOURNAMENT_LIST_SUCCEEDED: {
      leaderboardTournaments?: readonly TournamentInfo[];
      tags?: readonly unknown[];
      tournamentsType?: string;
    };
    FETCH_TOURNAMENT_LIST_FAILED: undefined;
    UPDATE_LB_TOURNAMENT_DETAIL: TournamentUpdate;
    /** By league id. */
    UPDATE_TOURNAMENT_TEMPLATE_STATUS: Record<string, TournamentStatus>;
    /** The league's id. */
    REMOVE_TOURNAMENT_TEMPLATE_STATUS: string;
    UPDATE_TOURNAMENT_CALENDER_EVENT_STATUS: { tournamentId: string | number; status: boolean };
  }
}

function withUpdate(
  state: LeaderboardTournamentState,
  { tournamentId, tournamentInfo, meta, updateOnlyWhenDataAlreadyPresent }: TournamentUpdate,
): LeaderboardTournamentState {
  const known = state.tournamentList?.[tournamentId];
  const updatesList = tournamentInfo && (known || !updateOnlyWhenDataAlreadyPresent);
  return {
    ...state,
    ...(updatesList && {
      tournamentList: {
        ...state.tournamentList,
        [tournamentId]: { tournamentId, ...known, ...tournamentInfo },
      },
    }),
    ...(meta && { tournamentMeta: { ...state.tournamentMeta, [tournamentId]: meta } }),
  };
}

export function leaderboardTournamentReducer(
  state: LeaderboardTournamentState = initialState,
  action: SentAction,
): LeaderboardTournamentState {
  switch (action.type) {
    case 'FETCH_TOURNAMENT_LIST_IN_PROGRESS':
      return { ...state, tournamentListLoading: true };
    case 'FETCH_TOURNAMENT_LIST_SUCCEEDED': {
      const { leaderboardTournaments = [], tags = [] } = action.payload;
      const tournamentList = Object.fromEntries(
        leaderboardTournaments.map((info) => [info.tournamentId, info]),
      );
      return { ...state, tournamentList, tags, tournamentListLoading: false };
    }
    case 'FETCH_TOURNAMENT_LIST_FAILED':
      return { ...state, tournamentListLoading: false };
    case LOBBY_ACTIONS.UPDATE_LB_TOURNAMENT_DETAIL:
      return withUpdate(state, action.payload);
    case LOBBY_ACTIONS.UPDATE_TOURNAMENT_TEMPLATE_STATUS:
      return {
        ...state,
        templateStatusList: { ...state.templateStatusList, ...timedOnly(action.payload) },
      };
    case LOBBY_ACTIONS.REMOVE_TOURNAMENT_TEMPLATE_STATUS:
      return {
        ...state,
        templateStatusList: { ...state.templateStatusList, [action.payload]: undefined },
      };
    case LOBBY_ACTIONS.UPDATE_TOURNAMENT_CALENDER_EVENT_STATUS: {
      const { tournamentId, status } = action.payload;
      return {
        ...state,
        tournamentCalenderEvents: {
          ...state.tournamentCalenderEvents,
          [tournamentId]: Boolean(status),
        },
      };
    }
    case GLOBAL_ACTIONS.CLEAR_APP:
      return initialState;
    default:
      return state;
  }
}
