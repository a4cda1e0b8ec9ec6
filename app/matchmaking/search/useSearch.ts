import { mixpanelEvent } from '@app/config/analytics';
import { Logger } from '@app/connection/battleLog';
import { SEARCH_STATUS } from '@app/protocol/lobby/vocabulary';
import { cleanAndResetToHome } from '@app/server/search';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { updateDialogAction } from '@app/store/dialogs';
import { rootStore, useAppSelector } from '@app/store/rootStore';
import { useEffect, useRef, useState } from 'react';
import { MixpanelEvents } from '../events';
import { SearchSession } from './searchSession';
import {
  endWithoutMatch,
  followEndedSearch,
  followRunningSearch,
  goToTable,
  join,
  readSearch,
  type SearchParams,
  startSearching,
} from './searchSteps';

/** Joins once the link allows it, then follows the server's search until it ends one way or other. */
export function useSearch(params: SearchParams) {
  const status = useAppSelector(({ gameSearch }) => gameSearch.status);
  const route = useRef(params);
  const [session] = useState(() => new SearchSession((stay) => join(stay, route.current)));

  useEffect(() => {
    const { battleId, tournamentId } = route.current;
    const { isContest, isInstant, isLeague } = readSearch(route.current);
    mixpanelEvent(MixpanelEvents.MATCHMAKING_SCREEN_LOADED, {
      isContest,
      isInstant,
      battleId,
      status: rootStore.getState().gameSearch.status,
      isLeaderboard: isLeague,
      tournamentId,
    });
    updateDialogAction(MODAL_TYPE.NONE, {});
  }, []);

  useEffect(() => {
    mixpanelEvent(MixpanelEvents.CASUAL_BATTLE_STATUS_DEV, { status });
    Logger.writeLogsForMatchmaking('MATCHMAKING', status);
    const isEnded = status === SEARCH_STATUS.IDLE || status === SEARCH_STATUS.IDLE_MESSAGE;
    if (isEnded && session.state.get().isLeaving) {
      // What the player wanted, whatever became of the answer to his request.
      cleanAndResetToHome();
      return;
    }
    switch (status) {
      case SEARCH_STATUS.IDLE:
        followEndedSearch(session, route.current);
        break;
      case SEARCH_STATUS.IDLE_MESSAGE:
        endWithoutMatch(session, route.current);
        break;
      case SEARCH_STATUS.SEARCHING:
        followRunningSearch(session);
        break;
      case SEARCH_STATUS.MATCH_FOUND:
      case SEARCH_STATUS.RESUME_GAME:
        goToTable(session, route.current);
        break;
      default:
    }
  }, [status, session]);

  useEffect(() => {
    const { battleId, tournamentId, callJoinApi = true } = route.current;
    if (callJoinApi && (battleId !== undefined || tournamentId !== undefined)) {
      startSearching(session);
    }
    return () => session.dispose();
  }, [session]);

  return session;
}
