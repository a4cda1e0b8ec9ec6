import { normalize, SCREEN_WIDTH } from '@platform/core/screen';
import { GRADIENTS } from '@platform/ui/theme';
import { LinearGradient } from 'expo-linear-gradient';
import { useId } from 'react';
import { StyleSheet } from 'react-native';
import Svg, { Ellipse, G, Path, Pattern, RadialGradient, Rect, Stop } from 'react-native-svg';

const SCALE = normalize(360) / 360;
const LAMP = '#47257E';
/** Side of a tile with the four marks, and how strongly they show, tile by tile downwards. */
const TILE = 44;
const STRENGTHS = [0.05, 0.04, 0.03, 0.02, 0.01];

const MARKS = [
  // Star, drop, clover and diamond, in a box of 24 each.
  {
    x: 11,
    y: 11,
    shape: 'M12 2.4l2.9 6 6.6.9-4.8 4.6 1.2 6.6L12 17.3l-5.9 3.2 1.2-6.6L2.5 9.3l6.6-.9z',
  },
  { x: 33, y: 11, shape: 'M12 2.2c2.9 4.3 7 7.1 7 11.7a7 7 0 0 1-14 0c0-4.6 4.1-7.4 7-11.7z' },
  {
    x: 11,
    y: 33,
    shape:
      'M12 1.9a5.3 5.3 0 0 1 4.7 7.8 5.3 5.3 0 1 1-4.7 7.7 5.3 5.3 0 1 1-4.7-7.7A5.3 5.3 0 0 1 12 1.9z',
  },
  { x: 33, y: 33, shape: 'M12 2.5l8.6 9.5L12 21.5 3.4 12z' },
];

/** The night-coloured ground of the sign-in, lit from above, with the four marks woven in. */
export function Backdrop() {
  // A page knows each name once, and the screen below this one has the same drawing.
  const id = useId().replace(/\W/g, '');
  return (
    <LinearGradient colors={GRADIENTS.loginScreenBg} style={StyleSheet.absoluteFill}>
      <Svg width={SCREEN_WIDTH} height={302 * SCALE}>
        <RadialGradient id={`lamp${id}`}>
          <Stop offset="0" stopColor={LAMP} stopOpacity="1" />
          <Stop offset="1" stopColor={LAMP} stopOpacity="0" />
        </RadialGradient>
        <Pattern id={`marks${id}`} width={TILE} height={TILE} patternUnits="userSpaceOnUse">
          {MARKS.map(({ x, y, shape }) => (
            <Path
              key={shape}
              d={shape}
              fill="#FFFFFF"
              transform={`translate(${x} ${y}) scale(${13 / 24}) translate(-12 -12)`}
            />
          ))}
        </Pattern>
        <G transform={`scale(${SCALE})`}>
          <Ellipse cx={180} cy={102} rx={216} ry={200} fill={`url(#lamp${id})`} />
          {STRENGTHS.map((opacity, row) => (
            <Rect
              key={opacity}
              y={row * TILE}
              width={360}
              height={TILE}
              fill={`url(#marks${id})`}
              opacity={opacity}
            />
          ))}
        </G>
      </Svg>
    </LinearGradient>
  );
}
