/*
 * Renders the real `Guide` and feeds its `KeyboardAvoidingView` the two events it works from, its
 * own layout and the keyboard's position. The padding is then worked out by React Native itself,
 * so the test fails if `Guide` stops passing the top inset.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import Guide from './Guide';

jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 40 }) }));
// Renders nothing, so that `findByType(View)` in `page` finds a single view; it throws if several
// match.
jest.mock('@device/views/WebPage', () => ({ WebPage: () => null }));

test('beside a camera cutout, the page still ends above the keyboard', async () => {
  render(<Guide navigation={{} as never} route={{ params: {} } as never} />);
  // A function, because the style has to be read again after the events have changed it.
  const page = () => screen.UNSAFE_getByType(KeyboardAvoidingView).findByType(View);
  // A window that is 800 high, with a cutout of 40 and a header of 60.
  const layout = { x: 0, y: 60, width: 360, height: 700 };
  // The layout comes first, because the padding is the overlap between this frame and the
  // keyboard. The handler calls `persist` and updates asynchronously, hence the stub and the
  // awaited `act`.
  await act(async () => {
    fireEvent(page(), 'layout', { persist() {}, nativeEvent: { layout } });
  });
  await act(async () => {
    DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { screenY: 500 } });
  });
  // The frame ends at 60 + 700 = 760, and the offset of 40 turns that into 800 on the screen. The
  // keyboard starts at 500, so 800 - 500 = 300 is covered. Without the offset the padding would be
  // 260.
  expect(StyleSheet.flatten(page().props.style).paddingBottom).toBe(300);
});
