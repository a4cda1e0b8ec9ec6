import { normalize } from '@platform/core/screen';
import { COLORS } from '@platform/ui/colors';
import { LineIcon } from '@platform/ui/LineIcon';
import { ActivityIndicator } from 'react-native';

interface Props {
  /** Shows a spinner instead of the arrow. */
  isBusy: boolean;
  color?: string;
  size: number;
}

/** Arrow at the end of a button that opens another screen. */
export function ArrowOrSpinner({ isBusy, color = COLORS.white, size }: Props) {
  return isBusy ? (
    <ActivityIndicator
      accessibilityLabel="Loading"
      color={color}
      // The arrow doesn't fill its box, so a spinner of the full size would look too large.
      size={normalize(size * 0.7)}
      style={{ width: normalize(size) }}
    />
  ) : (
    <LineIcon color={color} name="chevron-right" size={normalize(size)} />
  );
}
