import {
  type ImageSourcePropType,
  Image as PlatformImage,
  type ImageProps as PlatformImageProps,
} from 'react-native';
import { useImageFailure } from './useImageFailure';

interface ImageProps extends PlatformImageProps {
  /** Shown if the image has no URL or can't be loaded. */
  fallback?: ImageSourcePropType;
}

/** Like the image of React Native, but loads again after a failure: see `useImageFailure`. */
export function Image({ source, fallback, ...props }: ImageProps) {
  const uri = typeof source === 'object' && 'uri' in source ? source.uri : undefined;
  const isMissing = typeof source === 'object' && 'uri' in source && !uri;
  const { hasFailed, onError } = useImageFailure(uri);
  return (
    <PlatformImage
      {...props}
      onError={(event) => {
        onError();
        props.onError?.(event);
      }}
      source={hasFailed || isMissing ? fallback : source}
    />
  );
}
