import type { ImageProps, ImageSourcePropType } from 'react-native';

/** Android fades in each picture that an update has brought: dice and pawns would flicker. */
export const showAtOnce = (_file?: ImageSourcePropType): Partial<ImageProps> => ({
  fadeDuration: 0,
});
