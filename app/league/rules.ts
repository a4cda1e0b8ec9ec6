import {
  LEADERBOARD_TOURNAMENT_STATE,
  LEADERBOARD_TOURNAMENT_USER_STATE,
  LeaderboardStatus,
} from '@app/protocol/lobby/vocabulary';
import type { TournamentInfo } from '@app/store/slices/leaderboardTournament';

/** What a league offers the player at a moment. */
export const BUTTON_STATE = {
  /** Nothing that is known yet. */
  LOADING: 'LOADING',
  /** A reminder of the registration. */
  NOTIFY: 'NOTIFY',
  JOIN: 'JOIN',
  /** Nothing before the start: the entry is bought. */
  JOINED: 'JOINED',
  PLAY: 'PLAY',
  /** Another entry, all games of the last one being played. */
  REJOIN: 'REJOIN',
  CLOSED: 'CLOSED',
  FULL: 'FULL',
} as const;
export type ButtonState = keyof typeof BUTTON_STATE;

const {
  LIVE_TIME,
  PRE_REGISTER,
  ABOUT_TO_START,
  LEADERBOARD_STARTED,
  LEADERBOARD_CLOSED,
  LEADERBOARD_ENDED,
  SETTLEMENT_STARTED,
  SETTLEMENT_ENDED,
  LEADERBOARD_CANCELED,
} = LEADERBOARD_TOURNAMENT_STATE;
const { IDLE, JOINED, REJOINED } = LEADERBOARD_TOURNAMENT_USER_STATE;

export const hasJoined = (userState?: number): boolean =>
  userState === JOINED || userState === REJOINED;

/** The one rule for what a league offers. Games left that nobody has told of count as some. */
function getButtonStateFromTournamentState(
  tournamentState: number | undefined,
  userState: number | undefined,
  isSeatsFull: boolean,
  matchesLeft: number | undefined,
): ButtonState {
  const canPlay = hasJoined(userState) && matchesLeft !== 0;
  switch (tournamentState) {
    case LIVE_TIME:
      return BUTTON_STATE.NOTIFY;
    case PRE_REGISTER:
    case ABOUT_TO_START:
      return canPlay ? BUTTON_STATE.JOINED : offeredEntry(userState, isSeatsFull);
    case LEADERBOARD_STARTED:
      return canPlay ? BUTTON_STATE.PLAY : offeredEntry(userState, isSeatsFull);
    case LEADERBOARD_CLOSED:
      return canPlay ? BUTTON_STATE.PLAY : BUTTON_STATE.CLOSED;
    case LEADERBOARD_ENDED:
    case SETTLEMENT_STARTED:
    case SETTLEMENT_ENDED:
    case LEADERBOARD_CANCELED:
      return BUTTON_STATE.CLOSED;
    default:
      return BUTTON_STATE.LOADING;
  }
}

function offeredEntry(userState: number | undefined, isSeatsFull: boolean): ButtonState {
  if (userState !== IDLE && !hasJoined(userState)) {
    return BUTTON_STATE.LOADING;
  }
  if (isSeatsFull) {
    return BUTTON_STATE.FULL;
  }
  return userState === IDLE ? BUTTON_STATE.JOIN : BUTTON_STATE.REJOIN;
}

/** As the store holds a league; one that it doesn't know has no state. */
export type League = Partial<TournamentInfo>;

/** Counts that nobody has told of are equal too: such a league takes nobody in. */
export const isSeatsFull = ({ fillRate }: League): boolean =>
  fillRate?.totalFilledSeats === fillRate?.totalSeats;

export const matchesLeftOf = ({ matchesLeft }: League): number | undefined =>
  matchesLeft === undefined ? undefined : Math.max(0, matchesLeft);

/** What this league offers now, for every view of it. */
export const buttonStateOf = (league: League): ButtonState =>
  getButtonStateFromTournamentState(
    league.status,
    league.userState,
    isSeatsFull(league),
    matchesLeftOf(league),
  );

/** Whether the player can neither play in it nor buy an entry. */
export const takesNobody = (league: League): boolean => {
  const state = buttonStateOf(league);
  return state === BUTTON_STATE.CLOSED || state === BUTTON_STATE.FULL;
};

/** Whether a league's card shows the server's short texts in place of the time. */
export function shouldEnableTemplateStatusTag(
  tournamentState: number | undefined,
  userState: number | undefined,
  matchesLeft: number | undefined,
): boolean {
  return (
    tournamentState === LEADERBOARD_STARTED ||
    (tournamentState === LEADERBOARD_CLOSED && hasJoined(userState) && matchesLeft !== 0)
  );
}

/** Its ranks are final. */
export const isLeaderboardCompleted = (leaderboardStatus?: number): boolean =>
  leaderboardStatus === LeaderboardStatus.Completed ||
  leaderboardStatus === LeaderboardStatus.Expired;
