import type { Channel } from 'redux-saga';
import {
  actionChannel,
  type CallEffect,
  call,
  type ForkEffect,
  fork,
  take,
  takeLatest,
} from 'redux-saga/effects';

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
  return takeLatest(type, (action: Trigger) => attempt(worker, action));
}

/** Runs the worker for one action of the type after the other: what was asked for last is done last. */
export function oneByOne<Trigger extends { type: string }>(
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
    console.error(`The worker for ${action.type} failed`, error);
  }
}

/** Calls a function that came with an action; one that throws must not stop the worker. */
export function runCallback<Values extends unknown[]>(
  callback: ((...values: Values) => void) | undefined,
  ...values: Values
): void {
  try {
    callback?.(...values);
  } catch (error) {
    console.error('A callback failed', error);
  }
}
