/*
 * Checks scaling and rounding on a mocked landscape window of 800 by 400 with two pixels per unit.
 */
import { Dimensions, PixelRatio } from 'react-native';

// The phone is in landscape when the module reads the window size.
jest.spyOn(PixelRatio, 'get').mockReturnValue(2);
// Must come before the `require` below, because the scales are computed once, when the module
// loads.
jest.spyOn(Dimensions, 'get').mockReturnValue({ width: 800, height: 400, scale: 2, fontScale: 1 });
const { responsivePX }: typeof import('./responsivePX') = require('./responsivePX');

// Width scale is 400 / 360: 12 becomes 13.33, or 26.67 pixels, rounded to 27, which is 13.5.
test.each([
  [16, 18],
  [12, 13.5],
  [4, 4.5],
  [-8, -9],
  [0, 0],
])('a design size of %p is scaled to %p, also when it is requested again', (size, scaled) => {
  expect([responsivePX(size), responsivePX(size)]).toEqual([scaled, scaled]);
});

// 800 / 640 is 1.25, and 16 * 1.25 = 20.
test('a height is scaled by the height of the screen', () => {
  expect(responsivePX(16, 'height')).toBe(20);
});
