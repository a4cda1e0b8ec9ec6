import { SHIELD } from './marks';
import { circle, clipped, type Drawing, drawing, lettering, path, rect, stroke } from './svg';

const bubble = (width: number, height: number, fill: string): Drawing => {
  const body = height - 8;
  const middle = width / 2;
  return drawing(
    width,
    height,
    path(
      `M10 0H${width - 10}a10 10 0 0 1 10 10V${body - 10}a10 10 0 0 1 -10 10H${middle + 8}L${middle} ${height}L${middle - 8} ${body}H10a10 10 0 0 1 -10 -10V10a10 10 0 0 1 10 -10z`,
      fill,
    ),
  );
};

/** Backgrounds of tooltips, with a tip at the lower edge. */
export const bubbles = {
  large: bubble(125, 60, '#F4F2F8'),
  regular: bubble(135, 48, '#F4F2F8'),
  small: bubble(120, 46, '#F4F2F8'),
};

/**
 * Icon for the quality of the connection: four bars, of which `bars` are lit. The tallest one is on
 * the left, because the app shows the image mirrored.
 */
export function connectionBars(bars: 0 | 1 | 2 | 3 | 4, color: string): Drawing {
  return drawing(
    24,
    24,
    ...[0, 1, 2, 3].map((index) => {
      const height = 3.9 + index * 3.2;
      const isLit = index < bars;
      return rect(16 - index * 4.4, 19.7 - height, 3.1, height, 1.2, isLit ? color : '#FFFFFF', {
        opacity: isLit ? 1 : 0.3,
      });
    }),
  );
}

export const autoRoll = (isOn: boolean): Drawing =>
  drawing(
    64,
    20,
    rect(0.5, 0.5, 63, 19, 9.5, isOn ? '#00A35A' : '#3C2761', {
      stroke: isOn ? '#3FBF86' : '#6B4E99',
      'stroke-width': 1,
    }),
    circle(isOn ? 54 : 10, 10, 7, '#FFFFFF'),
    lettering('Auto roll', {
      x: isOn ? 25.5 : 39,
      y: 13.2,
      size: 8.6,
      weight: 600,
      fill: '#FFFFFF',
    }),
  );

export const safeCellShield = () => {
  return (
    path(SHIELD, '#FFF9EE', {
      stroke: '#FFF9EE',
      'stroke-width': 2.4,
      'stroke-linejoin': 'round',
    }) +
    clipped(path(SHIELD, '#7A4FB5'), path(SHIELD, '#7A4FB5'), path('M12 0H24V24H12z', '#5F3796')) +
    stroke('M8.5 12.2L11.2 14.9L15.8 9.5', '#FFFFFF', 2.2)
  );
};
