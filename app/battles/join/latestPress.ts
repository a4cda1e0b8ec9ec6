/**
 * In the whole app, only the latest press on a button that starts a game counts. Between a press and
 * its effect are slow calls, so the player may press another button in the meantime. The earlier press
 * must not take a fee or open a screen after that.
 */
import { currentRoute } from '@app/navigation/actions';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { rootStore } from '@app/store/rootStore';
import { isStillOpen } from '@app/ui/dialogs/question';
import { createAwayCheck } from '@device/phone/absence';
import { createStateHolder } from '@device/tools/stateHolder';
import { playerLifetime } from '@platform/core/lifetime';

const presses = createStateHolder({ count: 0 });

/** Returns a function that tells whether there has been no other press since this call. */
export const createLatestCheck = () => {
  const { count } = presses.get();
  return () => presses.get().count === count;
};

/**
 * Cancels the previous press. Call this at each press on a button that starts a game, even if the
 * button first opens a dialog. The returned function tells whether this press is still the latest.
 */
export function startPress(): () => boolean {
  presses.update({ count: presses.get().count + 1 });
  return createLatestCheck();
}

playerLifetime.onEnd(() => void startPress());

/** Calls `listener` at each later press, and at sign-out, until the returned function is called. */
export const onNextPress = presses.subscribe;

/**
 * Returns a function that tells whether the player still waits for the result of the latest press. It
 * returns false after another press, on another screen, after a longer absence, and if the dialog that is
 * open now has closed.
 */
export function createWaitingCheck(): () => boolean {
  const isLatest = createLatestCheck();
  const wasAway = createAwayCheck();
  const route = currentRoute();
  const { name, info } = rootStore.getState().modal;
  return () =>
    isLatest() &&
    !wasAway() &&
    currentRoute() === route &&
    (name === MODAL_TYPE.NONE || isStillOpen(info));
}
