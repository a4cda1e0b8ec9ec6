import { MODAL_TYPE } from '@app/store/dialogKinds';
import { type LobbyDialogs, updateDialogAction } from '@app/store/dialogs';
import { rootStore } from '@app/store/rootStore';
import { createOnScreenCheck, navigationRef } from '@device/screen/navigation';
import { countNewScreen } from '@platform/core/dialogQueue';

/**
 * Returns whether the dialog that was opened with this `info` is still open. During its exit
 * animation it no longer is, but its buttons can still be pressed.
 */
export const isStillOpen = (info: object | undefined): boolean =>
  rootStore.getState().modal.info === info;

/**
 * Calls `listener` once, when the lobby dialog that is open now closes, is replaced by another one,
 * or the player opens another screen. The returned function cancels this.
 */
export function onceDialogLeft(listener: () => void): () => void {
  const { info } = rootStore.getState().modal;
  const isOnScreen = createOnScreenCheck();
  const checkDialog = () => {
    if (!isStillOpen(info) || !isOnScreen()) {
      stop();
      listener();
    }
  };
  const stopStore = rootStore.subscribe(checkDialog);
  const stopScreen = navigationRef.addListener('state', checkDialog);
  function stop(): void {
    stopStore();
    stopScreen();
  }
  return stop;
}

/**
 * Opens a dialog that asks the player a question, and resolves with the choice, or with undefined
 * if the dialog closes without one. `createInfo` gets the function that the dialog has to call with
 * the choice. After a choice the dialog stays open: the caller has to close it or to open the next
 * one.
 */
export function openQuestion<Kind extends keyof LobbyDialogs, Choice>(
  name: Kind,
  createInfo: (resolve: (choice: Choice) => void) => LobbyDialogs[Kind] & object,
): Promise<Choice | undefined> {
  return new Promise((resolve) => {
    const info = createInfo(resolve);
    updateDialogAction<keyof LobbyDialogs>(name, info);
    // Blocks the second tap of a double tap, because this dialog may replace another one.
    countNewScreen();
    onceDialogLeft(() => {
      resolve(undefined);
      // Still open: the player has opened another screen, where the question makes no sense.
      if (isStillOpen(info)) {
        updateDialogAction(MODAL_TYPE.NONE, {});
      }
    });
  });
}
