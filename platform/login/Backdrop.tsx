import { normalize, SCREEN_WIDTH } from '@platform/core/screen';
import { MARK_OUTLINES } from '@platform/ui/marks';
import { GRADIENTS } from '@platform/ui/theme';
import { LinearGradient } from 'expo-linear-gradient';
import { useId } from 'react';
import { StyleSheet } from 'react-native';
import Svg, { Ellipse, G, Path, Pattern, RadialGradient, Rect, Stop } from 'react-native-svg';

const SCALE = normalize(360) / 360;
const LIGHT_COLOR = '#47257E';
/**
 * Size of the pattern that contains the four marks, and its opacity in each row from top to bottom.
 */
const PATTERN_SIZE = 44;
const ROW_OPACITIES = [0.05, 0.04, 0.03, 0.02, 0.01];

/** Positions of the marks in the pattern. */
const MARKS = [
  { x: 11, y: 11, outline: MARK_OUTLINES.star },
  { x: 33, y: 11, outline: MARK_OUTLINES.drop },
  { x: 11, y: 33, outline: MARK_OUTLINES.clover },
  { x: 33, y: 33, outline: MARK_OUTLINES.diamond },
];

/**
 * Background of the sign-in screens: dark, with a light at the top and a pattern of the logo's four
 * marks.
 */
export function Backdrop() {
  // In browsers, ids are shared by the whole page. The screen below this one contains the same
  // drawing.
  const id = useId().replace(/\W/g, '');
  return (
    <LinearGradient colors={GRADIENTS.loginScreenBg} style={StyleSheet.absoluteFill}>
      <Svg width={SCREEN_WIDTH} height={302 * SCALE}>
        <RadialGradient id={`lamp${id}`}>
          <Stop offset="0" stopColor={LIGHT_COLOR} stopOpacity="1" />
          <Stop offset="1" stopColor={LIGHT_COLOR} stopOpacity="0" />
        </RadialGradient>
        <Pattern
          id={`marks${id}`}
          width={PATTERN_SIZE}
          height={PATTERN_SIZE}
          patternUnits="userSpaceOnUse"
        >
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
          {ROW_OPACITIES.map((opacity, row) => (
            <Rect
              key={opacity}
              y={row * PATTERN_SIZE}
              width={360}
              height={PATTERN_SIZE}
              fill={`url(#marks${id})`}
              opacity={opacity}
            />
          ))}
        </G>
      </Svg>
    </LinearGradient>
  );
}
