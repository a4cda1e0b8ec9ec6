import { act, render, screen } from '@testing-library/react-native';
import { StyleSheet, Text } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { CustomModal } from './CustomModal';

jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 40 }) }));

/** Returns how far the element is moved down by its parents. */
function offsetOf(element: ReactTestInstance | null): number {
  if (!element) {
    return 0;
  }
  const { jestAnimatedStyle, style } = element.props;
  const { transform = [] } = { ...StyleSheet.flatten(style), ...jestAnimatedStyle?.value };
  const [{ translateY = 0 } = {}] = typeof element.type === 'string' ? transform : [];
  return translateY + offsetOf(element.parent);
}

test('beside a camera cutout, a dialog at the bottom still ends at the edge of the screen', () => {
  jest.useFakeTimers();
  render(
    <CustomModal alignAt="bottom" animationDuration={180} isDisplay>
      <Text>Verify KYC</Text>
    </CustomModal>,
  );
  expect(offsetOf(screen.getByText('Verify KYC'))).toBeGreaterThan(100);
  act(() => jest.advanceTimersByTime(1000));
  expect(offsetOf(screen.getByText('Verify KYC'))).toBe(0);
});
