/*
 * Checks that both video dialogs place their close button below a simulated camera cutout.
 */
import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import VideoModal from './VideoModal';
import VideoStepsFlowModal from './VideoStepsFlowModal';

const CUTOUT = 40;
// Jest hoists this call above the constants and rejects a factory that refers to `CUTOUT`, so the
// number is repeated here and has to match it.
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 40 }) }));
jest.mock('@app/config/analytics');
jest.mock('@device/views/VideoView', () => ({ VideoView: () => null }));

/** Returns the sum of `top` in the styles of the element and its parents. */
function topOf(element: ReactTestInstance | null): number {
  if (!element) {
    return 0;
  }
  // Counts host elements only. A component that passes its style on to one would otherwise add the
  // same offset twice.
  const { top = 0 } =
    typeof element.type === 'string' ? (StyleSheet.flatten(element.props.style) ?? {}) : {};
  return Number(top) + topOf(element.parent);
}

test.each([
  ['a video', VideoModal],
  ['a video with steps', VideoStepsFlowModal],
])('the close button of %s is below the camera cutout', (_, Dialog) => {
  render(<Dialog info={{} as never} onClose={() => {}} />);
  expect(topOf(screen.getByLabelText('Close'))).toBeGreaterThan(CUTOUT);
});
