import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { normalize } from '@platform/core/screen';
import type { ViewStyle } from 'react-native';
import { getProfilePositioning, PositionUtil, type QuadrantNumber } from '../player/quadrantLayout';

/** The upper pictures stand out above the grid, and so does the layer. */
const ABOVE_GRID = 74;

/** From the screen's top left. */
export function animationLayerStyle(): ViewStyle {
  const { GameBoardTop, GameBoardMargin, GameBoardWidth, GameBoardHeight } = gameTableVariables;
  return {
    top: GameBoardTop + GameBoardMargin - normalize(ABOVE_GRID, 'height'),
    width: GameBoardWidth,
    height: GameBoardHeight + normalize(49, 'height'),
  };
}

/**
 * Within that layer. It grows with the board's width alone, unlike the layer, or throws would miss
 * the pictures on a high screen.
 */
export function throwSlotStyle(): ViewStyle {
  const { GameBoardWidth, GameBoardHeight } = gameTableVariables;
  return {
    top: normalize(ABOVE_GRID, 'height') - normalize(ABOVE_GRID),
    width: GameBoardWidth,
    height: GameBoardHeight + normalize(49),
  };
}

/** Where a player's faces play, within the same layer. */
export function getSelfEmojiPosition(place: QuadrantNumber): ViewStyle {
  const { top, left } = getProfilePositioning()[place];
  const lowered = PositionUtil.isTopQuadrant(place) ? normalize(24, 'height') : 0;
  return { top: top + lowered - normalize(80, 'height'), left: left + normalize(24) };
}

const sideOf = (place: QuadrantNumber, distance: number): ViewStyle => ({
  [PositionUtil.isLeftQuadrant(place) ? 'left' : 'right']: normalize(distance),
});

/** Of a player's emoji button. */
export function getPlayerChatStyle(place: QuadrantNumber): ViewStyle {
  const { GameBoardTop, GameBoardMargin, GameBoardHeight } = gameTableVariables;
  const top = PositionUtil.isTopQuadrant(place)
    ? GameBoardTop + GameBoardMargin - normalize(20)
    : GameBoardTop + GameBoardHeight - GameBoardMargin;
  return { top, ...sideOf(place, 96) };
}

/** Below the buttons of the players at the top, above the others. */
export function getEmoCarouselStyle(place: QuadrantNumber): ViewStyle {
  const { GameBoardTop, GameBoardMargin, GameBoardHeight } = gameTableVariables;
  const top = PositionUtil.isTopQuadrant(place)
    ? GameBoardTop + GameBoardMargin
    : GameBoardTop + GameBoardHeight - normalize(170, 'height');
  return { top, ...sideOf(place, 82) };
}

export function getArrowPosition(place: QuadrantNumber) {
  const distance = normalize(16);
  return {
    arrowPosition: PositionUtil.isTopQuadrant(place) ? ('top' as const) : ('bottom' as const),
    ...(PositionUtil.isLeftQuadrant(place)
      ? { arrowPositionFromLeft: distance }
      : { arrowPositionFromRight: distance }),
  };
}
