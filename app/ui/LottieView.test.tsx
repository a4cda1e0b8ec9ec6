/*
 * Tests the repeated playback with a fake player, which records calls of `play` and lets the test
 * decide when a playback ends.
 */
import type { AnimationHandle, AnimationPlayerProps } from '@device/views/animationPlayer';
import { render } from '@testing-library/react-native';
import { useImperativeHandle as mockHandle, useRef } from 'react';
import { LottieView } from './LottieView';

/**
 * Jest moves `jest.mock` above the imports, and lets its factory use outer variables only if their
 * names begin with "mock".
 */
const mockPlay = jest.fn();
let mockEnd: AnimationPlayerProps['onAnimationFinish'];
jest.mock('@device/views/animationPlayer', () => ({
  AnimationPlayer: ({ ref, onAnimationFinish }: AnimationPlayerProps) => {
    mockEnd = onAnimationFinish;
    mockHandle(ref, () => ({ play: mockPlay, pause: jest.fn(), reset: jest.fn() }));
    return null;
  },
}));

/**
 * 120 frames at 60 per second last 2 s, so restarts must be more than 1 s apart.
 */
const twoSeconds = { v: '', fr: 60, ip: 0, op: 120, w: 1, h: 1, assets: [], layers: [] };

function Loop() {
  const handle = useRef<AnimationHandle>(null);
  return <LottieView handle={handle} source={twoSeconds} loop={false} loopFromFrame={0} />;
}

test('a loop is repeated, but not if the phone ends each playback at once', () => {
  jest.useFakeTimers();
  render(<Loop />);
  for (const _ of [1, 2]) {
    jest.advanceTimersByTime(2000);
    mockEnd?.(false);
  }
  // The caller's handle suppresses the automatic start, so both calls are restarts.
  expect(mockPlay).toHaveBeenCalledTimes(2);
  jest.advanceTimersByTime(10);
  mockEnd?.(false);
  expect(mockPlay).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});
