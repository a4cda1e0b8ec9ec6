import { normalize, SCREEN_WIDTH } from '@platform/core/screen';
import { MARK_OUTLINES } from '@platform/ui/marks';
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

/** Where the marks stand in their tile. */
const MARKS = [
  { x: 11, y: 11, outline: MARK_OUTLINES.star },
  { x: 33, y: 11, outline: MARK_OUTLINES.drop },
  { x: 11, y: 33, outline: MARK_OUTLINES.clover },
  { x: 33, y: 33, outline: MARK_OUTLINES.diamond },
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
          {MARKS.map(({ x, y, outline }) => (
            <Path
              key={outline}
              d={outline}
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
