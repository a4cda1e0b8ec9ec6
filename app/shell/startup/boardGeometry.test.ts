/*
 * Puts a game's ids and a cell width of 0 into the shared `gameTableVariables`, then checks that
 * recalculating replaces the width but not the ids.
 */
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { setGameBoardConfig } from './boardGeometry';

test('calculating the board layout again keeps the data of the running game', () => {
  Object.assign(gameTableVariables, { BattleId: '98765', HomePlayerId: 1001, CellWidth: 0 });
  setGameBoardConfig();
  expect(gameTableVariables).toMatchObject({ BattleId: '98765', HomePlayerId: 1001 });
  expect(gameTableVariables.CellWidth).toBeGreaterThan(0);
});
