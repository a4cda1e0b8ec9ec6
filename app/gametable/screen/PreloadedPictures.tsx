/*
 * Draws the pictures of eight image groups as invisible single pixels, so that they are requested
 * before a layer needs them. The list is built once, when the module loads, and `memo` without
 * props keeps renders of the parent from repeating the work.
 */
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

/**
 * The group is part of the key because two groups may use the same name: `low` in `ping` would
 * become `ping.low`, apart from `network.low`.
 */
const PICTURES = Object.entries({
  diceImages,
  network,
  pawnHighlightImage,
  pawnImageImports,
  ping,
  safeZoneImages,
  TOAST_ICON,
  toolTipBackground,
}).flatMap(([group, pictures]) =>
  Object.entries(pictures).map(([name, source]) => ({ key: `${group}.${name}`, source })),
);

/** What the game shows at a moment's notice, some of it when the network is gone, is fetched now. */
export const PreloadedPictures = memo(function PreloadedPictures() {
  return (
    <View style={styles.hidden}>
      {PICTURES.map(({ key, source }) => (
        <Image key={key} source={source} width={1} height={1} />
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
