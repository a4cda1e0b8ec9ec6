import { Dimensions, PixelRatio } from 'react-native';

// Read once, so sizes don't change when the phone is rotated.
const window = Dimensions.get('window');

export const portraitWidth = Math.min(window.width, window.height);
const portraitHeight = Math.max(window.width, window.height);

const SCALES = { width: portraitWidth / 360, height: portraitHeight / 640 };
const known = { width: new Map<number, number>(), height: new Map<number, number>() };

/** Converts a length of the design (360 wide, 640 high) to this screen, rounded to whole pixels. */
export function responsivePX(size: number, dimension: 'width' | 'height' = 'width'): number {
  const sizes = known[dimension];
  const before = sizes.get(size);
  if (before !== undefined) {
    return before;
  }
  const scaled = PixelRatio.roundToNearestPixel(size * SCALES[dimension]);
  sizes.set(size, scaled);
  return scaled;
}
