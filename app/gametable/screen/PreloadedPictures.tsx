import {
  diceImages,
  network,
  pawnHighlightImage,
  pawnImageImports,
  ping,
  safeZoneImages,
  TOAST_ICON,
  toolTipBackground,
} from '@app/assets/images';
import { Image } from '@app/ui/Image';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

const PICTURES = [
  diceImages,
  network,
  pawnHighlightImage,
  pawnImageImports,
  ping,
  safeZoneImages,
  TOAST_ICON,
  toolTipBackground,
].flatMap((group) => Object.entries(group).map(([name, source]) => ({ name, source })));

/** What the game shows at a moment's notice, some of it when the network is gone, is fetched now. */
export const PreloadedPictures = memo(function PreloadedPictures() {
  return (
    <View style={styles.hidden}>
      {PICTURES.map(({ name, source }) => (
        <Image key={name} source={source} width={1} height={1} />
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
