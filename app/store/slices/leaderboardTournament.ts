import { LEADERBOARD_TOURNAMENT_USER_STATE } from '@app/protocol/lobby/vocabulary';
import type { DataState } from '@platform/core/sentinels';
import type { SentAction } from '@platform/core/store';
import { GLOBAL_ACTIONS, LOBBY_ACTIONS } from '../actions';
import { type TournamentStatus, timedOnly } from '../templateStatus';

/** Epoch milliseconds, as a number or as text. */
type Time = number | string;

export interface LeagueSchedule {
  preRegistrationOpenTime?: Time;
  preRegistrationEndTime?: Time;
  leaderboardStartTime?: Time;
  leaderboardEndTime?: Time;
  leaderboardSettlementStartTime?: Time;
}

/**
 * A league. Fees are in rupees. Prizes are in rupees, or in discount credits if the league pays
 * these.
 */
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
  /** Discount credits that are used for the fee. */
  walletApplied?: number;
  walletType?: number;
  showCurrencyUsageModal?: boolean;
  isInsufficientFund?: boolean;
  addCashRequired?: number;
  /** Number of games in the player's unfinished entries, or in one entry if there are none. */
  totalMatches?: number;
  /** Number of the `totalMatches` games still to be played. Missing if the player has no entry. */
  matchesLeft?: number;
  reJoinCount?: number;
  /** Number of games in the next entry. */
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

const { JOINED, REJOINED } = LEADERBOARD_TOURNAMENT_USER_STATE;

export const hasJoined = (userState?: number): boolean =>
  userState === JOINED || userState === REJOINED;

/** Returns how many entries the player has bought in a league whose prizes are not paid yet. */
export const entriesIn = ({ userState, reJoinCount = 0 }: Partial<TournamentInfo> = {}): number =>
  hasJoined(userState) ? 1 + reJoinCount : 0;

export interface PrizeRow {
  fromRank: number;
  toRank: number;
  /** The prize for each rank: `wsAmount` in cash, or else `dcsAmount` in discount credits. */
  rewards: { wsAmount?: number; dcsAmount?: number };
}

/** A table of texts, row by row. */
export interface TableData {
  header?: readonly string[];
  body?: readonly (readonly (string | number)[])[];
}

export interface TournamentMeta {
  prizeInfo: { prizeStructure?: readonly PrizeRow[] };
  entryAndGames: TableData & { footnote?: string };
}

/** The leagues whose details were loaded. The keys of all `Record` fields are league ids. */
export interface LeaderboardTournamentState {
  tournamentList?: Record<string, TournamentInfo>;
  tournamentListLoading: boolean;
  tournamentMeta: Record<string, TournamentMeta | DataState>;
  /** Number of requests for the league's details that have failed since the last reply. */
  failures: Record<string, number>;
  templateStatusList: Record<string, TournamentStatus | undefined>;
  /** Whether the phone's calendar contains a reminder. */
  tournamentCalenderEvents: Record<string, boolean>;
  tags: readonly unknown[];
}

const initialState: LeaderboardTournamentState = {
  tournamentList: {},
  tournamentListLoading: false,
  tournamentMeta: {},
  failures: {},
  templateStatusList: {},
  tournamentCalenderEvents: {},
  tags: [],
};

export interface TournamentUpdate {
  tournamentId: string | number;
  /** Null if the server no longer knows the league. */
  tournamentInfo?: Partial<TournamentInfo> | null;
  meta?: TournamentMeta | DataState;
  failures?: number;
  /** Ignores `tournamentInfo` for a league that isn't in the list, because it is incomplete. */
  updateOnlyWhenDataAlreadyPresent?: boolean;
}

declare module '@platform/core/store' {
  interface ActionPayloads {
    /** The actions for a list of leagues. Nothing in this app requests such a list. */
    FETCH_TOURNAMENT_LIST_IN_PROGRESS: undefined;
    FETCH_TOURNAMENT_LIST_SUCCEEDED: {
      leaderboardTournaments?: readonly TournamentInfo[];
      tags?: readonly unknown[];
      tournamentsType?: string;
    };
    FETCH_TOURNAMENT_LIST_FAILED: undefined;
    UPDATE_LB_TOURNAMENT_DETAIL: TournamentUpdate;
    /** The keys are league ids. */
    UPDATE_TOURNAMENT_TEMPLATE_STATUS: Record<string, TournamentStatus>;
    /** The payload is a league id. */
    REMOVE_TOURNAMENT_TEMPLATE_STATUS: string;
    UPDATE_TOURNAMENT_CALENDER_EVENT_STATUS: { tournamentId: string | number; status: boolean };
  }
}

function withUpdate(
  state: LeaderboardTournamentState,
  {
    tournamentId,
    tournamentInfo,
    meta,
    failures,
    updateOnlyWhenDataAlreadyPresent,
  }: TournamentUpdate,
): LeaderboardTournamentState {
  const known = state.tournamentList?.[tournamentId];
  const updatesList = tournamentInfo !== undefined && (known || !updateOnlyWhenDataAlreadyPresent);
  const { [tournamentId]: _, ...others } = state.tournamentList ?? {};
  return {
    ...state,
    ...(updatesList && {
      tournamentList: tournamentInfo
        ? { ...others, [tournamentId]: { tournamentId, ...known, ...tournamentInfo } }
        : others,
    }),
    ...(meta && { tournamentMeta: { ...state.tournamentMeta, [tournamentId]: meta } }),
    ...(failures !== undefined && {
      failures: { ...state.failures, [tournamentId]: failures },
    }),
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
