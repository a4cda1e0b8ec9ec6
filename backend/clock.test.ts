/*
 * Checks with fake timers how moving the backend's clock affects pending, cancelled and later
 * timers.
 */
import { after, moveClock } from './clock';

test('moving the clock runs the timers that are due by then, in the order of their times', () => {
  jest.useFakeTimers();
  const done: string[] = [];
  after(30_000, () => done.push('late'));
  const cancelLater = after(20_000, () => done.push('cancelled'));
  after(4000, () => {
    done.push('early');
    cancelLater();
  });
  after(90_000, () => done.push('not yet'));
  moveClock(60_000);
  // The 20-second timer is due too, but the 4-second one runs first and cancels it.
  jest.advanceTimersByTime(0);
  expect(done).toEqual(['early', 'late']);
});
