import { currentRoute } from '@app/navigation/actions';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { rootStore } from '@app/store/rootStore';
import type { ModalState } from '@app/store/slices/modal';
import { onceDialogLeft } from '@app/ui/dialogs/question';
import { openWindows } from '@device/dialogs/openWindows';
import { onHardwareBack } from '@device/screen/hardwareBack';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { playerLifetime } from '@platform/core/lifetime';
import { errorMessage } from '@platform/core/texts/errorMessage';
import { ShowToast } from '@platform/core/utils/messages';

/**
 * Waits for a result that a press needs before it can go on. Returns `undefined` if the player cancels the
 * press in the meantime (by going back, to another screen, or out of `pressedIn`, the dialog of the
 * pressed button), if the connection to the lobby is lost, or at a sign-out.
 */
export async function resultWhileOnScreen<Answer>(
  ask: (shouldContinue: () => boolean) => Promise<Answer>,
  pressedIn = rootStore.getState().modal,
): Promise<Answer | undefined> {
  const route = currentRoute();
  let isAwaited = true;
  let giveUp = () => {};
  const givenUp = new Promise<undefined>((done) => {
    giveUp = () => {
      isAwaited = false;
      done(undefined);
    };
  });
  const stops = [
    onPressCancelled(pressedIn, giveUp),
    uiEventEmitter.on(EM_UI_EVENTS.ON_LOBBY_CONNECTION_LOST, () => {
      ShowToast(errorMessage.internetIssue);
      giveUp();
    }),
    // Nobody hears the answer then.
    playerLifetime.onEnd(giveUp),
  ];
  const answer = await Promise.race([ask(() => isAwaited), givenUp]);
  for (const stop of stops) {
    stop();
  }
  return currentRoute() === route ? answer : undefined;
}

/**
 * Calls `cancel` when the player closes the dialog of the pressed button or, for a button outside of
 * dialogs, presses back. Other dialogs that open and close in the meantime don't cancel the press.
 */
function onPressCancelled(pressedIn: ModalState, cancel: () => void): () => void {
  const isDialogOpen = () => rootStore.getState().modal.name !== MODAL_TYPE.NONE;
  if (isDialogOpen() && rootStore.getState().modal === pressedIn) {
    return onceDialogLeft(cancel);
  }
  const back = onHardwareBack(() => {
    // The press on back is for the dialog or window.
    if (isDialogOpen() || openWindows.get().count > 0) {
      return false;
    }
    cancel();
    return true;
  });
  return () => back.remove();
}

/**
 * Creates a check that needs a reply from the server, which `judge` evaluates. Create it at the moment of
 * the press: it remembers in which dialog the button was pressed, if any.
 */
export function createServerCheck<
  Answer,
  Request extends { setIsLoading(isLoading: boolean): void },
>(
  ask: (shouldContinue: () => boolean) => Promise<Answer>,
  judge: (
    answer: Answer,
    request: Request,
    shouldContinue: () => boolean,
  ) => boolean | Promise<boolean>,
) {
  const pressedIn = rootStore.getState().modal;
  return async (request: Request, shouldContinue: () => boolean): Promise<boolean> => {
    request.setIsLoading(true);
    const answer = await resultWhileOnScreen(ask, pressedIn);
    return answer !== undefined && shouldContinue() && judge(answer, request, shouldContinue);
  };
}
