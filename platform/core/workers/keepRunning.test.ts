/*
 * Tests `keepRunning` with a real store and the real saga middleware, so that errors spread
 * between tasks as they do in the app. The helper `run` starts the watchers, and the tests then
 * dispatch actions and count the calls.
 */
import { applyMiddleware, createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { call, spawn, takeEvery } from 'redux-saga/effects';
import { keepRunning } from './keepRunning';

function run(...watchers: (() => Generator)[]) {
  const sagas = createSagaMiddleware();
  const store = createStore(() => null, applyMiddleware(sagas));
  sagas.run(function* () {
    for (const watcher of watchers) {
      // `spawn` detaches each watcher, so the failure of one doesn't cancel the others.
      yield spawn(keepRunning, watcher);
    }
  });
  return store;
}

test('a saga that fails is restarted for the next action, and other sagas continue', () => {
  const [failing, steady] = [jest.fn(), jest.fn()];
  const { dispatch } = run(
    function* () {
      // `takeEvery` forks its handler as an attached task, so the error ends this watcher too.
      // Only a restart lets the second 'GO' reach `failing`.
      yield takeEvery('GO', () => {
        failing();
        throw new Error();
      });
    },
    function* () {
      yield takeEvery('GO', steady);
    },
  );
  dispatch({ type: 'GO' });
  dispatch({ type: 'GO' });
  expect(failing).toHaveBeenCalledTimes(2);
  expect(steady).toHaveBeenCalledTimes(2);
});

test('a saga that fails before any action is logged and not restarted', () => {
  const report = jest.spyOn(console, 'error').mockImplementation(() => {});
  const start = jest.fn(function* () {
    yield call(() => {
      throw new Error();
    });
  });
  // No action is dispatched, so the only run fails during the start.
  run(start);
  expect(start).toHaveBeenCalledTimes(1);
  expect(report).toHaveBeenCalledTimes(1);
});
