import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { normalize } from '@platform/core/screen';
import type { ViewStyle } from 'react-native';
import { getProfilePositioning, PositionUtil, type QuadrantNumber } from '../player/quadrantLayout';

/** The animation layer begins this far above the board's grid, to include the profile images. */
const ABOVE_GRID = 74;

/** Position of the animation layer on the screen. */
export function animationLayerStyle(): ViewStyle {
  const { GameBoardTop, GameBoardMargin, GameBoardWidth, GameBoardHeight } = gameTableVariables;
  return {
    top: GameBoardTop + GameBoardMargin - normalize(ABOVE_GRID, 'height'),
    width: GameBoardWidth,
    height: GameBoardHeight + normalize(49, 'height'),
  };
}

/**
 * Position of thrown emojis in the animation layer. On a tall screen the layer begins further above
 * the board, although the board's size depends only on the screen's width. This position makes up
 * for the difference, so that throws don't miss the profile images.
 */
export function throwSlotStyle(): ViewStyle {
  const { GameBoardWidth, GameBoardHeight } = gameTableVariables;
  return {
    top: normalize(ABOVE_GRID, 'height') - normalize(ABOVE_GRID),
    width: GameBoardWidth,
    height: GameBoardHeight + normalize(49),
  };
}

/** Position in the animation layer for the emojis that are shown at the sender's card. */
export function getSelfEmojiPosition(quadrant: QuadrantNumber): ViewStyle {
  const { top, left } = getProfilePositioning()[quadrant];
  const lowered = PositionUtil.isTopQuadrant(quadrant) ? normalize(24, 'height') : 0;
  return { top: top + lowered - normalize(80, 'height'), left: left + normalize(24) };
}

const sideOf = (quadrant: QuadrantNumber, distance: number): ViewStyle => ({
  [PositionUtil.isLeftQuadrant(quadrant) ? 'left' : 'right']: normalize(distance),
});

/** Position of a player's emoji button on the screen. */
export function getPlayerChatStyle(quadrant: QuadrantNumber): ViewStyle {
  const { GameBoardTop, GameBoardMargin, GameBoardHeight } = gameTableVariables;
  const top = PositionUtil.isTopQuadrant(quadrant)
    ? GameBoardTop + GameBoardMargin - normalize(20)
    : GameBoardTop + GameBoardHeight - GameBoardMargin;
  return { top, ...sideOf(quadrant, 96) };
}

/** Position of an emoji panel: below its button for players at the top, above it for the others. */
export function getEmoCarouselStyle(quadrant: QuadrantNumber): ViewStyle {
  const { GameBoardTop, GameBoardMargin, GameBoardHeight } = gameTableVariables;
  const top = PositionUtil.isTopQuadrant(quadrant)
    ? GameBoardTop + GameBoardMargin
    : GameBoardTop + GameBoardHeight - normalize(170, 'height');
  return { top, ...sideOf(quadrant, 82) };
}

export function getArrowPosition(quadrant: QuadrantNumber) {
  const distance = normalize(16);
  return {
    arrowPosition: PositionUtil.isTopQuadrant(quadrant) ? ('top' as const) : ('bottom' as const),
    ...(PositionUtil.isLeftQuadrant(quadrant)
      ? { arrowPositionFromLeft: distance }
      : { arrowPositionFromRight: distance }),
  };
}
