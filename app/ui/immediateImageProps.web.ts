import type { ImageProps, ImageSourcePropType } from 'react-native';

/**
 * Returns props that make an image appear in the first frame. Without `defaultSource`,
 * react-native-web first renders an empty box, even if the browser already has the image.
 */
export const immediateImageProps = (file?: ImageSourcePropType): Partial<ImageProps> => ({
  defaultSource: file as ImageProps['defaultSource'],
});
