import type { ImageProps, ImageSourcePropType } from 'react-native';

/** A picture would else miss the first frame, even one that is there already. */
export const showAtOnce = (file?: ImageSourcePropType): Partial<ImageProps> => ({
  defaultSource: file as ImageProps['defaultSource'],
});
