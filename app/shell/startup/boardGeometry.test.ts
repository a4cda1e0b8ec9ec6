import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { setGameBoardConfig } from './boardGeometry';

test('laying the board out anew leaves the running game alone', () => {
  Object.assign(gameTableVariables, { BattleId: '98765', HomePlayerId: 1001, CellWidth: 0 });
  setGameBoardConfig();
  expect(gameTableVariables).toMatchObject({ BattleId: '98765', HomePlayerId: 1001 });
  expect(gameTableVariables.CellWidth).toBeGreaterThan(0);
});
