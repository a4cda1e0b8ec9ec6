import { trackInBothServices } from '@app/config/analytics';
import { LEADERBOARD_TOURNAMENT_STATE } from '@app/protocol/lobby/vocabulary';
import {
  getTournamentDetails,
  LB_DETAIL_SOURCE,
  requestJoinTournamentV2,
} from '@app/server/leagues';
import { ConfigUtils } from '@app/store/ConfigUtils';
import { rootStore } from '@app/store/rootStore';
import { entriesIn } from '@app/store/slices/leaderboardTournament';
import { playerLifetime } from '@platform/core/lifetime';
import { dataChanged } from '@platform/core/serverData';
import { noop } from '@platform/core/store';
import { ShowToast } from '@platform/core/utils/messages';
import { type LeagueId, readLeague, updateTournamentInfo } from '../leagues';
import { BUTTON_STATE, type ButtonState, type League } from '../rules';
import { openJoinedDialogSoon, showJoinedToast, startLeagueGame } from './leagueGame';

export interface JoinPress {
  tournamentId: LeagueId;
  /** The league as it was when the player pressed the button. */
  league: League;
  buttonState: ButtonState;
  finalFee: number;
  /** Discount credits that the player has agreed to use for the fee, if there was a question. */
  confirmedCredits?: number;
  source: string;
  /** Returns whether the player still waits for the entry. */
  isWaiting: () => boolean;
}

/** Ids of leagues for which it is unknown whether the last join has succeeded. */
const joins = playerLifetime.createResettable(() => ({ unanswered: new Set<string>() }));

/**
 * Buys an entry. Then shows the dialog that confirms a first entry, or searches for an opponent if
 * the league has started. If the player no longer waits by then, only a toast confirms the entry.
 *
 * The server may have taken the fee although its reply was lost. To avoid a second payment:
 * - After a join without a reply, the league's details tell whether the player has one more entry.
 * - If the details can't be loaded either, the league's id is added to `unanswered`. The next press
 *   then loads the details first, and joins again only if there is no new entry.
 * - If a new entry has arrived in the store since the press, there is no second join. It is from an
 *   earlier join that took effect late, or from another phone.
 *
 * A lost reply fails only after the long timeout of the call. If the new entry arrives in the store earlier,
 * the player doesn't have to wait for that.
 */
export async function joinLeague(press: JoinPress): Promise<void> {
  const { tournamentId, finalFee, confirmedCredits, source } = press;
  const refresh = () =>
    getTournamentDetails({ tournamentId, source: `${LB_DETAIL_SOURCE.JOIN_CTA}${source}_` });
  /** Whether the player has more entries than before the press, according to the store. */
  const hasEntered = () => entriesIn(readLeague(tournamentId)) > entriesIn(press.league);

  const id = String(tournamentId);
  // The last join may have taken the fee, so find out before sending another one.
  if (!hasEntered() && joins.unanswered.has(id)) {
    if (!(await refresh())) {
      fail(press);
      return;
    }
    joins.unanswered.delete(id);
    if (!hasEntered() && !press.isWaiting()) {
      return;
    }
  }
  if (hasEntered()) {
    joins.unanswered.delete(id);
    succeed(press);
    return;
  }

  const join = requestJoinTournamentV2(id, finalFee, confirmedCredits);
  const result = await replyOrEntry(join, hasEntered);
  if (result === 'entered') {
    succeed(press);
    return;
  }
  const reply = result.isError ? undefined : result.data;
  if (reply?.data && !reply.err) {
    updateTournamentInfo(reply.data);
    succeed(press);
  } else if (reply) {
    fail(press, reply.error);
    await refresh();
  } else if (!(await refresh())) {
    joins.unanswered.add(id);
    dataChanged('money');
    fail(press);
  } else if (hasEntered()) {
    succeed(press);
  } else {
    fail(press);
  }
}

/** Returns the reply, or 'entered' if `hasEntered` returns true after an earlier change of the store. */
async function replyOrEntry<JoinReply>(reply: Promise<JoinReply>, hasEntered: () => boolean) {
  const isSamePlayer = playerLifetime.createCurrentCheck();
  let stop = noop;
  const entered = new Promise<'entered'>((resolve) => {
    stop = rootStore.subscribe(() => {
      if (!isSamePlayer()) {
        stop();
      } else if (hasEntered()) {
        resolve('entered');
      }
    });
  });
  const result = await Promise.race([reply, entered]);
  stop();
  return result;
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

/** The dialog is switched off if the configuration from the server has no texts for it. */
const hasWelcomeDialog = () => ConfigUtils.getLeaderboardConfig().joinedModal !== undefined;

function succeed({ tournamentId, league, buttonState, finalFee, isWaiting }: JoinPress): void {
  dataChanged('money');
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
  if (!isWaiting()) {
    showJoinedToast(tournamentId);
  } else if (buttonState === BUTTON_STATE.JOIN && hasWelcomeDialog()) {
    openJoinedDialogSoon(tournamentId, isWaiting);
  } else if (league.status === LEADERBOARD_TOURNAMENT_STATE.LEADERBOARD_STARTED) {
    startLeagueGame(tournamentId, league.gameId);
  }
}
