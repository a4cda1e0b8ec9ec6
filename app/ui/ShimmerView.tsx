import { normalize } from '@platform/core/screen';
import { Shimmer, type ShimmerProps } from '@platform/ui/Shimmer';
import { StyleSheet } from 'react-native';

const SIZE = normalize(16);

/** The platform's shimmer in the game's sizes. */
export function ShimmerView(props: ShimmerProps) {
  return <Shimmer height={SIZE} width={SIZE} {...props} />;
}

/** A light that passes over all that its parent shows, again and again. */
export const Glint = (
  light: Pick<ShimmerProps, 'opacity' | 'animationOpacity' | 'duration' | 'tilt' | 'isSoft'>,
) => (
  <Shimmer {...light} height="100%" width="100%" color="transparent" containerStyle={styles.over} />
);

const styles = StyleSheet.create({
  over: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
