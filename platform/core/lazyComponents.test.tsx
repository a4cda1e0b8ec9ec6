import { create } from 'react-test-renderer';
import {
  type LazyComponent,
  preloadComponent,
  preloadWithRetry,
  useLazyComponent,
} from './lazyComponents';

// Lets the test stand between a draw and its effects.
jest.mock('scheduler', () => jest.requireActual('scheduler/unstable_mock'));
const { unstable_flushUntilNextPaint: draw, unstable_flushAll: finish } =
  jest.requireMock('scheduler');

const part = async () => ({ default: () => 'Here' });

function Screen() {
  const Content = useLazyComponent(part);
  return Content ? <Content /> : 'Empty';
}

test('code that somebody else fetches between the first draw and its effects is shown', async () => {
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  const tree = create(<Screen />);
  draw();
  expect(tree.toJSON()).toBe('Empty');
  await preloadComponent(part);
  finish();
  await new Promise(setImmediate);
  finish();
  expect(tree.toJSON()).toBe('Here');
});

test('code that the line held back is asked for again, but not for somebody who has left', async () => {
  jest.useFakeTimers();
  const late = jest.fn(part).mockRejectedValueOnce(new Error('No line'));
  let isAwaited = true;
  const loading = preloadWithRetry([part, late], () => isAwaited);
  await jest.advanceTimersByTimeAsync(5000);
  expect([await loading, late.mock.calls.length]).toEqual([true, 2]);

  late.mockRejectedValue(new Error('No line'));
  const waiting = preloadWithRetry([late], () => isAwaited);
  isAwaited = false;
  await jest.advanceTimersByTimeAsync(5000);
  expect([await waiting, late.mock.calls.length]).toEqual([false, 3]);
});

/** What a phone gives for code that fails while it loads. */
const broken = (async () => ({ default: undefined })) as unknown as LazyComponent<{
  onClose: () => void;
}>;

function Host({ onClose }: { onClose: () => void }) {
  const Dialog = useLazyComponent(broken);
  return Dialog ? <Dialog onClose={onClose} /> : 'Loading';
}

test('a dialog whose code is broken is closed again', async () => {
  const onClose = jest.fn();
  await preloadComponent(broken);
  const tree = create(<Host onClose={onClose} />);
  finish();
  expect(tree.toJSON()).toBe(null);
  expect(onClose).toHaveBeenCalledTimes(1);
});
