import { ROUTE_NAMES } from '@app/config/routes';
import { isRoute } from '@app/navigation/actions';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { updateDialogAction } from '@app/store/dialogs';
import { rootStore } from '@app/store/rootStore';
import { inTurn } from '@device/turns';
import { FtuxHandler } from './FtuxHandler';

/** It takes the place of no other dialog, nor does it follow the player to another screen. */
const isWelcome = () =>
  isRoute(ROUTE_NAMES.Lobby) && rootStore.getState().modal.name === MODAL_TYPE.NONE;

/** Explains contests to whoever sees one for the first time. */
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
  inTurn(() => void FtuxHandler.requestAction(name, show, isWelcome));
}
