/** Colours by role, for all floors. A colour that only one place needs stands there as text. */
export const PALETTE = {
  /** Of all screens; also dark text on gold and on the light cards of leagues. */
  ground: '#170C29',
  panel: '#24143C',
  /** Where a panel's gradient begins, and panels on panels. */
  panelLight: '#372454',
  sheet: '#2A1C42',
  /** Round dark panels and between their rows, and the plain buttons on them. */
  line: '#48306C',
  fieldLine: '#8F6BD0',

  /** Running text on dark. */
  quiet: '#FFFFFFB3',
  /** Captions on dark. */
  dimmed: '#FFFFFF80',
  /** Links, icons and small labels on dark. */
  link: '#C1A4EC',

  /** Text on white. */
  ink: '#111835',
  inkQuiet: '#707486',

  /** Buttons go from here to `actDark`. */
  act: '#01C981',
  actDark: '#009C4D',
  /** The house's own violet. */
  brand: '#6D2AB6',
  /** Money and victory. */
  gold: '#F8D149',
  /** Texts and borders. */
  warning: '#FF606A',
  /** Badges, and what can't wait. */
  alarm: '#EF3938',
} as const;
