import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { normalize } from '@platform/core/screen';
import type { ViewStyle } from 'react-native';
import { Quadrant } from '../vocabulary';

/** The corners of the board: 1 bottom left, where the home player sits, then clockwise. */
export type QuadrantNumber = 1 | 2 | 3 | 4;

export const PositionUtil = {
  isTopQuadrant: (place: QuadrantNumber) => place === Quadrant.TL || place === Quadrant.TR,
  isLeftQuadrant: (place: QuadrantNumber) => place === Quadrant.BL || place === Quadrant.TL,
};

type Look = Record<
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
  /** Sides of the ring and of the dice in it. */
  progressContainer: number;
  diceSize: number;
};

const centred = { position: 'absolute', alignSelf: 'center' } as const;

function circle(size: number): ViewStyle {
  const side = normalize(size);
  return { width: side, height: side, borderRadius: side / 2 };
}

/** The board has a ring for each picture, its middle just outside the yard. */
const seat = { size: normalize(50), outside: '-3.6%' } as const;
const seatAbove: ViewStyle = { ...centred, top: seat.outside, marginTop: -seat.size / 2 };
const seatBelow: ViewStyle = { ...centred, bottom: seat.outside, marginBottom: -seat.size / 2 };

const opponentDice = { progressContainer: normalize(45), diceSize: normalize(24) };
// The dice hides the picture, edges included.
const opponentCircle: ViewStyle = { ...circle(50), zIndex: 5, boxShadow: '0 0 0 1px #0B0418' };
const emptySeat: ViewStyle = { ...circle(50), backgroundColor: 'rgba(0,0,0,0.3)' };

const top = {
  playerName: { ...centred, top: normalize(23) },
  playerLife: { ...centred, top: normalize(44) },
  pointsContainer: { ...centred, top: normalize(60) },
  profileGradientContainer: { ...centred, top: -normalize(24) },
  profileGradientStyle: { transform: [{ rotate: '180deg' }] },
  profileImageContainerStyle: seatAbove,
  moverContainer: { ...centred, bottom: normalize(180), flexDirection: 'column-reverse' },
  diceContainerBg: { ...opponentCircle, ...seatAbove },
  ...opponentDice,
} satisfies Partial<Look>;

const bottom = {
  playerName: { ...centred, bottom: normalize(48) },
  playerLife: { ...centred, bottom: normalize(27) },
  pointsContainer: { ...centred, top: normalize(2) },
  profileGradientStyle: {},
  profileImageContainerStyle: seatBelow,
  moverContainer: { ...centred, top: normalize(180) },
} satisfies Partial<Look>;

const plusPointsRow: ViewStyle = { flexDirection: 'row', justifyContent: 'space-between' };
const mirroredRow: ViewStyle = { ...plusPointsRow, flexDirection: 'row-reverse' };
const plus: ViewStyle = { position: 'absolute', width: '95%' };

/** Where everything of a player stands, from the corner of the player's yard. */
export const gameTableProfileViewType: Readonly<Record<QuadrantNumber, Look>> = {
  1: {
    ...bottom,
    plusPoints: { ...plus, right: normalize(1), top: -normalize(3) },
    plusPointsRow,
    profileGradientContainer: { ...centred, top: normalize(11) },
    profileImageContainerStyle: { ...seatBelow, zIndex: 5 },
    diceContainerBg: { ...circle(66), ...centred, zIndex: 14 },
    progressContainer: normalize(66),
    diceSize: normalize(32),
  },
  2: {
    ...top,
    plusPoints: { ...plus, right: normalize(1), bottom: -normalize(3) },
    plusPointsRow,
    emptyProfile: { ...emptySeat, ...seatAbove },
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
    diceContainerBg: { ...opponentCircle, ...seatBelow },
    ...opponentDice,
    emptyProfile: { ...emptySeat, ...seatBelow },
  },
};

/** Top left corner of each place's yard on the screen. */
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
