/*
 * Scales design lengths by factors that are fixed when the module loads, and remembers each result
 * per dimension.
 */
import { windowSize } from '@device/screen/windowSize';
import { PixelRatio } from 'react-native';

/**
 * The shorter side counts as the width, so a start in landscape gives the same scales as one in
 * portrait.
 */
export const portraitWidth = Math.min(windowSize.width, windowSize.height);
const portraitHeight = Math.max(windowSize.width, windowSize.height);

const SCALES = { width: portraitWidth / 360, height: portraitHeight / 640 };
const known = { width: new Map<number, number>(), height: new Map<number, number>() };

/** Converts a length of the design (360 wide, 640 high) to this screen, rounded to whole pixels. */
export function responsivePX(size: number, dimension: 'width' | 'height' = 'width'): number {
  const sizes = known[dimension];
  const before = sizes.get(size);
  // Compared with undefined because 0 is a valid stored result.
  if (before !== undefined) {
    return before;
  }
  const scaled = PixelRatio.roundToNearestPixel(size * SCALES[dimension]);
  sizes.set(size, scaled);
  return scaled;
}
