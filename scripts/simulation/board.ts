/*
 * Reduces the server's match and the app's store to the same plain shape, so that a deep
 * comparison shows any difference between them. Both functions only read. They must produce the
 * same keys, number types and array order, so a field added to one side has to be added to the
 * other.
 */
import { PLAYER_STATE } from '@app/protocol/table/vocabulary';
import { rootStore } from '@app/store/rootStore';
import type { Match } from '../../backend/table/match';
import { cellOf, playersInGame } from '../../backend/table/rules';

/** The part of a game's state that the app and the server must agree on. */
interface Board {
  cells: Record<string, number>;
  movable: string[];
  players: Record<number, { score: number; missMoves: number; turnCount: number; isOut: boolean }>;
  turn: { playerId: number; turnId: number; dieRoll: number; isProcessed: boolean } | undefined;
}

export function serverBoard({ players, turn }: Match): Board {
  const pawns = playersInGame(players).flatMap((player) =>
    player.pawns.map((pawn) => [pawn.id, cellOf(player, pawn)] as const),
  );
  // The movable ids are sorted here and in `appBoard`, because a deep comparison depends on the
  // order of arrays but not of object keys. Without a turn the list is empty and `turn` is
  // undefined.
  return {
    cells: Object.fromEntries(pawns),
    movable: turn?.movable.map(({ id }) => id).sort() ?? [],
    players: Object.fromEntries(
      players.map(({ userId, score, missedTurns, turnsPlayed, out }) => [
        userId,
        { score, missMoves: missedTurns, turnCount: turnsPlayed, isOut: Boolean(out) },
      ]),
    ),
    turn: turn && {
      playerId: turn.player.userId,
      turnId: turn.id,
      dieRoll: turn.player.lastRoll,
      isProcessed: turn.step === 'watch',
    },
  };
}

export function appBoard(): Board {
  const { pawns, CellToPawnMap, pawnsList, players, turnInfo, gameState } =
    rootStore.getState().gameTable;
  // Turn id 0 stands for "no turn" and gives an undefined `turn` below, like on the server's side.
  const { playerId = 0, turnId = 0 } = turnInfo;
  // The app stores positions twice: by cell, for drawing, and by pawn. If they differ, the cell is
  // -1.
  const cellsByPawn = CellToPawnMap.flatMap((pawnIds, cell) =>
    pawnIds.filter((id) => pawnsList.includes(id)).map((id) => [id, cell] as const),
  );
  // For example, a pawn drawn in cell 12 whose `positionId` is 13 gets -1. A pawn that is in no
  // cell has no entry at all. Missing server variables become NaN, which equals no number, so they
  // show up as a difference too.
  return {
    cells: Object.fromEntries(
      cellsByPawn.map(([id, cell]) => [id, pawns[id]?.positionId === cell ? cell : -1]),
    ),
    movable: pawnsList.filter((id) => pawns[id]?.servVars.canSelect === 'true').sort(),
    players: Object.fromEntries(
      Object.entries(players).map(([id, { score = 0, servVars, playerState }]) => [
        id,
        {
          score,
          missMoves: Number(servVars?.missMoves),
          turnCount: Number(servVars?.turnCount),
          isOut: playerState !== PLAYER_STATE.PLAYER_READY,
        },
      ]),
    ),
    turn: turnId
      ? {
          playerId,
          turnId,
          dieRoll: Number(players[playerId]?.servVars?.dieRoll),
          isProcessed: gameState.servVars?.isTurnProcessed === 'true',
        }
      : undefined,
  };
}
