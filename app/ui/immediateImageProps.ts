import type { ImageProps, ImageSourcePropType } from 'react-native';

/**
 * Returns props that make an image appear without a fade. Android fades in every image that
 * changes, so dice and pawns would flicker.
 */
export const immediateImageProps = (_file?: ImageSourcePropType): Partial<ImageProps> => ({
  fadeDuration: 0,
});
