import type { PictureSource } from '@app/assets/images';
import { nativePictures } from '@app/assets/nativeImageFiles';
import { type NativeImageSource, nativeImageName } from '@app/assets/nativeImages';
import { useImageFailure } from '@platform/ui/useImageFailure';
import type { ReactNode } from 'react';
import {
  type DimensionValue,
  type ImageResizeMode,
  type ImageSourcePropType,
  type ImageStyle,
  Image as PlatformImage,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { immediateImageProps } from './immediateImageProps';

const isNative = (source: PictureSource): source is NativeImageSource =>
  typeof source === 'object' && 'isNativeImage' in source;

/** A source may also be a list of files in several sizes, but the app has no such lists. */
type ImageFile = Exclude<ImageSourcePropType, unknown[]>;

const fileOf = (source: PictureSource) =>
  (isNative(source) ? nativePictures[nativeImageName(source)] : source) as ImageFile | undefined;

const uriOf = (source?: PictureSource): string | undefined =>
  typeof source === 'object' && 'uri' in source ? source.uri : undefined;

export interface ImageProps {
  source?: PictureSource;
  /** Image that is shown if there is no `source`, or if it can't be loaded. */
  fallback?: PictureSource;
  width?: DimensionValue;
  height?: DimensionValue;
  aspectRatio?: number;
  borderRadius?: number;
  resizeMode?: ImageResizeMode;
  /** Replaces all colours of the image. */
  tintColor?: string;
  style?: StyleProp<ImageStyle>;
  /** Description for screen readers. Leave it out if a text beside the image explains it. */
  accessibilityLabel?: string;
}

export function Image({
  source,
  fallback,
  width,
  height,
  aspectRatio,
  borderRadius = 0,
  resizeMode = 'contain',
  tintColor,
  style,
  accessibilityLabel,
}: ImageProps) {
  const { hasFailed, onError } = useImageFailure(uriOf(source));
  const shown = hasFailed ? fallback : (source ?? fallback);
  const file = shown && fileOf(shown);
  return (
    <PlatformImage
      {...immediateImageProps(file)}
      source={file}
      onError={onError}
      resizeMode={resizeMode}
      tintColor={tintColor}
      accessibilityLabel={accessibilityLabel}
      style={[
        styles.ownSize,
        Boolean(width) && { width },
        Boolean(height) && { height },
        style,
        { borderRadius },
        Boolean(aspectRatio) && { aspectRatio },
      ]}
    />
  );
}

interface BackgroundImageProps {
  source?: PictureSource;
  width?: DimensionValue;
  height?: DimensionValue;
  style?: StyleProp<ViewStyle>;
  tintColor?: string;
  children?: ReactNode;
}

export function BackgroundImage({
  source,
  width,
  height,
  style,
  tintColor,
  children,
}: BackgroundImageProps) {
  const file = source && fileOf(source);
  return (
    <View style={[Boolean(width) && { width }, Boolean(height) && { height }, style]}>
      <PlatformImage
        {...immediateImageProps(file)}
        source={file}
        resizeMode="cover"
        tintColor={tintColor}
        style={[StyleSheet.absoluteFill, styles.filling]}
      />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  // Otherwise an image that is part of the app would get the size of its file.
  ownSize: { width: 'auto', height: 'auto' },
  filling: { width: '100%', height: '100%' },
});
