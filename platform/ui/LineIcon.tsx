/*
 * Draws a named icon as a single SVG path, stroked in one colour. The name selects the outline
 * from a constant table, and the view box of 24 × 24 scales it to the requested size. One path can
 * hold several separate shapes, each beginning with its own `M` command, so an entry needs no more
 * than one string. A new icon only needs an entry in the table, as the type of the names is
 * derived from it.
 */
import { StyleSheet } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { COLORS } from './colors';

/** SVG paths for a box of 24 × 24, from the icon set Tabler. */
const OUTLINES = {
  award:
    'M6 9a6 6 0 1 0 12 0a6 6 0 1 0-12 0 M12 15l3.4 5.89l1.598-3.233l3.598 .232l-3.4-5.889 M6.802 12l-3.4 5.89l3.598-.233l1.598 3.232l3.4-5.889',
  'building-bank':
    'M3 21l18 0 M3 10l18 0 M5 6l7-3l7 3 M4 10l0 11 M20 10l0 11 M8 14l0 3 M12 14l0 3 M16 14l0 3',
  bulb: 'M3 12h1m8-9v1m8 8h1m-15.4-6.4l.7 .7m12.1-.7l-.7 .7 M9 16a5 5 0 1 1 6 0a3.5 3.5 0 0 0-1 3a2 2 0 0 1-4 0a3.5 3.5 0 0 0-1-3 M9.7 17l4.6 0',
  'chart-bar':
    'M3 13a1 1 0 0 1 1-1h4a1 1 0 0 1 1 1v6a1 1 0 0 1-1 1h-4a1 1 0 0 1-1-1l0-6 M15 9a1 1 0 0 1 1-1h4a1 1 0 0 1 1 1v10a1 1 0 0 1-1 1h-4a1 1 0 0 1-1-1l0-10 M9 5a1 1 0 0 1 1-1h4a1 1 0 0 1 1 1v14a1 1 0 0 1-1 1h-4a1 1 0 0 1-1-1l0-14 M4 20h14',
  check: 'M5 12l5 5l10-10',
  'chevron-down': 'M6 9l6 6l6-6',
  'chevron-right': 'M9 6l6 6l-6 6',
  'circle-check': 'M3 12a9 9 0 1 0 18 0a9 9 0 1 0-18 0 M9 12l2 2l4-4',
  copy: 'M7 9.667a2.667 2.667 0 0 1 2.667-2.667h8.666a2.667 2.667 0 0 1 2.667 2.667v8.666a2.667 2.667 0 0 1-2.667 2.667h-8.666a2.667 2.667 0 0 1-2.667-2.667l0-8.666 M4.012 16.737a2.005 2.005 0 0 1-1.012-1.737v-10c0-1.1 .9-2 2-2h10c.75 0 1.158 .385 1.5 1',
  crown: 'M12 6l4 6l5-4l-2 10h-14l-2-10l5 4l4-6',
  'device-gamepad':
    'M2 8a2 2 0 0 1 2-2h16a2 2 0 0 1 2 2v8a2 2 0 0 1-2 2h-16a2 2 0 0 1-2-2l0-8 M6 12h4m-2-2v4 M15 11l0 .01 M18 13l0 .01',
  gift: 'M3 9a1 1 0 0 1 1-1h16a1 1 0 0 1 1 1v2a1 1 0 0 1-1 1h-16a1 1 0 0 1-1-1l0-2 M12 8l0 13 M19 12v7a2 2 0 0 1-2 2h-10a2 2 0 0 1-2-2v-7 M7.5 8a2.5 2.5 0 0 1 0-5a4.8 8 0 0 1 4.5 5a4.8 8 0 0 1 4.5-5a2.5 2.5 0 0 1 0 5',
  'info-circle': 'M3 12a9 9 0 1 0 18 0a9 9 0 0 0-18 0 M12 9h.01 M11 12h1v4h1',
  'map-pin':
    'M9 11a3 3 0 1 0 6 0a3 3 0 0 0-6 0 M17.657 16.657l-4.243 4.243a2 2 0 0 1-2.827 0l-4.244-4.243a8 8 0 1 1 11.314 0',
  maximize:
    'M4 8v-2a2 2 0 0 1 2-2h2 M4 16v2a2 2 0 0 0 2 2h2 M16 4h2a2 2 0 0 1 2 2v2 M16 20h2a2 2 0 0 0 2-2v-2',
  pencil: 'M4 20h4l10.5-10.5a2.828 2.828 0 1 0-4-4l-10.5 10.5v4 M13.5 6.5l4 4',
  'player-pause':
    'M6 6a1 1 0 0 1 1-1h2a1 1 0 0 1 1 1v12a1 1 0 0 1-1 1h-2a1 1 0 0 1-1-1l0-12 M14 6a1 1 0 0 1 1-1h2a1 1 0 0 1 1 1v12a1 1 0 0 1-1 1h-2a1 1 0 0 1-1-1l0-12',
  'player-play': 'M7 4v16l13-8l-13-8',
  reload: 'M19.933 13.041a8 8 0 1 1-9.925-8.788c3.899-1 7.935 1.007 9.425 4.747 M20 4v5h-5',
  'rosette-discount':
    'M9 15l6-6 M9 9.5a.5 .5 0 1 0 1 0a.5 .5 0 1 0-1 0 M14 14.5a.5 .5 0 1 0 1 0a.5 .5 0 1 0-1 0 M5 7.2a2.2 2.2 0 0 1 2.2-2.2h1a2.2 2.2 0 0 0 1.55-.64l.7-.7a2.2 2.2 0 0 1 3.12 0l.7 .7a2.2 2.2 0 0 0 1.55 .64h1a2.2 2.2 0 0 1 2.2 2.2v1a2.2 2.2 0 0 0 .64 1.55l.7 .7a2.2 2.2 0 0 1 0 3.12l-.7 .7a2.2 2.2 0 0 0-.64 1.55v1a2.2 2.2 0 0 1-2.2 2.2h-1a2.2 2.2 0 0 0-1.55 .64l-.7 .7a2.2 2.2 0 0 1-3.12 0l-.7-.7a2.2 2.2 0 0 0-1.55-.64h-1a2.2 2.2 0 0 1-2.2-2.2v-1a2.2 2.2 0 0 0-.64-1.55l-.7-.7a2.2 2.2 0 0 1 0-3.12l.7-.7a2.2 2.2 0 0 0 .64-1.55v-1',
  share:
    'M3 12a3 3 0 1 0 6 0a3 3 0 1 0-6 0 M15 6a3 3 0 1 0 6 0a3 3 0 1 0-6 0 M15 18a3 3 0 1 0 6 0a3 3 0 1 0-6 0 M8.7 10.7l6.6-3.4 M8.7 13.3l6.6 3.4',
  'thumb-down':
    'M7 13v-8a1 1 0 0 0-1-1h-2a1 1 0 0 0-1 1v7a1 1 0 0 0 1 1h3a4 4 0 0 1 4 4v1a2 2 0 0 0 4 0v-5h3a2 2 0 0 0 2-2l-1-5a2 3 0 0 0-2-2h-7a3 3 0 0 0-3 3',
  'thumb-up':
    'M7 11v8a1 1 0 0 1-1 1h-2a1 1 0 0 1-1-1v-7a1 1 0 0 1 1-1h3a4 4 0 0 0 4-4v-1a2 2 0 0 1 4 0v5h3a2 2 0 0 1 2 2l-1 5a2 3 0 0 1-2 2h-7a3 3 0 0 1-3-3',
  ticket:
    'M15 5l0 2 M15 11l0 2 M15 17l0 2 M5 5h14a2 2 0 0 1 2 2v3a2 2 0 0 0 0 4v3a2 2 0 0 1-2 2h-14a2 2 0 0 1-2-2v-3a2 2 0 0 0 0-4v-3a2 2 0 0 1 2-2',
  users:
    'M5 7a4 4 0 1 0 8 0a4 4 0 1 0-8 0 M3 21v-2a4 4 0 0 1 4-4h4a4 4 0 0 1 4 4v2 M16 3.13a4 4 0 0 1 0 7.75 M21 21v-2a4 4 0 0 0-3-3.85',
  volume:
    'M15 8a5 5 0 0 1 0 8 M17.7 5a9 9 0 0 1 0 14 M6 15h-2a1 1 0 0 1-1-1v-4a1 1 0 0 1 1-1h2l3.5-4.5a.8 .8 0 0 1 1.5 .5v14a.8 .8 0 0 1-1.5 .5l-3.5-4.5',
  x: 'M18 6l-12 12 M6 6l12 12',
} as const;

/**
 * The union of the table's keys, so a misspelt name fails to compile and the lookup in `LineIcon`
 * always finds a path.
 */
export type LineIconName = keyof typeof OUTLINES;

interface Props {
  name: LineIconName;
  /**
   * Height and width of the square icon, 24 by default. The lines scale with it: with the default
   * `width` of 2 they are 2 thick at size 24, 1 at size 12 and 4 at size 48. To keep lines equally
   * thick at another size, change `width` in the opposite direction.
   */
  size?: number;
  /**
   * Used for the lines, and for the inside too if `isFilled` is set. The default is white, so an
   * icon on a light background needs its own colour.
   */
  color?: string;
  /** Width of the lines, in the same units as the paths. */
  width?: number;
  /**
   * Fills the shapes and still draws their lines. SVG closes open shapes for filling, so
   * `chevron-down` would become a solid triangle. It suits outlines that enclose an area, such as
   * `player-play`; in `circle-check` the tick would vanish, being the same colour as the disc.
   */
  isFilled?: boolean;
}

/** Icon in one colour that is sharp at any size. */
export function LineIcon({
  name,
  size = 24,
  color = COLORS.white,
  width = 2,
  isFilled = false,
}: Props) {
  // The round line ends are part of the drawing. Segments of length 0.01, such as the dot in
  // `info-circle`, are visible only because the ends add a round cap as wide as the line. They
  // also hide the seam where an outline such as `player-play` returns to its start without a
  // closing command.
  return (
    <Svg fill="none" height={size} style={[styles.icon]} viewBox="0 0 24 24" width={size}>
      <Path
        d={OUTLINES[name]}
        fill={isFilled ? color : 'none'}
        stroke={color}
        strokeLinecap="round"
        strokeLinejoin="round"
        strokeWidth={width}
      />
    </Svg>
  );
}

// React Native's own views have this position by default. Without it, browsers draw a button's
// background over its icon.
const styles = StyleSheet.create({ icon: { position: 'relative' } });
