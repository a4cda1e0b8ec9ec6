import { CdnImages } from '@platform/ui/CdnImages';
import { Image } from '@platform/ui/Image';
import { StyleSheet, View } from 'react-native';

/** Tick of a completed mission. Replaces its picture when the reward can be claimed. */
export function SuccessTick({ size }: { size: number }) {
  return (
    <View style={[styles.disc, { width: size, height: size, borderRadius: size / 2 }]}>
      <Image source={{ uri: CdnImages.successTick }} style={styles.tick} />
    </View>
  );
}

const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#FFFFFF' },
  tick: { width: '72%', height: '72%' },
});
