import { GAME_STATES_ENUM } from '@app/protocol/table/messageTypes';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { cellCorner } from '@app/store/table/hops';
import type { GameTableState } from '@app/store/table/types';
import { canSelect, isPawnMovementPossible } from '../player/serverVariables';
import type { CellSharing } from './stacking';

/** How a pawn is drawn, except for its position during a move. */
export interface PawnAppearance {
  cell: number;
  isShown: boolean;
  isMoving: boolean;
  /** Number of pawns of other colours on the cell. If any, each colour has a quarter of it. */
  shareOpp: number;
  /** Number of the quarter for this pawn's colour, from 1. */
  order: number;
  /** Number of pawns of this colour on the cell. One is drawn for all of them. */
  count: number;
  /** Whether the label "Safe Zone" is shown with the pawn. */
  hasLabel: boolean;
  /** The player may pick this pawn now. */
  hasRing: boolean;
  hasGlow: boolean;
  /** `zIndex`: pawns lower on the board cover those above them. */
  layer: number;
}

const MOVING_LAYER = 1000;

export const HIDDEN: PawnAppearance = {
  cell: 0,
  isShown: false,
  isMoving: false,
  shareOpp: 0,
  order: 0,
  count: 0,
  hasLabel: false,
  hasRing: false,
  hasGlow: false,
  layer: 0,
};

/** Whether pawns that have not moved may look different after this change of the table state. */
export function canAppearanceChange(before: GameTableState, now: GameTableState): boolean {
  return (
    before.pawns !== now.pawns ||
    before.pawnsList !== now.pawnsList ||
    before.userInfo !== now.userInfo ||
    before.diceRolled !== now.diceRolled ||
    before.highlightPawns !== now.highlightPawns ||
    before.turnInfo.turnId !== now.turnInfo.turnId ||
    before.gameState.gameState !== now.gameState.gameState ||
    isPawnMovementPossible(before) !== isPawnMovementPossible(now)
  );
}

interface PawnPosition {
  cell: number;
  isTravelling: boolean;
  standing: CellSharing;
}

export function describePawn(
  id: string,
  table: GameTableState,
  { cell, isTravelling, standing }: PawnPosition,
): PawnAppearance {
  const pawn = table.pawns[id];
  const hasGlow = table.highlightPawns?.playerId === pawn?.owner;
  const isHiddenByHighlight = table.highlightPawns !== null && !hasGlow;
  if (!pawn || !cell || isHiddenByHighlight || isHiddenBeforeStart(pawn.owner, table)) {
    return HIDDEN;
  }
  if (isTravelling) {
    return { ...HIDDEN, cell, isShown: true, isMoving: true, hasGlow, layer: MOVING_LAYER };
  }
  const isMovable = pawn.owner === table.userInfo.playerId && canSelect(pawn) && table.diceRolled;
  const shareOpp = hasGlow ? 0 : standing.shareOpp;
  const isInFront = shareOpp > 0 && (standing.order === 1 || standing.order === 4);
  const layerOffset = isMovable ? 5 : isInFront ? 3 : 0;
  return {
    cell,
    isShown: standing.isTopMost,
    isMoving: false,
    shareOpp,
    order: standing.order,
    count: standing.shareSelf,
    hasLabel: standing.hasLabel,
    hasRing: isMovable && standing.isTopMost && isPawnMovementPossible(table),
    hasGlow,
    layer:
      Math.trunc(cellCorner(gameTableVariables.GameBoardAbsolutePositions, cell).y) + layerOffset,
  };
}

/** The pawns of opponents are hidden until the countdown is over or the first turn has started. */
function isHiddenBeforeStart(owner: number, table: GameTableState): boolean {
  const { gameState } = table.gameState;
  const hasNotStarted =
    gameState === GAME_STATES_ENUM.INIT || gameState === GAME_STATES_ENUM.PENDING_START;
  return hasNotStarted && owner !== table.userInfo.playerId && !table.turnInfo.turnId;
}
