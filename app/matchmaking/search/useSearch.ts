import { mixpanelEvent } from '@app/config/analytics';
import { Logger } from '@app/connection/battleLog';
import { SEARCH_STATUS } from '@app/protocol/lobby/vocabulary';
import { dropSearch, playerSearch } from '@app/server/playerSearch';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { updateDialogAction } from '@app/store/dialogs';
import { rootStore, useAppSelector } from '@app/store/rootStore';
import { useHeld } from '@device/tools/stateHolder';
import { useEffect, useRef, useState } from 'react';
import { MixpanelEvents } from '../events';
import { createJoin } from './createJoin';
import { openTableSoon } from './openFoundMatch';
import { intentFor, readSearch, type SearchParams } from './readSearch';
import { endWithoutMatch, handleEndedSearch } from './searchEnd';

/** Asks for a search, then follows it until it ends one way or other. */
export function useSearch(params: SearchParams) {
  const status = useAppSelector(({ gameSearch }) => gameSearch.status);
  const wish = useHeld(playerSearch, (search) => intentFor(params, search));
  /** As the screen was last drawn with it. */
  const drawn = useRef<typeof wish>(undefined);
  /** As it last was: the server may find a search and end it before anything is drawn. */
  const last = useRef(wish);
  const route = useRef(params);
  const [join] = useState(() => createJoin(params));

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
  }, [status]);

  useEffect(
    () =>
      playerSearch.subscribe(() => {
        last.current = intentFor(route.current) ?? last.current;
      }),
    [],
  );

  useEffect(() => {
    const before = drawn.current;
    drawn.current = wish;
    if (wish?.stage === 'matched') {
      if (before?.stage !== 'matched') {
        openTableSoon(route.current);
      }
    } else if (wish) {
      if (!before && wish.stage === 'searching') {
        // Begun anew in another window: what is said here about the last one no longer holds.
        updateDialogAction(MODAL_TYPE.NONE, {});
      }
    } else {
      const { stage, isLeaving } = last.current ?? {};
      last.current = undefined;
      if ((stage === 'searching' || stage === 'matched') && !isLeaving) {
        if (status === SEARCH_STATUS.IDLE_MESSAGE) {
          endWithoutMatch(route.current, join.startAgain, join.hasEnded);
        } else {
          handleEndedSearch(route.current, join.startAgain);
        }
      }
    }
  }, [wish, status, join]);

  useEffect(() => {
    const { battleId, tournamentId, callJoinApi = true } = route.current;
    if (callJoinApi && (battleId !== undefined || tournamentId !== undefined)) {
      join.start();
    } else if (!last.current) {
      // The search that this screen was opened for has ended before it was drawn.
      handleEndedSearch(route.current, join.startAgain);
    }
    return join.stop;
  }, [join]);

  return {
    wish,
    linkCheck: join.linkCheck,
    /** The player is out of touch for too long, or goes back to the lobby. */
    drop(isRefundPromised = false) {
      dropSearch(isRefundPromised);
      last.current = undefined;
    },
  };
}
