import type { PictureSource } from '@app/assets/images';
import { type NativeImageSource, nativeImageName } from '@app/assets/nativeImages';
import { nativePictures } from '@app/assets/nativePictures';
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

const isNative = (source: PictureSource): source is NativeImageSource =>
  typeof source === 'object' && 'isNativeImage' in source;

const fileOf = (source: PictureSource): ImageSourcePropType | undefined =>
  isNative(source) ? nativePictures[nativeImageName(source)] : source;

export interface ImageProps {
  source?: PictureSource;
  width?: DimensionValue;
  height?: DimensionValue;
  aspectRatio?: number;
  borderRadius?: number;
  resizeMode?: ImageResizeMode;
  /** Replaces the picture's own colours. */
  tintColor?: string;
  style?: StyleProp<ImageStyle>;
  /** Only for pictures that say something on their own; most stand beside a text. */
  accessibilityLabel?: string;
}

export function Image({
  source,
  width,
  height,
  aspectRatio,
  borderRadius = 0,
  resizeMode = 'contain',
  tintColor,
  style,
  accessibilityLabel,
}: ImageProps) {
  return (
    <PlatformImage
      source={source && fileOf(source)}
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

/** Lays its children out over a picture that fills the same box. */
export function BackgroundImage({
  source,
  width,
  height,
  style,
  tintColor,
  children,
}: BackgroundImageProps) {
  return (
    <View style={[Boolean(width) && { width }, Boolean(height) && { height }, style]}>
      <PlatformImage
        source={source && fileOf(source)}
        resizeMode="cover"
        tintColor={tintColor}
        style={[StyleSheet.absoluteFill, styles.filling]}
      />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  // Without it a packed picture would insist on the size of its file.
  ownSize: { width: 'auto', height: 'auto' },
  filling: { width: '100%', height: '100%' },
});
