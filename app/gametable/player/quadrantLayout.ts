import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { normalize } from '@platform/core/screen';
import type { ViewStyle } from 'react-native';
import { Quadrant } from '../vocabulary';

/** The corners of the board: 1 bottom left, where the home player sits, then clockwise. */
export type QuadrantNumber = 1 | 2 | 3 | 4;

export const PositionUtil = {
  isTopQuadrant: (quadrant: QuadrantNumber) => quadrant === Quadrant.TL || quadrant === Quadrant.TR,
  isLeftQuadrant: (quadrant: QuadrantNumber) =>
    quadrant === Quadrant.BL || quadrant === Quadrant.TL,
};

type QuadrantStyles = Record<
  | 'playerName'
  | 'playerLife'
  | 'pointsContainer'
  | 'plusPoints'
  | 'plusPointsRow'
  | 'profileGradientContainer'
  | 'profileGradientStyle'
  | 'profileImageContainerStyle'
  | 'moverContainer'
  | 'diceContainerBg',
  ViewStyle
> & {
  emptyProfile?: ViewStyle;
  /** Side length of the countdown ring around the dice. */
  progressContainer: number;
  diceSize: number;
};

const centred = { position: 'absolute', alignSelf: 'center' } as const;

function circle(size: number): ViewStyle {
  const side = normalize(size);
  return { width: side, height: side, borderRadius: side / 2 };
}

/**
 * Each player has a yard: the large coloured square in the player's corner of the board. The board
 * image has a ring for the profile image, whose centre is just outside the yard.
 */
const ring = { size: normalize(50), outside: '-3.6%' } as const;
const ringAbove: ViewStyle = { ...centred, top: ring.outside, marginTop: -ring.size / 2 };
const ringBelow: ViewStyle = { ...centred, bottom: ring.outside, marginBottom: -ring.size / 2 };

const opponentDice = { progressContainer: normalize(45), diceSize: normalize(24) };
// Large enough to hide the whole profile image behind the dice.
const opponentCircle: ViewStyle = { ...circle(50), zIndex: 5, boxShadow: '0 0 0 1px #0B0418' };
const emptyRing: ViewStyle = { ...circle(50), backgroundColor: 'rgba(0,0,0,0.3)' };

const top = {
  playerName: { ...centred, top: normalize(23) },
  playerLife: { ...centred, top: normalize(44) },
  pointsContainer: { ...centred, top: normalize(60) },
  profileGradientContainer: { ...centred, top: -normalize(24) },
  profileGradientStyle: { transform: [{ rotate: '180deg' }] },
  profileImageContainerStyle: ringAbove,
  moverContainer: { ...centred, bottom: normalize(180), flexDirection: 'column-reverse' },
  diceContainerBg: { ...opponentCircle, ...ringAbove },
  ...opponentDice,
} satisfies Partial<QuadrantStyles>;

const bottom = {
  playerName: { ...centred, bottom: normalize(48) },
  playerLife: { ...centred, bottom: normalize(27) },
  pointsContainer: { ...centred, top: normalize(2) },
  profileGradientStyle: {},
  profileImageContainerStyle: ringBelow,
  moverContainer: { ...centred, top: normalize(180) },
} satisfies Partial<QuadrantStyles>;

const plusPointsRow: ViewStyle = { flexDirection: 'row', justifyContent: 'space-between' };
const mirroredRow: ViewStyle = { ...plusPointsRow, flexDirection: 'row-reverse' };
const plus: ViewStyle = { position: 'absolute', width: '95%' };

/**
 * Positions of everything that is shown for a player, relative to the player's yard. The home
 * player's dice is an exception: `DiceRoll` places it below the board.
 */
export const gameTableProfileViewType: Readonly<Record<QuadrantNumber, QuadrantStyles>> = {
  1: {
    ...bottom,
    plusPoints: { ...plus, right: normalize(1), top: -normalize(3) },
    plusPointsRow,
    profileGradientContainer: { ...centred, top: normalize(11) },
    profileImageContainerStyle: { ...ringBelow, zIndex: 5 },
    diceContainerBg: { ...circle(66), ...centred, zIndex: 14 },
    progressContainer: normalize(66),
    diceSize: normalize(32),
  },
  2: {
    ...top,
    plusPoints: { ...plus, right: normalize(1), bottom: -normalize(3) },
    plusPointsRow,
    emptyProfile: { ...emptyRing, ...ringAbove },
  },
  3: {
    ...top,
    plusPoints: { ...plus, left: normalize(1), bottom: -normalize(3) },
    plusPointsRow: mirroredRow,
  },
  4: {
    ...bottom,
    plusPoints: { ...plus, left: normalize(1), top: -normalize(3) },
    plusPointsRow: mirroredRow,
    profileGradientContainer: { ...centred, top: normalize(21) },
    diceContainerBg: { ...opponentCircle, ...ringBelow },
    ...opponentDice,
    emptyProfile: { ...emptyRing, ...ringBelow },
  },
};

/** Top left corner of each yard on the screen. */
export function getProfilePositioning(): Record<QuadrantNumber, { top: number; left: number }> {
  const { GameBoardTop, GameBoardMargin, GameBoardLeft, CellWidth } = gameTableVariables;
  const top = GameBoardTop + GameBoardMargin;
  const left = GameBoardLeft;
  const far = 9 * CellWidth;
  return {
    1: { top: top + far, left },
    2: { top, left },
    3: { top, left: left + far },
    4: { top: top + far, left: left + far },
  };
}
