import type { Channel } from 'redux-saga';
import {
  actionChannel,
  type CallEffect,
  call,
  type ForkEffect,
  fork,
  take,
  takeEvery,
  takeLatest,
} from 'redux-saga/effects';

/**
 * Waits for an asynchronous function in a saga. Unlike redux-saga's `call`, the result has its
 * type: `const reply = yield* callAsync(request)`.
 */
export function* callAsync<Result>(
  step: () => Promise<Result>,
): Generator<CallEffect<Result>, Result, Result> {
  return yield call(step);
}

/**
 * Runs the saga for each action of this type, and cancels its previous run. An error is logged and
 * ends only that run. Uncaught, it would end the whole watcher that this effect belongs to, and
 * with it the sagas for other actions.
 */
export function runLatest<Trigger extends { type: string }>(
  type: Trigger['type'],
  worker: (action: Trigger) => Generator,
): ForkEffect<never> {
  return takeLatest(type, (action: Trigger) => attempt(worker, action));
}

/**
 * Runs the saga for each action of this type, beside its previous runs. For actions with a callback
 * that has to be called each time.
 */
export function runEach<Trigger extends { type: string }>(
  type: Trigger['type'],
  worker: (action: Trigger) => Generator,
): ForkEffect<never> {
  return takeEvery(type, (action: Trigger) => attempt(worker, action));
}

/**
 * Runs the saga for each action of this type, one after the other, so that the last request also
 * takes effect last.
 */
export function runInOrder<Trigger extends { type: string }>(
  type: Trigger['type'],
  worker: (action: Trigger) => Generator,
): ForkEffect {
  return fork(function* () {
    const waiting: Channel<Trigger> = yield actionChannel(type);
    while (true) {
      yield* attempt(worker, yield take(waiting));
    }
  });
}

function* attempt<Trigger extends { type: string }>(
  worker: (action: Trigger) => Generator,
  action: Trigger,
): Generator {
  try {
    yield* worker(action);
  } catch (error) {
    console.error(`The saga for the action ${action.type} failed`, error);
  }
}

/**
 * Calls the callback of an action. An error in the callback is only logged, so that the saga
 * continues.
 */
export function runCallback<Values extends unknown[]>(
  callback: ((...values: Values) => void) | undefined,
  ...values: Values
): void {
  try {
    callback?.(...values);
  } catch (error) {
    console.error('The callback of an action failed', error);
  }
}
