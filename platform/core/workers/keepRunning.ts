import type { Task } from 'redux-saga';
import { call, cancel, spawn, take } from 'redux-saga/effects';

/**
 * Runs a watcher again whenever one of its workers fails. One that fails before any action came
 * would fail for ever and freeze the page: it is reported and stays down.
 */
export function* keepRunning(watcher: () => Generator): Generator {
  let wasUsed = true;
  while (wasUsed) {
    wasUsed = false;
    const lookout: Task = yield spawn(function* () {
      yield take('*');
      wasUsed = true;
    });
    try {
      yield call(watcher);
      return;
    } catch (error) {
      if (!wasUsed) {
        console.error(`The worker ${watcher.name} cannot start`, error);
      }
    } finally {
      yield cancel(lookout);
    }
  }
}
