import { currentRoute } from '@app/navigation/actions';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { rootStore } from '@app/store/rootStore';
import type { ModalState } from '@app/store/slices/modal';
import { onceDialogLeft } from '@app/ui/dialogs/question';
import { openWindowCount } from '@device/dialogs/openWindowCount';
import { createAwayCheck } from '@device/phone/absence';
import { onHardwareBack } from '@device/screen/hardwareBack';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { errorMessage } from '@platform/core/texts/errorMessage';
import { ShowToast } from '@platform/core/utils/messages';
import { onNextPress } from './latestPress';

/**
 * Waits for a result that is needed to handle a press on a button. Returns `undefined` if the
 * connection to the lobby server is lost in the meantime, if the player signs out, or if the player
 * cancels the press: by pressing back or another button that starts a game, opening another screen,
 * closing `pressedIn`, the dialog that contains the button, or leaving the app for a longer time.
 */
export async function resultWhileOnScreen<Result>(
  load: (shouldContinue: () => boolean) => Promise<Result>,
  pressedIn = rootStore.getState().modal,
): Promise<Result | undefined> {
  const route = currentRoute();
  const wasAway = createAwayCheck();
  let isNeeded = true;
  let cancel = () => {};
  const cancelled = new Promise<undefined>((done) => {
    cancel = () => {
      isNeeded = false;
      done(undefined);
    };
  });
  const stops = [
    onPressCancelled(pressedIn, cancel),
    uiEventEmitter.on(EM_UI_EVENTS.ON_LOBBY_CONNECTION_LOST, () => {
      ShowToast(errorMessage.internetIssue);
      cancel();
    }),
    onNextPress(cancel),
  ];
  const result = await Promise.race([load(() => isNeeded), cancelled]);
  for (const stop of stops) {
    stop();
  }
  return currentRoute() === route && !wasAway() ? result : undefined;
}

/**
 * Calls `cancel` when the player closes the dialog of the pressed button or, for a button outside
 * of dialogs, presses back. Other dialogs that open and close in the meantime don't cancel the
 * press.
 */
function onPressCancelled(pressedIn: ModalState, cancel: () => void): () => void {
  const isDialogOpen = () => rootStore.getState().modal.name !== MODAL_TYPE.NONE;
  if (isDialogOpen() && rootStore.getState().modal === pressedIn) {
    return onceDialogLeft(cancel);
  }
  const back = onHardwareBack(() => {
    // The back button closes this dialog or window instead.
    if (isDialogOpen() || openWindowCount.get().count > 0) {
      return false;
    }
    cancel();
    return true;
  });
  return () => back.remove();
}

/**
 * Creates a check for which something has to be loaded first, usually from the server. `evaluate`
 * gets the result and returns whether the join may continue. Create the check at the moment of the
 * press, because it saves which dialog is open then: if the player closes that dialog, the press is
 * cancelled.
 */
export function createServerCheck<
  Result,
  Request extends { setIsLoading(isLoading: boolean): void },
>(
  load: (shouldContinue: () => boolean) => Promise<Result>,
  evaluate: (
    result: Result,
    request: Request,
    shouldContinue: () => boolean,
  ) => boolean | Promise<boolean>,
) {
  const pressedIn = rootStore.getState().modal;
  return async (request: Request, shouldContinue: () => boolean): Promise<boolean> => {
    request.setIsLoading(true);
    const result = await resultWhileOnScreen(load, pressedIn);
    return result !== undefined && shouldContinue() && evaluate(result, request, shouldContinue);
  };
}
