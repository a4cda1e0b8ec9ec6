import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { BestScoreSection } from './BestScoreSection';

/** Footer that stays at the bottom of a league's screen, in front of the scrolled content. */
export function ScreenFooter(props: ComponentProps<typeof BestScoreSection>) {
  return (
    <View style={styles.foot}>
      <View style={styles.ground} />
      <BestScoreSection {...props} />
    </View>
  );
}

const styles = StyleSheet.create({
  foot: { position: 'absolute', left: 0, right: 0, bottom: 0, paddingBottom: normalize(12) },
  // Starts below the rounded corners of the frame that `BestScoreSection` has.
  ground: { ...StyleSheet.absoluteFill, top: normalize(40), backgroundColor: PALETTE.background },
});
