/** Colours of the whole app by purpose. A component defines colours that only it needs. */
export const PALETTE = {
  /** Background of all screens. Also dark text on gold and on the light cards of leagues. */
  background: '#170C29',
  panel: '#24143C',
  /** Start of a panel's gradient, and panels inside panels. */
  panelLight: '#372454',
  sheet: '#2A1C42',
  /** Borders of dark panels, lines between their rows, and plain buttons on them. */
  line: '#48306C',
  fieldLine: '#8F6BD0',

  /** Body text on dark backgrounds. */
  quiet: '#FFFFFFB3',
  /** Captions on dark backgrounds. */
  dimmed: '#FFFFFF80',
  /** Links, icons and small labels on dark backgrounds. */
  link: '#C1A4EC',

  /** Text on white backgrounds. */
  ink: '#111835',
  inkQuiet: '#707486',

  /** Start of the gradient of main buttons, which ends with `actDark`. */
  act: '#01C981',
  actDark: '#009C4D',
  /** Violet of the brand. */
  brand: '#6D2AB6',
  /** Money and victory. */
  gold: '#F8D149',
  /** Text and borders of warnings. */
  warning: '#FF606A',
  /** Badges and urgent messages. */
  alarm: '#EF3938',
} as const;
