import { normalize, SCREEN_WIDTH } from '@platform/core/screen';

const width = SCREEN_WIDTH - normalize(16);

/** The banners above the free build's battles, and the line of text below them. */
export const BANNER = { width, height: (width * 28) / 40, line: normalize(20) };
