import { useOpenWindow } from '@device/dialogs/openWindows';
import { act, renderHook } from '@testing-library/react-native';
import { queueDialog, useOpenDialog, useQueuedDialog } from './dialogQueue';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test.each([
  ['a dialog', useOpenDialog],
  ['a window of the phone', useOpenWindow],
])('what opens by itself comes one after the other, and not over %s', (_, useOpen) => {
  const players = renderHook(({ isOpen }: { isOpen: boolean }) => useOpen(isOpen), {
    initialProps: { isOpen: true },
  });
  const news = renderHook(({ isWanted }: { isWanted: boolean }) => useQueuedDialog(isWanted), {
    initialProps: { isWanted: true },
  });
  const introduction = jest.fn();
  queueDialog(introduction);
  pass(5000);
  expect(news.result.current).toBe(false);

  players.rerender({ isOpen: false });
  // The next step of what he was doing.
  pass(100);
  players.rerender({ isOpen: true });
  pass(5000);
  expect(news.result.current).toBe(false);

  players.rerender({ isOpen: false });
  pass(1000);
  expect(news.result.current).toBe(true);
  expect(introduction).not.toHaveBeenCalled();

  news.rerender({ isWanted: false });
  expect(news.result.current).toBe(false);
  pass(1000);
  expect(introduction).toHaveBeenCalledTimes(1);
});
