import { Bootstrap } from '@kyc/engine/Bootstrap';
import { act, renderHook } from '@testing-library/react-native';
import { completeAfter, useLeadOn } from './screenHooks';

let isInFront = true;
let onFocus = () => {};
const mockNavigation = { isFocused: () => isInFront };
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => mockNavigation,
  useFocusEffect: (effect: () => void) => {
    onFocus = effect;
  },
}));

describe('an answer that leads on', () => {
  const lead = jest.fn();
  beforeEach(() => {
    isInFront = true;
    lead.mockClear();
  });

  test('does so at once, or when the screen is in front again', () => {
    const { result } = renderHook(() => useLeadOn());
    result.current(lead);
    expect(lead).toHaveBeenCalledTimes(1);
    isInFront = false;
    result.current(lead);
    expect(lead).toHaveBeenCalledTimes(1);
    act(() => onFocus());
    act(() => onFocus());
    expect(lead).toHaveBeenCalledTimes(2);
  });

  test('leaves who has closed the screen where he is', () => {
    const { result, unmount } = renderHook(() => useLeadOn());
    unmount();
    result.current(lead);
    expect(lead).not.toHaveBeenCalled();
  });
});

test('a check that was replaced by another one tells neither of them its end', () => {
  jest.useFakeTimers();
  const callbacks = () => ({ onComplete: jest.fn(), onAbort: jest.fn() });
  const [first, second] = [callbacks(), callbacks()];
  Bootstrap.storeNavigationCallbacks(first);
  completeAfter(3000);
  jest.advanceTimersByTime(3000);
  expect(first.onComplete).toHaveBeenCalledTimes(1);
  completeAfter(3000);
  Bootstrap.storeNavigationCallbacks(second);
  jest.advanceTimersByTime(3000);
  expect([first, second].map(({ onComplete }) => onComplete.mock.calls.length)).toEqual([1, 0]);
  jest.useRealTimers();
});
