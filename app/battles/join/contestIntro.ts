import { ROUTE_NAMES } from '@app/config/routes';
import { isRoute } from '@app/navigation/actions';
import { SEARCH_STATUS } from '@app/protocol/lobby/vocabulary';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { updateDialogAction } from '@app/store/dialogs';
import { rootStore } from '@app/store/rootStore';
import { queueDialog } from '@platform/core/dialogQueue';
import { FtuxHandler } from './FtuxHandler';

/**
 * Returns whether the introduction may open now: only in the lobby, without another dialog, and not
 * during a search, because the player couldn't join the contest then.
 */
function shouldContinue(): boolean {
  const { modal, gameSearch } = rootStore.getState();
  const isSearching = gameSearch.status === SEARCH_STATUS.SEARCHING;
  return isRoute(ROUTE_NAMES.Lobby) && modal.name === MODAL_TYPE.NONE && !isSearching;
}

/** Explains contests when the player sees the first one. Waits until other dialogs have closed. */
export function requestContestIntro(battleId: number, isInstant: boolean): void {
  const source = 'GAME LOBBY';
  const { INSTANT_CONTEST_INTRO, ZORVAK_INTRO } = FtuxHandler.ActionNames;
  const show = () => {
    if (isInstant) {
      updateDialogAction(MODAL_TYPE.CONTEST_CONFIRMATION, { battleId, source, isIntro: true });
    } else {
      updateDialogAction(MODAL_TYPE.CONTEST_INTRO, { battleId, source });
    }
  };
  const name = isInstant ? INSTANT_CONTEST_INTRO : ZORVAK_INTRO;
  queueDialog(() => void FtuxHandler.requestAction(name, show, shouldContinue));
}
