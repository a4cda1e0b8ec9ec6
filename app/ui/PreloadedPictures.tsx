import type { PictureSource } from '@app/assets/images';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Image } from './Image';

/** Fetches what will be shown at a moment's notice. The list must not change. */
export const PreloadedPictures = memo(function PreloadedPictures({
  pictures,
}: {
  pictures: readonly PictureSource[];
}) {
  return (
    <View style={styles.hidden}>
      {pictures.map((source, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the list stays as it is.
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
