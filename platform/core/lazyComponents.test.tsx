/*
 * Tests the cache and the retries of the component loaders, with a mock scheduler that runs
 * renders and effects as separate steps. Loaded components are cached by the identity of their
 * loader and stay cached between tests, so the first test has to run before another one loads
 * `part`.
 */
import { create } from 'react-test-renderer';
import {
  type LazyComponent,
  preloadComponent,
  preloadWithRetry,
  useLazyComponent,
} from './lazyComponents';

// Lets the test run code between a render and its effects.
jest.mock('scheduler', () => jest.requireActual('scheduler/unstable_mock'));
const { unstable_flushUntilNextPaint: renderOnly, unstable_flushAll: runEffects } =
  jest.requireMock('scheduler');

const part = async () => ({ default: () => 'Here' });

function Screen() {
  const Content = useLazyComponent(part);
  return Content ? <Content /> : 'Empty';
}

test('a component is rendered if another call loads it between the first render and its effects', async () => {
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  const tree = create(<Screen />);
  renderOnly();
  expect(tree.toJSON()).toBe('Empty');
  await preloadComponent(part);
  runEffects();
  // Lets the promise callbacks of the effect's own load run. They request the render that the next
  // line carries out.
  await new Promise(setImmediate);
  runEffects();
  expect(tree.toJSON()).toBe('Here');
});

test('loading is retried after a network error until shouldContinue returns false', async () => {
  jest.useFakeTimers();
  const late = jest.fn(part).mockRejectedValueOnce(new Error('No connection'));
  let isMounted = true;
  const loading = preloadWithRetry([part, late], () => isMounted);
  await jest.advanceTimersByTimeAsync(5000);
  expect([await loading, late.mock.calls.length]).toEqual([true, 2]);

  late.mockRejectedValue(new Error('No connection'));
  const waiting = preloadWithRetry([late], () => isMounted);
  // The third call of `late` has already begun, because `preloadWithRetry` runs up to its first
  // `await` at once. After the pause the loop asks `shouldContinue` and stops, so the count is 2 +
  // 1 = 3.
  isMounted = false;
  await jest.advanceTimersByTimeAsync(5000);
  expect([await waiting, late.mock.calls.length]).toEqual([false, 3]);
});

/** On a phone, a module that fails while it loads is empty. */
const broken = (async () => ({ default: undefined })) as unknown as LazyComponent<{
  onClose: () => void;
}>;

function Host({ onClose }: { onClose: () => void }) {
  const Dialog = useLazyComponent(broken);
  return Dialog ? <Dialog onClose={onClose} /> : 'Loading';
}

test('a dialog whose code fails while it loads is closed', async () => {
  const onClose = jest.fn();
  // With the module cached, the first render already gets `BrokenComponent`, whose effect calls
  // `onClose`.
  await preloadComponent(broken);
  const tree = create(<Host onClose={onClose} />);
  runEffects();
  expect(tree.toJSON()).toBe(null);
  expect(onClose).toHaveBeenCalledTimes(1);
});
