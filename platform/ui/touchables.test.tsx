/*
 * Checks how `RippleSurface` turns `borderless` into the native ripple settings. Each case asks
 * for a borderless ripple, so only the style decides whether it gets one.
 */
import { render, screen } from '@testing-library/react-native';
import { RippleSurface } from './touchables';

test.each([
  ['stays within a button with a background', { backgroundColor: 'green', borderRadius: 8 }, false],
  ['stays within a button that clips its background', { overflow: 'hidden' }, false],
  ['spreads beyond an icon', { padding: 16, borderRadius: 32 }, true],
] as const)('a borderless ripple %s', (_, style, spreads) => {
  render(<RippleSurface accessibilityLabel="Press" borderless style={style} />);
  // `Pressable` translates `android_ripple` into one of these two native props, depending on
  // `foreground`.
  const { nativeBackgroundAndroid, nativeForegroundAndroid, ...view } =
    screen.getByLabelText('Press').props;
  expect(nativeBackgroundAndroid?.borderless ?? false).toBe(spreads);
  // A bounded ripple is drawn in the foreground and leaves out `borderless`, which `Pressable`
  // turns into false. The icon has no foreground ripple at all, hence undefined.
  expect(nativeForegroundAndroid?.borderless).toBe(spreads ? undefined : false);
  // Without this clipping style, a foreground ripple would run past rounded corners.
  expect(view.style).toEqual(
    spreads ? expect.anything() : expect.arrayContaining([{ overflow: 'hidden' }]),
  );
});
