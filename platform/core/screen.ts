import { windowSize } from '@device/screen/windowSize';
import { Dimensions, PixelRatio } from 'react-native';

// Read only once: the layout doesn't follow later changes of the window's size.
export const { width: SCREEN_WIDTH, height: SCREEN_HEIGHT } = windowSize;
export const FULLSCREEN_HEIGHT = Dimensions.get('screen').height;
export const portraitWidth = Math.min(SCREEN_WIDTH, SCREEN_HEIGHT);
export const portraitHeight = Math.max(SCREEN_WIDTH, SCREEN_HEIGHT);

const DESIGN_WIDTH = 360;
const DESIGN_HEIGHT = 640;
const widthScale = portraitWidth / DESIGN_WIDTH;
const heightScale = portraitHeight / DESIGN_HEIGHT;

/** Converts a size in the design, which is 360 wide and 640 high, to this screen. */
export function normalize(size: number, basis: 'width' | 'height' = 'width'): number {
  const scaled = size * (basis === 'height' ? heightScale : widthScale);
  // Rounds to the nearest physical pixel first, then to a whole number.
  return Math.round(PixelRatio.roundToNearestPixel(scaled));
}

export function normalizeFraction(size: number, divisor?: number): number {
  return divisor ? normalize(size) / divisor : 0;
}
