/*
 * Drives `GameClock` by hand, with a fake time and a single pending callback.
 */
import { GameClock } from './gameClock';

test('the clock reports the end once, even if it is paused at that very moment', () => {
  let now = 0;
  let due: (() => void) | undefined;
  const after = (_: number, run: () => void) => {
    due = run;
    return () => {
      due = undefined;
    };
  };
  const onEnd = jest.fn();
  const clock = new GameClock({ now: () => now, after }, 100, onEnd);
  clock.run();
  now = 100;
  // Cancels the due timer before it has fired, so the next run has to schedule another with 0 ms
  // left.
  clock.pause();
  clock.run();
  due?.();
  clock.pause();
  clock.run();
  due?.();
  expect(onEnd).toHaveBeenCalledTimes(1);
});
