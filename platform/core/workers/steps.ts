import { type CallEffect, call, type ForkEffect, takeLatest } from 'redux-saga/effects';

/** `const reply = yield* wait(request)`: a worker's asynchronous step, with the type of its result. */
export function* wait<Result>(
  step: () => Promise<Result>,
): Generator<CallEffect<Result>, Result, Result> {
  return yield call(step);
}

/**
 * Runs the worker for each action of the type, in place of one that still works on an earlier one.
 * A failure ends that run alone; uncaught it would end all workers of the group.
 */
export function latest<Trigger extends { type: string }>(
  type: Trigger['type'],
  worker: (action: Trigger) => Generator,
): ForkEffect<never> {
  return takeLatest(type, function* (action: Trigger) {
    try {
      yield* worker(action);
    } catch (error) {
      console.error(`The worker for ${type} failed`, error);
    }
  });
}

/** Calls a function that came with an action; one that throws must not stop the worker. */
export function callBack<Values extends unknown[]>(
  callback: ((...values: Values) => void) | undefined,
  ...values: Values
): void {
  try {
    callback?.(...values);
  } catch (error) {
    console.error('A callback failed', error);
  }
}
