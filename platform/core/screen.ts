import { windowSize } from '@device/screen/windowSize';
import { Dimensions, PixelRatio } from 'react-native';

// Read once: the whole app is laid out for the window it was opened in.
export const { width: SCREEN_WIDTH, height: SCREEN_HEIGHT } = windowSize;
export const FULLSCREEN_HEIGHT = Dimensions.get('screen').height;
export const portraitWidth = Math.min(SCREEN_WIDTH, SCREEN_HEIGHT);
export const portraitHeight = Math.max(SCREEN_WIDTH, SCREEN_HEIGHT);

const DESIGN_WIDTH = 360;
const DESIGN_HEIGHT = 640;
const widthScale = portraitWidth / DESIGN_WIDTH;
const heightScale = portraitHeight / DESIGN_HEIGHT;

/** Scales a size of the design to this screen. */
export function normalize(size: number, basis: 'width' | 'height' = 'width'): number {
  const scaled = size * (basis === 'height' ? heightScale : widthScale);
  // First to the nearest physical pixel, then to a whole unit, halves upwards.
  return Math.round(PixelRatio.roundToNearestPixel(scaled));
}

export function normalizeFraction(size: number, divisor?: number): number {
  return divisor ? normalize(size) / divisor : 0;
}
