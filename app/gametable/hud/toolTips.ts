/*
 * Holds the texts of the tooltips and computes where each tooltip goes. Positions combine scaled
 * constants with the board's measurements, which are read at each call, so a result kept by a
 * caller doesn't follow a later change of the board.
 */
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { normalize } from '@platform/core/screen';
import { PositionUtil, type QuadrantNumber } from '../player/quadrantLayout';
import { TOOL_TIPS } from '../vocabulary';

export type ToolTip = (typeof TOOL_TIPS)[keyof typeof TOOL_TIPS];
/**
 * The excluded tooltips have no entry in `TIP_TEXTS`. Any other value added to `TOOL_TIPS` fails
 * to compile until it gets one.
 */
type TextTip = Exclude<ToolTip, 'NONE' | 'EXTRA_TIME' | 'LIVES_LEFT'>;

/** `bold` is the beginning, `text` the rest. */
export const TIP_TEXTS: Readonly<Record<TextTip, { bold?: string; text?: string; size?: number }>> =
  {
    NEW_DICE_FTUX: { bold: 'Tap here to roll the dice!' },
    ROLL_THE_DICE: { text: 'Tap to roll the dice' },
    WAIT_FOR_TURN: { text: 'Wait for your turn to roll the dice' },
    DICE_ROLLED: { bold: 'Dice is rolled.', text: ' Choose a pawn to move ahead', size: 10 },
    EXTRA_TURN: { bold: 'Yay!', text: ' You got another turn' },
    AUTO_ROLL: { text: 'Switch to automatically roll the dice', size: 9 },
    TAP_PAWN: { text: 'Tap on any pawn to play' },
  };

/**
 * Returns the tooltip's distance from the top of the board's grid and from the left edge of the
 * screen. Without `left` the tooltip is centred.
 */
export function getToolTipStyles(
  tip: ToolTip,
  quadrant: QuadrantNumber,
): { top: number; left?: number } {
  const { GameBoardHeight, CellWidth } = gameTableVariables;
  switch (tip) {
    case TOOL_TIPS.AUTO_ROLL:
      return { top: GameBoardHeight - normalize(155) };
    case TOOL_TIPS.LIVES_LEFT:
      return { top: normalize(248), left: normalize(12) };
    case TOOL_TIPS.TAP_PAWN:
      return { top: normalize(284), left: normalize(4) };
    case TOOL_TIPS.EXTRA_TIME:
      // Only this tooltip depends on the quadrant. On the right it moves by nine cells: with cells
      // of 20, by 180.
      return {
        top: normalize(PositionUtil.isTopQuadrant(quadrant) ? 15 : 289),
        left: normalize(13) + (PositionUtil.isLeftQuadrant(quadrant) ? 0 : 9 * CellWidth),
      };
    // Covers the remaining tooltips, including `NONE`, for which the position has no meaning.
    default:
      return { top: GameBoardHeight - normalize(107) };
  }
}
