import type { Task } from 'redux-saga';
import { call, cancel, spawn, take } from 'redux-saga/effects';

/**
 * Runs a saga, and restarts it each time it fails. If it fails before any action was dispatched, it
 * would fail again at once, in an endless loop that blocks the app. So it is logged and not
 * restarted.
 */
export function* keepRunning(watcher: () => Generator): Generator {
  let hasSeenAction = true;
  while (hasSeenAction) {
    hasSeenAction = false;
    const actionWatcher: Task = yield spawn(function* () {
      yield take('*');
      hasSeenAction = true;
    });
    try {
      yield call(watcher);
      return;
    } catch (error) {
      if (!hasSeenAction) {
        console.error(
          `The saga ${watcher.name} failed before any action and is not restarted`,
          error,
        );
      }
    } finally {
      yield cancel(actionWatcher);
    }
  }
}
