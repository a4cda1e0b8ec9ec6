/** SVG paths of the four marks in the game's logo, each for a box of 24 × 24. */
export const MARK_OUTLINES = {
  star: 'M12 2.4l2.9 6 6.6.9-4.8 4.6 1.2 6.6L12 17.3l-5.9 3.2 1.2-6.6L2.5 9.3l6.6-.9z',
  drop: 'M12 2.2c2.9 4.3 7 7.1 7 11.7a7 7 0 0 1-14 0c0-4.6 4.1-7.4 7-11.7z',
  clover:
    'M12 1.9a5.3 5.3 0 0 1 4.7 7.8 5.3 5.3 0 1 1-4.7 7.7 5.3 5.3 0 1 1-4.7-7.7A5.3 5.3 0 0 1 12 1.9z',
  diamond: 'M12 2.5l8.6 9.5L12 21.5 3.4 12z',
} as const;
