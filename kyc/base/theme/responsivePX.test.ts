import { Dimensions, PixelRatio } from 'react-native';

// Opened sideways, before the sizes are read.
jest.spyOn(PixelRatio, 'get').mockReturnValue(2);
jest.spyOn(Dimensions, 'get').mockReturnValue({ width: 800, height: 400, scale: 2, fontScale: 1 });
const { responsivePX }: typeof import('./responsivePX') = require('./responsivePX');

test.each([
  [16, 18],
  [12, 13.5],
  [4, 4.5],
  [-8, -9],
  [0, 0],
])('%p of the design is %p here, the first time and later', (size, scaled) => {
  expect([responsivePX(size), responsivePX(size)]).toEqual([scaled, scaled]);
});

test('heights have a scale of their own', () => {
  expect(responsivePX(16, 'height')).toBe(20);
});
