/*
 * Tests when a screen may open the next one and when the app is told about a success. Navigation
 * is replaced by variables that the tests change, so they can put the screen in the background and
 * bring it back. The delays run on fake timers, and the real `Bootstrap` stores the callbacks that
 * are compared.
 */
import { Bootstrap } from '@kyc/engine/Bootstrap';
import { areScreensOpen } from '@kyc/engine/sdkNavigation';
import { act, renderHook } from '@testing-library/react-native';
import { completeAfter, useRunWhenFocused } from './screenHooks';

let isInFront = true;
/**
 * Holds the effect that the hook registers. The mock doesn't run it on mount, so a test decides
 * when the screen gets the focus.
 */
let onFocus = () => {};
const mockNavigation = { isFocused: () => isInFront };
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => mockNavigation,
  useFocusEffect: (effect: () => void) => {
    onFocus = effect;
  },
}));

jest.mock('@kyc/engine/sdkNavigation');

describe('opening another screen after a reply', () => {
  const openScreen = jest.fn();
  beforeEach(() => {
    isInFront = true;
    openScreen.mockClear();
  });

  test('happens at once if this screen is in front, or else when it is in front again', () => {
    const { result } = renderHook(() => useRunWhenFocused());
    result.current(openScreen);
    expect(openScreen).toHaveBeenCalledTimes(1);
    isInFront = false;
    result.current(openScreen);
    expect(openScreen).toHaveBeenCalledTimes(1);
    // The first focus runs the waiting callback and the second finds none: the count goes from 1
    // to 2 and not to 3.
    act(() => onFocus());
    act(() => onFocus());
    expect(openScreen).toHaveBeenCalledTimes(2);
  });

  test('does not happen if the user has closed this screen', () => {
    const { result, unmount } = renderHook(() => useRunWhenFocused());
    unmount();
    // `isInFront` is still true here, so it is the unmounting alone that prevents the call.
    result.current(openScreen);
    expect(openScreen).not.toHaveBeenCalled();
  });
});

describe('onComplete', () => {
  const callbacks = () => ({ onComplete: jest.fn(), onAbort: jest.fn() });
  const [first, second] = [callbacks(), callbacks()];
  beforeEach(() => {
    jest.useFakeTimers();
    // `first` and `second` are shared by the tests, so their counts have to start at zero again.
    jest.clearAllMocks();
    jest.mocked(areScreensOpen).mockReturnValue(true);
    Bootstrap.storeNavigationCallbacks(first);
  });
  afterEach(() => jest.useRealTimers());

  test('is not called if another check has started before the delay is over', () => {
    completeAfter(3000);
    jest.advanceTimersByTime(3000);
    expect(first.onComplete).toHaveBeenCalledTimes(1);
    completeAfter(3000);
    // Replaces the callbacks while the second delay runs. The timer finds a different object and
    // drops the call, so `first` stays at 1 and `second` at 0.
    Bootstrap.storeNavigationCallbacks(second);
    jest.advanceTimersByTime(3000);
    expect([first, second].map(({ onComplete }) => onComplete.mock.calls.length)).toEqual([1, 0]);
  });

  test('is not called if the user has left the check before its success', () => {
    // Checked when `completeAfter` is called, so no timer is started at all.
    jest.mocked(areScreensOpen).mockReturnValue(false);
    completeAfter(3000);
    jest.advanceTimersByTime(3000);
    expect(first.onComplete).not.toHaveBeenCalled();
  });
});
