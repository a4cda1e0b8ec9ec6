import {
  LEADERBOARD_TOURNAMENT_STATE,
  LEADERBOARD_TOURNAMENT_USER_STATE,
  LeaderboardStatus,
} from '@app/protocol/lobby/vocabulary';
import { hasJoined, type TournamentInfo } from '@app/store/slices/leaderboardTournament';

/** State of a league's button: what the player can do now. */
export const BUTTON_STATE = {
  /** The league or the player's state in it is unknown. */
  LOADING: 'LOADING',
  /** Save a reminder, because registration has not opened yet. */
  NOTIFY: 'NOTIFY',
  JOIN: 'JOIN',
  /** Nothing to do: the player has an entry, and the league has not started. */
  JOINED: 'JOINED',
  PLAY: 'PLAY',
  /** Buy another entry, because all games of the last one are played. */
  REJOIN: 'REJOIN',
  CLOSED: 'CLOSED',
  FULL: 'FULL',
} as const;
export type ButtonState = keyof typeof BUTTON_STATE;

/**
 * A league has these states, in this order:
 * - `LIVE_TIME`: the league is announced, but registration has not opened.
 * - `PRE_REGISTER`, `ABOUT_TO_START`: entries are sold. Games can't be played yet.
 * - `LEADERBOARD_STARTED`: entries are sold and games are played.
 * - `LEADERBOARD_CLOSED`: players with an entry can still play.
 * - `LEADERBOARD_ENDED`, `SETTLEMENT_STARTED`: the prizes are being calculated and paid.
 * - `SETTLEMENT_ENDED`: the prizes are paid, and the ranks are final.
 *
 * `LEADERBOARD_CANCELED` can replace any of them.
 */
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
const { IDLE } = LEADERBOARD_TOURNAMENT_USER_STATE;

/** Returns what a league offers. If `matchesLeft` is unknown, assumes that there are games left. */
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
      return canPlay ? BUTTON_STATE.JOINED : entryButtonState(userState, isSeatsFull);
    case LEADERBOARD_STARTED:
      return canPlay ? BUTTON_STATE.PLAY : entryButtonState(userState, isSeatsFull);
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

function entryButtonState(userState: number | undefined, isSeatsFull: boolean): ButtonState {
  if (userState !== IDLE && !hasJoined(userState)) {
    return BUTTON_STATE.LOADING;
  }
  if (isSeatsFull) {
    return BUTTON_STATE.FULL;
  }
  return userState === IDLE ? BUTTON_STATE.JOIN : BUTTON_STATE.REJOIN;
}

/** A league from the store. Empty if the store doesn't know it. */
export type League = Partial<TournamentInfo>;

/** Also true if the numbers of seats are unknown, so that no entry is offered. */
export const isSeatsFull = ({ fillRate }: League): boolean =>
  fillRate?.totalFilledSeats === fillRate?.totalSeats;

export const matchesLeftOf = ({ matchesLeft }: League): number | undefined =>
  matchesLeft === undefined ? undefined : Math.max(0, matchesLeft);

/** Returns what the player can do in this league now. All screens and dialogs use this function. */
export const buttonStateOf = (league: League): ButtonState =>
  getButtonStateFromTournamentState(
    league.status,
    league.userState,
    isSeatsFull(league),
    matchesLeftOf(league),
  );

/** Whether the player can neither play in the league nor buy an entry. */
export const isClosedToPlayer = (league: League): boolean => {
  const state = buttonStateOf(league);
  return state === BUTTON_STATE.CLOSED || state === BUTTON_STATE.FULL;
};

/** Whether a league's card shows a short text from the server instead of the timer. */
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

/** Whether the ranks are final. */
export const isLeaderboardCompleted = (leaderboardStatus?: number): boolean =>
  leaderboardStatus === LeaderboardStatus.Completed ||
  leaderboardStatus === LeaderboardStatus.Expired;
