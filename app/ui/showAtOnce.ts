import type { ImageProps, ImageSourcePropType } from 'react-native';

/** What newer code brings along would fade in each time, a dice or a pawn that changes too. */
export const showAtOnce = (_file?: ImageSourcePropType): Partial<ImageProps> => ({
  fadeDuration: 0,
});
