/*
 * Runs single actions through `gameTableReducer` on a small fixed table and checks the new state
 * or the error. `reduce` starts from `table` unless a test passes the state of an earlier step, so
 * the tests don't depend on each other as long as the reducer never changes its input.
 */
import { cellsOf } from './cellMap';
import { gameTableReducer, initialGameTable } from './gameTableReducer';
import type { GameTableState, Pawn } from './types';

const pawn = (owner: number, positionId: number): Pawn => ({
  owner,
  positionId,
  oldPositionId: positionId,
  servVars: { canSelect: 'false', pathIndex: String(positionId) },
});

/**
 * Two pawns share cell 1 and one stands on cell 27, so the map starts with g1, g2 on cell 1 and b1
 * on cell 27.
 */
const pawns = { g1: pawn(1, 1), g2: pawn(1, 1), b1: pawn(2, 27) };
const table: GameTableState = {
  ...initialGameTable,
  players: {
    1: { playerId: 1, score: 6, playerState: 10, servVars: { dieRoll: '5', missMoves: '1' } },
  },
  pawns,
  CellToPawnMap: cellsOf(pawns),
  pawnsList: ['g1', 'g2', 'b1'],
};

/**
 * Takes any type and payload, so that the tests can send incomplete or invalid messages.
 */
const reduce = (type: string, payload: unknown, state = table) =>
  gameTableReducer(state, { type, payload });

test('a moved pawn becomes the last one on its cell, even if the cell is the same', () => {
  const move = (id: string, positionId: number, state?: GameTableState) =>
    reduce('FORCED_POSITION_UPDATE', { pawns: { [id]: { owner: 1, positionId } } }, state);
  // A move from cell 1 to cell 1 still takes g1 out and appends it, which changes the order to g2,
  // g1.
  const stayed = move('g1', 1);
  expect(stayed.CellToPawnMap[1]).toEqual(['g2', 'g1']);
  const moved = move('b1', 1, stayed);
  // The message names owner 1, but the pawn keeps its owner 2: only the position and `isKilled`
  // are taken from a move.
  expect(moved.pawns.b1).toMatchObject({ oldPositionId: 27, positionId: 1, owner: 2 });
  expect(moved.CellToPawnMap).toMatchObject({ 1: ['g2', 'g1', 'b1'], 27: [] });
  // The original map must be untouched after both moves, because the reducer copies the cells it
  // changes.
  expect(table.CellToPawnMap).toEqual(cellsOf(pawns));
});

// In the first two rows the move of g1 is valid, but the other pawn is unknown or its cell is
// above 76, so the whole message must fail. Cell 0 is valid in a board state but not as the target
// of a move.
test.each([
  ['FORCED_POSITION_UPDATE', { pawns: { g1: { positionId: 5 }, x1: { positionId: 6 } } }],
  ['FORCED_POSITION_UPDATE', { pawns: { g1: { positionId: 5 }, g2: { positionId: 77 } } }],
  ['FORCED_POSITION_UPDATE', { pawns: { g1: { positionId: 0 } } }],
  ['GAME_OBJECT_SERV_VARS_UPDATE', { pawns: { x1: { servVars: {} } } }],
  ['PLAYER_SERV_VAR_UPDATE', { players: { 9: { servVars: {} } } }],
  ['SCORE_INFO', { scoreInfo: { playerId: 9, score: 1 } }],
])('%s with an unknown player, pawn or cell throws an error', (type, payload) => {
  expect(() => reduce(type, payload)).toThrow();
});

test('variables of a player are replaced, those of pawns and of the game are merged', () => {
  // The table also has `missMoves`, which must be gone afterwards because the message doesn't
  // repeat it.
  const players = { 1: { servVars: { dieRoll: '2' } } };
  expect(reduce('PLAYER_SERV_VAR_UPDATE', { players }).players[1]?.servVars).toEqual({
    dieRoll: '2',
  });
  const pawns = { g1: { servVars: { canSelect: 'true' } } };
  expect(reduce('GAME_OBJECT_SERV_VARS_UPDATE', { pawns }).pawns.g1?.servVars).toEqual({
    canSelect: 'true',
    pathIndex: '1',
  });
  const state = {
    ...table,
    gameState: { gameState: 20, servVars: { isTurnProcessed: 'true' } },
    gameTimer: { totalDuration: 100, startTime: 5 },
  };
  // The update has no total duration, so the 100 of the state counts: 100 - 30 leaves 70.
  const update = { gameState: { servVars: { gameDuration: '2' } }, gameTimer: { timeElapsed: 30 } };
  expect(reduce('GAME_STATE_SERV_VARS_UPDATE', update, state)).toMatchObject({
    gameState: { gameState: 20, servVars: { isTurnProcessed: 'true', gameDuration: '2' } },
    gameTimer: { startTime: 5, timeElapsed: 30, timeLeftToEnd: 70 },
  });
});

test('a score never goes below 0', () => {
  const after = (score: number) =>
    reduce('SCORE_INFO', { scoreInfo: { playerId: 1, score } }).players[1]?.score;
  // Both start from the score 6: 6 - 10 would be -4 and becomes 0, and 6 + 6 is 12.
  expect([after(-10), after(6)]).toEqual([0, 12]);
});
