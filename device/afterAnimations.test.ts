/*
 * Uses fake timers, so the tests decide when a turn or the time limit passes. The queue is shared
 * by both tests, and each leaves it empty.
 */
import { afterAnimations, animationStarted } from './afterAnimations';

jest.useFakeTimers();

test('tasks run one by one, in order, once no animation runs', () => {
  const ran: number[] = [];
  const endFirst = animationStarted();
  const endSecond = animationStarted();
  afterAnimations(() => ran.push(1));
  afterAnimations(() => ran.push(2));
  jest.advanceTimersByTime(100);
  endFirst();
  jest.advanceTimersByTime(100);
  expect(ran).toEqual([]);

  endSecond();
  jest.advanceTimersToNextTimer();
  expect(ran).toEqual([1]);
  jest.advanceTimersToNextTimer();
  expect(ran).toEqual([1, 2]);
});

test('an animation that never ends, or a task that fails, holds nothing up for ever', () => {
  const ran: number[] = [];
  animationStarted();
  afterAnimations(() => {
    throw new Error('broken');
  });
  afterAnimations(() => ran.push(2));
  // The limit ends the animation after 3000 ms. The first task then throws, but the second is
  // still scheduled.
  expect(() => jest.advanceTimersByTime(3001)).toThrow('broken');
  jest.runAllTimers();
  expect(ran).toEqual([2]);
});
