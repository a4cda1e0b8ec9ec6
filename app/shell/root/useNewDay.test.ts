/*
 * Moves a fake clock by whole days, first signed out and then signed in, and counts the reports.
 */
import { onDataEvent } from '@platform/core/serverData';
import { renderHook } from '@testing-library/react-native';
import { useNewDay } from './useNewDay';

const DAY_MS = 86_400_000;

test('a new day is reported only while a player is signed in', () => {
  jest.useFakeTimers();
  const report = jest.fn();
  onDataEvent(['newDay'], report);
  const { rerender } = renderHook(useNewDay, { initialProps: false });
  jest.advanceTimersByTime(DAY_MS);
  expect(report).not.toHaveBeenCalled();
  rerender(true);
  // 24 hours contain one day change, whatever the hook's random delay.
  jest.advanceTimersByTime(DAY_MS);
  expect(report).toHaveBeenCalledTimes(1);
});
