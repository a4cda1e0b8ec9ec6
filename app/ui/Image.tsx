import type { PictureSource } from '@app/assets/images';
import { nativePictures } from '@app/assets/nativeImageFiles';
import { type NativeImageSource, nativeImageName } from '@app/assets/nativeImages';
import { type ReactNode, useState } from 'react';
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
import { showAtOnce } from './showAtOnce';

const isNative = (source: PictureSource): source is NativeImageSource =>
  typeof source === 'object' && 'isNativeImage' in source;

/** Never a list of sizes to choose from, though a source might be one. */
type File = Exclude<ImageSourcePropType, unknown[]>;

const fileOf = (source: PictureSource) =>
  (isNative(source) ? nativePictures[nativeImageName(source)] : source) as File | undefined;

const uriOf = (source?: PictureSource): string | undefined =>
  typeof source === 'object' && 'uri' in source ? source.uri : undefined;

export interface ImageProps {
  source?: PictureSource;
  /** Shown where there is no source, or one that can't be loaded. */
  fallback?: PictureSource;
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
  const [unreachable, setUnreachable] = useState<string>();
  const address = uriOf(source);
  const shown = address && address === unreachable ? fallback : (source ?? fallback);
  const file = shown && fileOf(shown);
  return (
    <PlatformImage
      {...showAtOnce(file)}
      source={file}
      onError={() => setUnreachable(address)}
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
  const file = source && fileOf(source);
  return (
    <View style={[Boolean(width) && { width }, Boolean(height) && { height }, style]}>
      <PlatformImage
        {...showAtOnce(file)}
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
  // Without it a packed picture would insist on the size of its file.
  ownSize: { width: 'auto', height: 'auto' },
  filling: { width: '100%', height: '100%' },
});
