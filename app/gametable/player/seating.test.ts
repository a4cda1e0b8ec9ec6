/*
 * Tests how the order of turns and the lost lives are derived from the game table state. Each test
 * builds its own state with `tableWith` and passes it to the functions directly, so nothing is
 * rendered. The seating 7, 9, 8, 6 is unsorted on purpose of the checks: an object lists such ids
 * in ascending order, so a right result can only come from `playerSeating`.
 */
import { PLAYER_STATE } from '@app/protocol/table/vocabulary';
import { initialGameTable } from '@app/store/table/gameTableReducer';
import type { GameTableState } from '@app/store/table/types';
import { finalTurnMoversText } from '../hud/finalTurnMovers';
import { isOut, livesLostOf, moverNumberOf } from './seating';

jest.mock('@device/sound/sound', () => ({ loadSound: jest.fn() }));

/**
 * Players are ready to play unless a test says otherwise; their other fields become server
 * variables, which are strings.
 */
function tableWith(
  players: Record<number, { missMoves?: string; playerState?: number }>,
  playersListFinalTurn = '',
): GameTableState {
  return {
    ...initialGameTable,
    players: Object.fromEntries(
      Object.entries(players).map(([id, { playerState = PLAYER_STATE.PLAYER_READY, ...vars }]) => [
        id,
        { playerState, servVars: vars },
      ]),
    ),
    gameState: { servVars: { playerSeating: '7,9,8,6', playersListFinalTurn } },
  };
}

test('when a player leaves, the players after that one move up in the order of turns', () => {
  const everybody = { 7: {}, 9: {}, 8: {}, 6: {} };
  expect(moverNumberOf(8, tableWith(everybody))).toBe(3);
  const withoutFirst = { ...everybody, 7: { playerState: PLAYER_STATE.FORFEIT } };
  expect(moverNumberOf(8, tableWith(withoutFirst))).toBe(2);
  // A player who has left isn't found among the active ones, and -1 + 1 gives 0.
  expect(moverNumberOf(7, tableWith(withoutFirst))).toBe(0);
});

test('each missed move costs a life, and leaving the game costs all of them', () => {
  const table = tableWith({
    7: {},
    9: { missMoves: '2' },
    8: { missMoves: '3' },
    6: { missMoves: '0', playerState: PLAYER_STATE.FORFEIT },
  });
  // Player 6 has missed no move but has left, which counts as 3 lost lives. Player 9 still has one
  // life and stays in the game.
  expect([7, 9, 8, 6].map((id) => livesLostOf(id, table))).toEqual([0, 2, 3, 3]);
  expect([7, 9, 8, 6].map((id) => isOut(id, table))).toEqual([false, false, true, true]);
});

// The list says only who has a final turn. The text follows the seating, so "8,7,9" still starts
// with the 1st mover.
test.each([
  ['7,9,8,6', 'all movers'],
  ['9', '2nd mover'],
  ['6,9', '2nd, & 4th movers'],
  ['8,7,9', '1st, 2nd, & 3rd movers'],
])('final turns of the players %s are announced for "%s"', (list, text) => {
  expect(finalTurnMoversText(tableWith({ 7: {}, 9: {}, 8: {}, 6: {} }, list))).toBe(text);
});
