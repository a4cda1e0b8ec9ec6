import { trackInBothServices } from '@app/config/analytics';
import { currentRoute } from '@app/navigation/actions';
import { LEADERBOARD_TOURNAMENT_STATE } from '@app/protocol/lobby/vocabulary';
import {
  getTournamentDetails,
  LB_DETAIL_SOURCE,
  requestJoinTournamentV2,
} from '@app/server/leagues';
import { ConfigUtils } from '@app/store/ConfigUtils';
import { fetchCurrentBalanceAction } from '@platform/core/actions/profile';
import { playerLifetime } from '@platform/core/lifetime';
import { dispatchAction } from '@platform/core/store';
import { ShowToast } from '@platform/core/utils/messages';
import { type LeagueId, readLeague, updateTournamentInfo } from '../leagues';
import { BUTTON_STATE, type ButtonState, hasJoined, type League } from '../rules';
import { startLeagueGame, welcomeSoon } from './leagueGame';

export interface JoinPress {
  tournamentId: LeagueId;
  /** As they were when the player pressed. */
  league: League;
  buttonState: ButtonState;
  finalFee: number;
  /** Those of the fee that he has agreed to pay in credits, where he was asked. */
  confirmedCredits?: number;
  source: string;
  /** The screen that he pressed on. */
  route: string | undefined;
}

/** Leagues that a request to join may have reached without an answer, by their ids as text. */
const last = playerLifetime.createResettable(() => ({ unanswered: new Set<string>() }));

const entriesIn = ({ userState, reJoinCount = 0 }: League): number =>
  hasJoined(userState) ? 1 + reJoinCount : 0;

/** Buys an entry, and leads on to what it is good for. */
export async function joinLeague(press: JoinPress): Promise<void> {
  const { tournamentId, finalFee, confirmedCredits, source } = press;
  const refresh = () =>
    getTournamentDetails({ tournamentId, source: `${LB_DETAIL_SOURCE.JOIN_CTA}${source}_` });
  /** The league's own record says so, whatever became of the answer. */
  const hasEntered = () => entriesIn(readLeague(tournamentId)) > entriesIn(press.league);

  // The last request may have been paid for: another one waits until that is known.
  const id = String(tournamentId);
  if (last.unanswered.has(id)) {
    if (!(await refresh())) {
      fail(press);
      return;
    }
    last.unanswered.delete(id);
    if (hasEntered()) {
      succeed(press);
      return;
    }
  }

  const result = await requestJoinTournamentV2(id, finalFee, confirmedCredits);
  const reply = result.isError ? undefined : result.data;
  if (reply?.data && !reply.err) {
    updateTournamentInfo(reply.data);
    succeed(press);
  } else if (reply) {
    fail(press, reply.error);
    await refresh();
  } else if (!(await refresh())) {
    last.unanswered.add(id);
    fail(press);
  } else if (hasEntered()) {
    succeed(press);
  } else {
    fail(press);
  }
}

function fail({ tournamentId, finalFee }: JoinPress, error?: unknown): void {
  const errorMessage = typeof error === 'string' ? error : 'Sorry, join failed';
  trackInBothServices('JOIN_TOURNAMENT_RESULT', {
    tournamentId,
    finalFee,
    errorMessage,
    success: false,
  });
  ShowToast(errorMessage);
}

/** A server that sends settings without the welcome wants none. */
const isWelcomed = () => ConfigUtils.getLeaderboardConfig().joinedModal !== undefined;

function succeed({ tournamentId, league, buttonState, finalFee, route }: JoinPress): void {
  dispatchAction(fetchCurrentBalanceAction());
  const { totalMatches, userState, status: tournamentState } = readLeague(tournamentId);
  const details = {
    tournamentId,
    finalFee,
    success: true,
    totalMatches,
    userState,
    tournamentState,
  };
  trackInBothServices('JOIN_TOURNAMENT_RESULT', details);
  if (currentRoute() !== route) {
    return;
  }
  if (buttonState === BUTTON_STATE.JOIN && isWelcomed()) {
    welcomeSoon(tournamentId);
  } else if (league.status === LEADERBOARD_TOURNAMENT_STATE.LEADERBOARD_STARTED) {
    startLeagueGame(tournamentId, league.gameId);
  }
}
