import { Dimensions, PixelRatio } from 'react-native';

// Read once: a later turn of the phone changes no size.
const window = Dimensions.get('window');

export const portraitWidth = Math.min(window.width, window.height);
const portraitHeight = Math.max(window.width, window.height);

const SCALES = { width: portraitWidth / 360, height: portraitHeight / 640 };
const known = { width: new Map<number, number>(), height: new Map<number, number>() };

/** Scales a size of the design, which is 360 wide and 640 high, to whole pixels of this screen. */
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
