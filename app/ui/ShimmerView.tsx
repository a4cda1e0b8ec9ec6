import { normalize } from '@platform/core/screen';
import { Shimmer, type ShimmerProps } from '@platform/ui/Shimmer';

const SIZE = normalize(16);

/** The platform's shimmer in the game's sizes. */
export function ShimmerView(props: ShimmerProps) {
  return <Shimmer height={SIZE} width={SIZE} {...props} />;
}
