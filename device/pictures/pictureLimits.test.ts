/*
 * Covers both orientations and a picture that already fits. The longer side decides: 1600 / 4000 =
 * 0.4, so 3000 becomes 1200.
 */
import { sizeWithin } from './pictureLimits';

test.each([
  [
    { width: 4000, height: 3000 },
    { width: 1600, height: 1200 },
  ],
  [
    { width: 3000, height: 4000 },
    { width: 1200, height: 1600 },
  ],
  [
    { width: 800, height: 600 },
    { width: 800, height: 600 },
  ],
])('sizeWithin scales %p to %p', (size, expected) => {
  const limits = { maxWidth: 1600, maxHeight: 1600, format: 'JPEG', quality: 80 } as const;
  expect(sizeWithin(limits, size)).toEqual(expected);
});
