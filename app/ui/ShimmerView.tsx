import { normalize } from '@platform/core/screen';
import { Shimmer, type ShimmerProps } from '@platform/ui/Shimmer';
import { StyleSheet } from 'react-native';

const DEFAULT_SIZE = normalize(16);

/** Placeholder for content that is loading. */
export function ShimmerView(props: ShimmerProps) {
  return <Shimmer height={DEFAULT_SIZE} width={DEFAULT_SIZE} {...props} />;
}

/** Band of light that passes over its parent again and again. */
export const Glint = (
  light: Pick<ShimmerProps, 'opacity' | 'animationOpacity' | 'duration' | 'tilt' | 'isSoft'>,
) => (
  <Shimmer {...light} height="100%" width="100%" color="transparent" containerStyle={styles.over} />
);

const styles = StyleSheet.create({
  over: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
