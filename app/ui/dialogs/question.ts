import { MODAL_TYPE } from '@app/store/dialogKinds';
import { type LobbyDialogs, updateDialogAction } from '@app/store/dialogs';
import { rootStore } from '@app/store/rootStore';
import { createOnScreenCheck, navigationRef } from '@device/screen/navigation';
import { countNewScreen } from '@platform/core/dialogQueue';

/** Whether the dialog with this `info` is open: a sheet still takes presses while it leaves. */
export const isStillOpen = (info: object | undefined): boolean =>
  rootStore.getState().modal.info === info;

/**
 * Tells once that the player has left the lobby's dialog that is open now: by its buttons or the back
 * button, for another dialog or screen, or by signing out. Answers how to stop listening.
 */
export function onceDialogLeft(hear: () => void): () => void {
  const { info } = rootStore.getState().modal;
  const isHere = createOnScreenCheck();
  const look = () => {
    if (!isStillOpen(info) || !isHere()) {
      stop();
      hear();
    }
  };
  const stopStore = rootStore.subscribe(look);
  const stopScreen = navigationRef.addListener('state', look);
  function stop(): void {
    stopStore();
    stopScreen();
  }
  return stop;
}

/**
 * Opens a dialog that asks something. It stays when it has been answered, so that the next question can
 * take its place; whatever ends it before is answered with `undefined`.
 */
export function openQuestion<Kind extends keyof LobbyDialogs, Answer>(
  name: Kind,
  infoWith: (answer: (given: Answer) => void) => LobbyDialogs[Kind] & object,
): Promise<Answer | undefined> {
  return new Promise((answer) => {
    const info = infoWith(answer);
    updateDialogAction<keyof LobbyDialogs>(name, info);
    // It may take the place of another one, under a finger that taps once more.
    countNewScreen();
    onceDialogLeft(() => {
      answer(undefined);
      // On another screen it would ask for what nobody waits for.
      if (isStillOpen(info)) {
        updateDialogAction(MODAL_TYPE.NONE, {});
      }
    });
  });
}
