/*
 * Checks that the browser's animation player reports the end of a playback by timer when the
 * animation library never does. The library is replaced by a mock that draws nothing and only
 * collects event handlers, and fake timers move the clock.
 */
import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { AnimationPlayer } from './animationPlayer.web';
import type { AnimationDocument } from './animationTypes';

const mockHandlers: Record<string, () => void> = {};
jest.mock('lottie-web/build/player/lottie_light', () => ({
  __esModule: true,
  default: {
    loadAnimation: () => ({
      setSpeed: jest.fn(),
      destroy: jest.fn(),
      addEventListener: (name: string, handler: () => void) => {
        mockHandlers[name] = handler;
      },
    }),
  },
}));

/**
 * Lasts (120 - 0) / 60 = 2 seconds at normal speed.
 */
const twoSeconds: AnimationDocument = {
  v: '5.7.3',
  fr: 60,
  ip: 0,
  op: 120,
  w: 10,
  h: 10,
  assets: [],
  layers: [],
};

let root: Root;

beforeEach(() => {
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
  jest.useFakeTimers();
  root = createRoot(document.createElement('div'));
});
afterEach(() => {
  act(() => root.unmount());
  jest.useRealTimers();
});

function playOnce() {
  const onEnd = jest.fn();
  act(() =>
    root.render(
      <AnimationPlayer source={twoSeconds} autoPlay loop={false} onAnimationFinish={onEnd} />,
    ),
  );
  return onEnd;
}

test('onAnimationFinish is called once, even if no frame is ever rendered', async () => {
  const onEnd = playOnce();
  // The end is due at 2000 ms plus a delay of 400 ms, so 1900 ms is too early and 2900 ms is past
  // it.
  await act(() => jest.advanceTimersByTimeAsync(1900));
  expect(onEnd).not.toHaveBeenCalled();
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(onEnd.mock.calls).toEqual([[false]]);
  // A late `complete` event finds no running timer and is ignored.
  mockHandlers.complete?.();
  expect(onEnd).toHaveBeenCalledTimes(1);
});

test('an unmounted animation does not call onAnimationFinish', async () => {
  const onEnd = playOnce();
  await act(() => jest.advanceTimersByTimeAsync(100));
  act(() => root.render(null));
  // Unmounting has cleared the timer, so even 5 seconds later nothing is reported.
  await jest.advanceTimersByTimeAsync(5000);
  expect(onEnd).not.toHaveBeenCalled();
});
