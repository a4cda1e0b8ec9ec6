// Tries the width limit on several screens: 800 x 1280 is too wide, as 800 > 1280 * 0.6 = 768, so
// the width becomes 1280 * 9 / 16 = 720.
test.each([
  ['a phone', 412, 915, 412],
  ['a phone that was turned', 915, 412, 915],
  ['a tablet', 800, 1280, 720],
  ['an unfolded foldable', 673, 841, 473],
])('the app on %s of %p x %p is %p wide', (_, width, height, expected) => {
  // The size is computed on import, so each row needs a fresh module.
  jest.resetModules();
  const { Dimensions }: typeof import('react-native') = require('react-native');
  jest.spyOn(Dimensions, 'get').mockReturnValue({ width, height, scale: 2, fontScale: 1 });
  const { windowSize }: typeof import('./windowSize') = require('./windowSize');
  expect(windowSize).toEqual({ width: expected, height });
});
