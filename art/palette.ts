// Colours that several drawings share. Use these for new drawings, too.

export const background = '#170C29';
export const panel = '#24143C';
export const line = '#48306C';
/**
 * The same value as lilac.light, written out twice, so a change to one leaves the other as it was.
 */
export const quiet = '#C1A4EC';
export const violet = '#6D2AB6';
export const ivory = '#FFF9EE';
export const white = '#FFFFFF';

export const gold = {
  base: '#F8D149',
  light: '#FFE9A3',
  shade: '#DD9A16',
  deep: '#B87808',
  dark: '#5A2E00',
};
export const act = { base: '#01C981', shade: '#009C4D', deep: '#007A3D' };
export const warning = { base: '#EF3938', light: '#FF606A', shade: '#B0000F' };
export const lilac = {
  base: '#9B67F0',
  light: '#C1A4EC',
  shade: '#7B43D6',
  deep: '#5A27A8',
  dark: '#2D0E50',
};

/**
 * Each player has the same ten keys, so a drawing can take any colour and read the same fields.
 * The marks on yellow are dark brown, equal to its outline, while the other three have white ones.
 * The closing "as const" keeps each mark as a literal type, which MarkName depends on.
 */
export const players = {
  green: {
    pawn: '#2BC32F',
    light: '#8DF08B',
    shade: '#139A26',
    outline: '#053A12',
    yard: '#1F8A28',
    well: '#123322',
    tile: '#1A791C',
    tileLip: '#0F5512',
    mark: 'clover',
    markColor: '#FFFFFF',
  },
  yellow: {
    pawn: '#FFB531',
    light: '#FFE2A0',
    shade: '#E88C00',
    outline: '#4F2700',
    yard: '#F7AE22',
    well: '#3B2038',
    tile: '#EE9B0A',
    tileLip: '#B86F00',
    mark: 'star',
    markColor: '#4F2700',
  },
  blue: {
    pawn: '#278EF4',
    light: '#93CCFF',
    shade: '#0F64C8',
    outline: '#04264F',
    yard: '#1F60B1',
    well: '#142553',
    tile: '#1F60B1',
    tileLip: '#123F7C',
    mark: 'drop',
    markColor: '#FFFFFF',
  },
  red: {
    pawn: '#EB0703',
    light: '#FF8B7B',
    shade: '#B0000F',
    outline: '#430008',
    yard: '#D7212E',
    well: '#430E2A',
    tile: '#C4141F',
    tileLip: '#870A14',
    mark: 'diamond',
    markColor: '#FFFFFF',
  },
} as const;

/**
 * Follows the keys of players, so a new entry there widens this type, but the compiler doesn't
 * then demand that colorsClockwise lists it.
 */
export type PlayerColor = keyof typeof players;
/**
 * Comes out as 'clover' | 'star' | 'drop' | 'diamond'. Without "as const" it would be plain
 * string.
 */
export type MarkName = (typeof players)[PlayerColor]['mark'];

/** The players' colours in their order around the board, clockwise. */
export const colorsClockwise: readonly PlayerColor[] = ['green', 'yellow', 'blue', 'red'];
