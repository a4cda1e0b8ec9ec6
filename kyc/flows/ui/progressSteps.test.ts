/*
 * Checks the numbers behind the simulated progress bar, without rendering it or waiting for
 * timers.
 */
import { stepsFor } from './progressSteps';

test('the bar grows by 1 % per step and stops at 90 %', () => {
  const { widthAt } = stepsFor(['a']);
  expect([0, 1, 2, 88, 89, 100].map(widthAt)).toEqual([10, 2, 3, 89, 90, 90]);
});

// Two texts get floor(100 / 2) + 1 = 51 steps each, so the last step is 2 * 51 - 1 = 101 and step
// 51 is the first with the second text.
test.each([
  [1, 100, [0, 0]],
  [2, 101, [50, 0]],
  [2, 101, [51, 1]],
  // The seventh text is never shown, because the bar stops before.
  [7, 104, [104, 5]],
])(
  'with %i texts, the last step is %i and [step, index of its text] is %j',
  (count, last, [step = 0, index = 0]) => {
    const texts = Array.from({ length: count }, (_, at) => `text ${at}`);
    const steps = stepsFor(texts);
    expect(steps.last).toBe(last);
    expect(steps.textAt(step)).toBe(`text ${index}`);
  },
);

test('without texts the bar does not move', () => {
  expect(stepsFor([]).last).toBe(0);
});
