import type { PictureSource } from '@app/assets/images';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Image } from './Image';

/**
 * Loads images before they are needed, by rendering them invisibly. Later they appear without a
 * delay. The list must never change.
 */
export const PreloadedPictures = memo(function PreloadedPictures({
  pictures,
}: {
  pictures: readonly PictureSource[];
}) {
  return (
    <View style={styles.hidden}>
      {pictures.map((source, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes.
        <Image key={index} source={source} width={1} height={1} />
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  hidden: {
    position: 'absolute',
    width: 1,
    height: 1,
    opacity: 0,
    overflow: 'hidden',
    pointerEvents: 'none',
  },
});
