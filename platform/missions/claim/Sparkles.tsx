import { normalize } from '@platform/core/screen';
import { StyleSheet } from 'react-native';
import Svg, { Path } from 'react-native-svg';

const STAR =
  'M12 0C12.9 7.6 16.4 11.1 24 12C16.4 12.9 12.9 16.4 12 24C11.1 16.4 7.6 12.9 0 12C7.6 11.1 11.1 7.6 12 0z';

/** For each star: x and y from the centre of the parent view, and the size. */
const STARS = [
  [-50, -24, 11],
  [-64, 10, 18],
  [50, -24, 11],
  [64, 10, 18],
] as const;

/** Draws four stars beside the centre of the parent view. */
export function Sparkles() {
  return STARS.map(([x, y, size]) => (
    <Svg
      height={normalize(size)}
      key={x}
      style={[
        styles.star,
        { marginLeft: normalize(x - size / 2), marginTop: normalize(y - size / 2) },
      ]}
      viewBox="0 0 24 24"
      width={normalize(size)}
    >
      <Path d={STAR} fill="#FFE9A3" />
    </Svg>
  ));
}

const styles = StyleSheet.create({ star: { position: 'absolute', left: '50%', top: '50%' } });
