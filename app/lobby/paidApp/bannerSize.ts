import { normalize, SCREEN_WIDTH } from '@platform/core/screen';

const width = SCREEN_WIDTH - normalize(16);

/**
 * Size of the banners above the free build's battles. `line` is the height of the text below them.
 */
export const BANNER = { width, height: (width * 28) / 40, line: normalize(20) };
