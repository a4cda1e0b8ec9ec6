import { currentRoute } from '@app/navigation/actions';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { rootStore } from '@app/store/rootStore';
import { onceDialogLeft } from '@app/ui/dialogs/question';
import { onHardwareBack } from '@device/screen/hardwareBack';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { playerLifetime } from '@platform/core/lifetime';
import { errorMessage } from '@platform/core/texts/errorMessage';
import { ShowToast } from '@platform/core/utils/messages';

/**
 * The answer to what a press has to ask first. Until it is there, going back, to another screen or out of
 * the dialog that he has pressed in takes the press back, and a lost line ends it: then there is none.
 */
export async function resultWhileOnScreen<Answer>(
  ask: (shouldContinue: () => boolean) => Promise<Answer>,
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
    listenForBack(giveUp),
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

/** In a dialog the back button closes it, and with it whatever was pressed there. */
function listenForBack(giveUp: () => void): () => void {
  if (rootStore.getState().modal.name !== MODAL_TYPE.NONE) {
    return onceDialogLeft(giveUp);
  }
  const back = onHardwareBack(() => {
    giveUp();
    return true;
  });
  return () => back.remove();
}

/** A check that has to ask first; what `judge` makes of the answer has its own way out. */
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
  return async (request: Request, shouldContinue: () => boolean): Promise<boolean> => {
    request.setIsLoading(true);
    const answer = await resultWhileOnScreen(ask);
    return answer !== undefined && shouldContinue() && judge(answer, request, shouldContinue);
  };
}
