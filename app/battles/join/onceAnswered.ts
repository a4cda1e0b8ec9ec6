import { currentRoute } from '@app/navigation/actions';
import { onHardwareBack } from '@device/screen/hardwareBack';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { playerLifetime } from '@platform/core/lifetime';
import { errorMessage } from '@platform/core/texts/errorMessage';
import { ShowToast } from '@platform/core/utils/messages';

/**
 * A check that has to ask first. Until the answer is there, going back or to another screen takes the
 * press back, and a lost line ends it; what `judge` makes of the answer has its own way out.
 */
export function onceAnswered<Answer, Request extends { setIsLoading(isLoading: boolean): void }>(
  ask: (isAwaited: () => boolean) => Promise<Answer>,
  judge: (answer: Answer, request: Request, isWanted: () => boolean) => boolean | Promise<boolean>,
) {
  return async (request: Request, isWanted: () => boolean): Promise<boolean> => {
    const route = currentRoute();
    let isAwaited = true;
    let giveUp = () => {};
    const givenUp = new Promise<undefined>((done) => {
      giveUp = () => {
        isAwaited = false;
        done(undefined);
      };
    });
    const back = onHardwareBack(() => {
      giveUp();
      return true;
    });
    const stopListening = uiEventEmitter.on(EM_UI_EVENTS.ON_LOBBY_LINE_LOST, () => {
      ShowToast(errorMessage.internetIssue);
      giveUp();
    });
    // Nobody hears the answer then.
    const stopWaiting = playerLifetime.onEnd(giveUp);
    request.setIsLoading(true);
    const answer = await Promise.race([ask(() => isAwaited), givenUp]);
    back.remove();
    stopListening();
    stopWaiting();
    const isThere = answer !== undefined && currentRoute() === route && isWanted();
    return isThere && judge(answer, request, isWanted);
  };
}
