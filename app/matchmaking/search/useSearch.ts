import { startPress } from '@app/battles/join/latestPress';
import { mixpanelEvent } from '@app/config/analytics';
import { Logger } from '@app/connection/battleLog';
import { SEARCH_STATUS } from '@app/protocol/lobby/vocabulary';
import { endMinimisedSearch } from '@app/server/matchStatus';
import { dropSearch, playerSearch } from '@app/server/playerSearch';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { updateDialogAction } from '@app/store/dialogs';
import { rootStore, useAppSelector } from '@app/store/rootStore';
import { isMatched } from '@app/store/searchStatus';
import { useStateHolder } from '@device/tools/stateHolder';
import { useEffect, useRef, useState } from 'react';
import { MixpanelEvents } from '../events';
import { createJoin } from './createJoin';
import { openTableSoon } from './openFoundMatch';
import { intentFor, readSearch, type SearchParams } from './readSearch';
import { endWithoutMatch, handleEndedSearch } from './searchEnd';

/**
 * Starts the search of the search screen and handles its end.
 *
 * `playerSearch` contains the player's intent: what the player wants to play, and how far the
 * search is. This hook compares the intent for this screen with that of the previous render:
 * - If the search has found a match, its table opens.
 * - If the intent is gone after the server has reported the search, the server has ended it, and
 *   `searchEnd.ts` handles this. There is nothing to do if the player has cancelled the search, or
 *   if this screen has dropped it.
 */
export function useSearch(params: SearchParams) {
  const status = useAppSelector(({ gameSearch }) => gameSearch.status);
  const intent = useStateHolder(playerSearch, (search) => intentFor(params, search));
  /** The intent in the previous render. */
  const previousIntent = useRef<typeof intent>(undefined);
  /** The latest intent that was defined. A search can start and end between two renders. */
  const lastIntent = useRef(intent);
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
    endMinimisedSearch();
    // This screen may have opened without a press, for example after a cancelled match.
    startPress();
  }, []);

  useEffect(() => {
    mixpanelEvent(MixpanelEvents.CASUAL_BATTLE_STATUS_DEV, { status });
    Logger.writeLogsForMatchmaking('MATCHMAKING', status);
  }, [status]);

  useEffect(
    () =>
      playerSearch.subscribe(() => {
        lastIntent.current = intentFor(route.current) ?? lastIntent.current;
      }),
    [],
  );

  useEffect(() => {
    const before = previousIntent.current;
    previousIntent.current = intent;
    if (intent?.stage === 'matched') {
      if (before?.stage !== 'matched') {
        openTableSoon(route.current);
      }
    } else if (intent) {
      if (!before && intent.stage === 'searching') {
        // Another window has started a new search, so the dialog about the last one is outdated.
        updateDialogAction(MODAL_TYPE.NONE, {});
      }
    } else {
      const { stage, isLeaving } = lastIntent.current ?? {};
      lastIntent.current = undefined;
      if ((stage === 'searching' || stage === 'matched') && !isLeaving) {
        if (status === SEARCH_STATUS.IDLE_MESSAGE) {
          endWithoutMatch(route.current, join.startAgain, join.hasEnded);
        } else {
          handleEndedSearch(route.current, join);
        }
      }
    }
  }, [intent, status, join]);

  useEffect(() => {
    const { battleId, tournamentId, callJoinApi = true } = route.current;
    const isFound = intentFor(route.current)?.stage === 'matched';
    if (isFound && isMatched(rootStore.getState().gameSearch.status)) {
      // Each press on Play clears `gameSearch`, so the server has reported a running game since. Its table opens
      // now, and a join would be refused.
      return join.stop;
    }
    if (callJoinApi && (battleId !== undefined || tournamentId !== undefined)) {
      join.start();
    } else if (!lastIntent.current) {
      // The search that was running when this screen opened has already ended.
      handleEndedSearch(route.current, join);
    }
    return join.stop;
  }, [join]);

  return {
    intent,
    connectionCheck: join.connectionCheck,
    /** Gives up the search without waiting for the server: see `dropSearch`. */
    drop(isRefundPromised = false) {
      dropSearch(isRefundPromised);
      lastIntent.current = undefined;
    },
  };
}
