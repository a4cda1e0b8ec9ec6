import { GAME_STATES_ENUM } from '@app/protocol/table/messageTypes';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { cellCorner } from '@app/store/table/hops';
import type { GameTableState } from '@app/store/table/types';
import { canSelect, isPawnMovementPossible } from '../player/serverVariables';
import type { Standing } from './stacking';

/** All that is drawn of a pawn besides its way across the board. */
export interface PawnAppearance {
  cell: number;
  isShown: boolean;
  isMoving: boolean;
  /** Pawns of other colours on the cell; above 0 the pawn shrinks into a quarter. */
  shareOpp: number;
  /** Which quarter. */
  order: number;
  /** Pawns that this one stands for. */
  count: number;
  hasLabel: boolean;
  /** The player may pick this pawn now. */
  hasRing: boolean;
  hasGlow: boolean;
  /** Pawns lower on the board cover those above them. */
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

/** Whether the looks of pawns that stayed where they are can differ between two table states. */
export function canLookDifferent(before: GameTableState, now: GameTableState): boolean {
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

interface Place {
  cell: number;
  isTravelling: boolean;
  standing: Standing;
}

export function describePawn(
  id: string,
  table: GameTableState,
  { cell, isTravelling, standing }: Place,
): PawnAppearance {
  const pawn = table.pawns[id];
  const hasGlow = table.highlightPawns?.playerId === pawn?.owner;
  const isOutshone = table.highlightPawns !== null && !hasGlow;
  if (!pawn || !cell || isOutshone || isBeforeItsTime(pawn.owner, table)) {
    return HIDDEN;
  }
  if (isTravelling) {
    return { ...HIDDEN, cell, isShown: true, isMoving: true, hasGlow, layer: MOVING_LAYER };
  }
  const isMovable = pawn.owner === table.userInfo.playerId && canSelect(pawn) && table.diceRolled;
  const shareOpp = hasGlow ? 0 : standing.shareOpp;
  const isInFront = shareOpp > 0 && (standing.order === 1 || standing.order === 4);
  const lift = isMovable ? 5 : isInFront ? 3 : 0;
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
    layer: Math.trunc(cellCorner(gameTableVariables.GameBoardAbsolutePositions, cell).y) + lift,
  };
}

/** Opponents' pawns appear with the first turn. */
function isBeforeItsTime(owner: number, table: GameTableState): boolean {
  const { gameState } = table.gameState;
  const isWaiting =
    gameState === GAME_STATES_ENUM.INIT || gameState === GAME_STATES_ENUM.PENDING_START;
  return isWaiting && owner !== table.userInfo.playerId && !table.turnInfo.turnId;
}
