import { createFeeCheck } from '@app/battles/join/feeCheck';
import { showToastAndGoToLobby } from '@app/server/closeSearchScreen';
import { dropSearch, isJoinPending, joinWhenFree, requestSearch } from '@app/server/playerSearch';
import {
  callJoinBattleApi,
  callJoinLeaderboardTournamentApi,
  JOIN_FAILED,
  type JoinOutcome,
} from '@app/server/searchCalls';
import { subjectId } from '@app/server/searchRules';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { updateDialogAction } from '@app/store/dialogs';
import { noop } from '@platform/core/store';
import { ConnectionCheck } from './ConnectionCheck';
import { preloadTableScreen } from './preloadTableScreen';
import { intentFor, readSearch, type SearchParams } from './readSearch';

/**
 * Returns the functions with which the search screen starts and repeats its search.
 *
 * Each start goes through these steps. They end early if the player no longer waits for this
 * attempt.
 * 1. `requestSearch` registers the search and returns the number of the attempt.
 * 2. `ConnectionCheck` waits for a good connection to the lobby server.
 * 3. The code of the table screen is loaded, because it must not be missing once the fee is paid.
 * 4. `joinWhenFree` calls `send` once no other search is in the way. `app/server/playerSearch.ts`
 *    explains how it decides this.
 */
export function createJoin(params: SearchParams) {
  const { battleId, tournamentId } = params;
  const checkFee = createFeeCheck(battleId ?? '');
  let attempt = 0;
  let isClosed = false;
  const isJoinNeeded = () => isJoinPending(attempt);
  const opened = readSearch(params);
  /** The battle may leave the lobby's list before the player searches again. */
  const readBattle = () => {
    const current = readSearch(params);
    return current.battleType === undefined ? opened : current;
  };
  const canLeave = () => {
    const { isContest, isLeague } = readBattle();
    return !isContest && !isLeague;
  };
  const send = async (shouldContinue: () => boolean): Promise<JoinOutcome> => {
    const { isLeague, battleType, gameID } = readBattle();
    if (isLeague && tournamentId !== undefined) {
      return callJoinLeaderboardTournamentApi(tournamentId, shouldContinue);
    }
    if (battleType !== undefined && battleId !== undefined) {
      return callJoinBattleApi(battleId, gameID, shouldContinue);
    }
    // A deep link has opened this screen before the lobby's battles were loaded.
    showToastAndGoToLobby(JOIN_FAILED);
    return 'refused';
  };
  const connectionCheck = new ConnectionCheck(isJoinNeeded, async () => {
    const ownAttempt = attempt;
    if (await preloadTableScreen(isJoinNeeded)) {
      await joinWhenFree(ownAttempt, async (shouldContinue) => {
        // A player who returns hours later no longer expects the join, which takes the fee.
        if (connectionCheck.wasAway()) {
          showToastAndGoToLobby(JOIN_FAILED);
          return 'refused';
        }
        return send(shouldContinue);
      });
    }
  });
  /**
   * Contests can be minimised before their join is sent. Then nobody sees the dialog about a bad
   * connection, so a toast replaces it.
   */
  const giveUpIfUnseen = () => {
    if (isClosed && isJoinNeeded() && connectionCheck.state.get().isVisible) {
      dropSearch();
      showToastAndGoToLobby(JOIN_FAILED);
    }
  };
  connectionCheck.state.subscribe(giveUpIfUnseen);
  /** Closes dialogs about the previous search and starts a new one. */
  const start = () => {
    updateDialogAction(MODAL_TYPE.NONE, {});
    attempt = requestSearch(subjectId(battleId, tournamentId), canLeave());
    connectionCheck.start();
  };
  /** Returns whether the search has ended while the player is still on this screen. */
  const hasEnded = () => !isClosed && !intentFor(params);
  return {
    connectionCheck,
    start,
    hasEnded,
    wasAway: () => connectionCheck.wasAway(),
    /** Searches again after a search has ended. May ask first, because the fee is taken again. */
    async startAgain(clearPrevious = noop) {
      const isConfirmed = await checkFee();
      // In the meantime another window may have started a search.
      if (isConfirmed && hasEnded()) {
        clearPrevious();
        start();
      } else if (isConfirmed === false && hasEnded()) {
        showToastAndGoToLobby();
      }
    },
    /** Call this when the screen closes. For plain battles, drops a join that was not sent yet. */
    stop() {
      isClosed = true;
      if (isJoinNeeded() && canLeave()) {
        dropSearch();
      }
      giveUpIfUnseen();
    },
  };
}
