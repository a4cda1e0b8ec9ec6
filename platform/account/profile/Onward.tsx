import { normalize } from '@platform/core/screen';
import { COLORS } from '@platform/ui/colors';
import { LineIcon } from '@platform/ui/LineIcon';
import { ActivityIndicator } from 'react-native';

interface Props {
  /** The way is being looked for. */
  isBusy: boolean;
  color?: string;
  size: number;
}

/** Ends what leads to another screen. */
export function Onward({ isBusy, color = COLORS.white, size }: Props) {
  return isBusy ? (
    <ActivityIndicator
      accessibilityLabel="Loading"
      color={color}
      // As much air around it as around the arrow.
      size={normalize(size * 0.7)}
      style={{ width: normalize(size) }}
    />
  ) : (
    <LineIcon color={color} name="chevron-right" size={normalize(size)} />
  );
}
