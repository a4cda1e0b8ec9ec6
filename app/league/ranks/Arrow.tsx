/*
 * Draws a chevron as one stroked vector path that points right by default; for `down` the same
 * path is turned by 90 degrees, so there is no second shape.
 */
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import Svg, { Path } from 'react-native-svg';

/** Small arrow after the text of a link. */
export function Arrow({ direction = 'right' }: { direction?: 'right' | 'down' }) {
  return (
    <Svg
      width={normalize(10)}
      height={normalize(10)}
      viewBox="0 0 10 10"
      style={[direction === 'down' && { transform: [{ rotate: '90deg' }] }]}
    >
      <Path
        d="M3 1L7 5L3 9"
        fill="none"
        stroke={COLORS.White}
        strokeLinecap="round"
        strokeLinejoin="round"
        strokeWidth={1.6}
      />
    </Svg>
  );
}
