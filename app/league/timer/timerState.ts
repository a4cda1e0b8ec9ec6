/*
 * Turns a league's status and schedule and the current time into what a timer shows, without
 * drawing anything. The caller first asks countdownOf for the next moment to wait for, works out
 * from it whether a countdown is running, and hands that answer to fixedTextOf. The live tag is
 * decided separately, from the share of the league's duration that has passed.
 */
import { TimeSyncUtil } from '@app/connection/TimeSyncUtil';
import {
  LEADERBOARD_TOURNAMENT_USER_STATE,
  LEADERBOARD_TOURNAMENT_STATE as STATE,
} from '@app/protocol/lobby/vocabulary';
import { ConfigUtils } from '@app/store/ConfigUtils';
import { DOT_STRING } from '@app/ui/amounts';
import type { League } from '../rules';

const DEFAULT_COUNTDOWN_PERCENTAGE = 50;

/** Whether a running league is shown as "Live". Later a countdown to its end replaces this. */
export function shouldShowLiveTag(leaderboardStartTime: number, leaderboardEndTime: number) {
  // A configured 0 is kept, as ?? replaces only null and undefined. The tag then stays until the
  // league ends.
  const countdownPercentage =
    ConfigUtils.getLeaderboardConfig().liveEndsInCountdownPercentage ??
    DEFAULT_COUNTDOWN_PERCENTAGE;
  // With a start of 1000, an end of 2000 and 30 percent, countdownFrom is 1000 + 1000 * 70 / 100 =
  // 1700. The tag shows before 1700 and the countdown covers the last 30 percent.
  const duration = leaderboardEndTime - leaderboardStartTime;
  const countdownFrom = leaderboardStartTime + (duration * (100 - countdownPercentage)) / 100;
  return TimeSyncUtil.getCurrentTime() < countdownFrom;
}

export const isLive = (status?: number): boolean =>
  status === STATE.LEADERBOARD_STARTED || status === STATE.LEADERBOARD_CLOSED;

export const isPayingOut = (status?: number): boolean =>
  status === STATE.LEADERBOARD_ENDED || status === STATE.SETTLEMENT_STARTED;

interface Countdown {
  prefixText: string;
  /** Undefined if there is nothing to wait for. */
  endTime?: number;
}

/** Returns the countdown to the next event of the league. */
export function countdownOf(league: League): Countdown {
  const { status, userState, currentDiscount, scheduleInfo = {} } = league;
  const isUserJoined = userState === LEADERBOARD_TOURNAMENT_USER_STATE.JOINED;
  // A time that is missing or 0 gives no endTime, so no countdown starts. A time sent as a string
  // becomes a number.
  const until = (prefixText: string, time?: number | string): Countdown => ({
    prefixText,
    endTime: time ? Number(time) : undefined,
  });
  switch (status) {
    case STATE.LIVE_TIME:
      return until('Reg opens in ', scheduleInfo.preRegistrationOpenTime);
    case STATE.PRE_REGISTER:
      // The end of the offer matters only to a player who can still use it. After joining, the
      // same status counts down to the start.
      if (currentDiscount && !isUserJoined) {
        return until(`Offer price ${DOT_STRING} `, scheduleInfo.preRegistrationEndTime);
      }
      return until('Starts in ', scheduleInfo.leaderboardStartTime);
    case STATE.ABOUT_TO_START:
      return until('Starts in ', scheduleInfo.leaderboardStartTime);
    case STATE.LEADERBOARD_STARTED:
    case STATE.LEADERBOARD_CLOSED:
      return until('Ends in ', scheduleInfo.leaderboardEndTime);
    case STATE.LEADERBOARD_ENDED:
      return until('Prizes in ', scheduleInfo.leaderboardSettlementStartTime);
    default:
      return until('');
  }
}

/** Returns the text that replaces the countdown, or "". */
export function fixedTextOf(
  status: number | undefined,
  isCounting: boolean,
  prefix: string,
): string {
  switch (status) {
    case STATE.LEADERBOARD_ENDED:
      // Until the prizes start, the countdown has the line. Once that time is reached, the text is
      // the same as in the next status, so a late status update isn't noticeable.
      return isCounting ? '' : 'Distributing prizes...';
    case STATE.SETTLEMENT_STARTED:
      return 'Distributing prizes...';
    case STATE.SETTLEMENT_ENDED:
      return `${prefix}Ended`;
    case STATE.LEADERBOARD_CANCELED:
      return `${prefix}Cancelled`;
    default:
      return '';
  }
}
