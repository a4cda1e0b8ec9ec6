/*
 * Pins down the step and per cent arithmetic behind the video dialogs, including an empty list of
 * steps, a zero duration and a time past the end.
 */
import { endOfStep, isLastStep, progressOf } from './videoFiles';

test('each step of a video ends where the next one starts, and the last step is recognised', () => {
  const steps = [0, 5, 10, 15];
  expect([0, 1, 2, 3].map((step) => endOfStep(steps, step))).toEqual([5, 10, 15, 15]);
  expect([0, 1, 2].map((step) => isLastStep(steps, step))).toEqual([false, false, true]);
  // Two entries enclose a single step, so step 0 is already the last.
  expect(isLastStep([0, 5], 0)).toBe(true);
  expect(endOfStep([], 0)).toBe(Number.POSITIVE_INFINITY);
});

test.each([
  [0, 20, 0],
  [5, 0, 0],
  [5, 20, 25],
  [20.4, 20, 100],
])('the progress after %d of %d seconds is %d per cent', (time, duration, progress) => {
  expect(progressOf(time, duration)).toBe(progress);
});
