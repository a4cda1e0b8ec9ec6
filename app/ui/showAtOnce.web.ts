import type { ImageProps, ImageSourcePropType } from 'react-native';

/** Without it, browsers leave a picture out of the first frame, even one that is there already. */
export const showAtOnce = (file?: ImageSourcePropType): Partial<ImageProps> => ({
  defaultSource: file as ImageProps['defaultSource'],
});
