import { reconfirmFee } from '@app/battles/join/joinChecks';
import { dropSearch, isJoinPending, joinWhenFree, requestSearch } from '@app/server/playerSearch';
import {
  callJoinBattleApi,
  callJoinLeaderboardTournamentApi,
  JOIN_FAILED,
  type JoinOutcome,
} from '@app/server/searchCalls';
import { subjectId } from '@app/server/searchRules';
import { showToastAndGoToLobby } from '@app/server/shownSearch';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { updateDialogAction } from '@app/store/dialogs';
import { noop } from '@platform/core/store';
import { ConnectionCheck } from './ConnectionCheck';
import { preloadTableScreen } from './preloadTableScreen';
import { intentFor, readSearch, type SearchParams } from './readSearch';

/** The join of each press, once the link is good enough and the table's code is there. */
export function createJoin(params: SearchParams) {
  const { battleId, tournamentId } = params;
  let press = 0;
  let isGone = false;
  const shouldContinue = () => isJoinPending(press);
  const canLeave = () => {
    const { isContest, isLeague } = readSearch(params);
    return !isContest && !isLeague;
  };
  const send = async (shouldContinue: () => boolean): Promise<JoinOutcome> => {
    const { isLeague, battleType, gameID } = readSearch(params);
    if (isLeague && tournamentId !== undefined) {
      return callJoinLeaderboardTournamentApi(tournamentId, shouldContinue);
    }
    if (battleType !== undefined && battleId !== undefined) {
      return callJoinBattleApi(battleId, gameID, shouldContinue);
    }
    // A link has led here, and the lobby's cards have not come.
    showToastAndGoToLobby(JOIN_FAILED);
    return 'refused';
  };
  const linkCheck = new ConnectionCheck(shouldContinue, async () => {
    const current = press;
    if (await preloadTableScreen(shouldContinue)) {
      await joinWhenFree(current, send);
    }
  });
  /** The player has pressed; whatever was said about the last search is gone. */
  const start = () => {
    updateDialogAction(MODAL_TYPE.NONE, {});
    press = requestSearch(subjectId(battleId, tournamentId), canLeave());
    linkCheck.start();
  };
  /** The last search is over, and the player still looks at its end. */
  const hasEnded = () => !isGone && !intentFor(params);
  return {
    linkCheck,
    start,
    hasEnded,
    /** After a search that has ended: the fee is taken anew. */
    async startAgain(makeRoom = noop) {
      const isConfirmed = await reconfirmFee(battleId ?? '');
      // Another window may have begun one meanwhile.
      if (isConfirmed && hasEnded()) {
        makeRoom();
        start();
      } else if (isConfirmed === false && hasEnded()) {
        showToastAndGoToLobby();
      }
    },
    /** The screen is gone. A contest that was minimised before its link was found good is joined. */
    stop() {
      isGone = true;
      if (shouldContinue() && canLeave()) {
        dropSearch();
      }
    },
  };
}
