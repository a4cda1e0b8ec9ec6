import { MODAL_TYPE } from '@app/store/dialogKinds';
import { updateDialogAction } from '@app/store/dialogs';
import { FtuxHandler } from './FtuxHandler';

/** Explains contests to whoever sees one for the first time. */
export function requestContestIntro(battleId: number, isInstant: boolean): void {
  const source = 'GAME LOBBY';
  const { INSTANT_CONTEST_INTRO, ZORVAK_INTRO } = FtuxHandler.ActionNames;
  void FtuxHandler.requestAction(isInstant ? INSTANT_CONTEST_INTRO : ZORVAK_INTRO, () => {
    if (isInstant) {
      updateDialogAction(MODAL_TYPE.CONTEST_CONFIRMATION, { battleId, source, isIntro: true });
    } else {
      updateDialogAction(MODAL_TYPE.CONTEST_INTRO, { battleId, source });
    }
  });
}
