import type { BattleMatchStatus } from '@app/protocol/lobby/lobbySchema';
import { joinGameBattleV3 } from '@app/server/api';
import { handleStatus, playerSearch } from '@app/server/playerSearch';
import { LOBBY_ACTIONS } from '@app/store/actions';
import { storeBattleList } from '@app/store/battleList';
import { type LobbyConnection, lobbyHolder } from '@app/store/lobbyConnection';
import { showToast } from '@device/dialogs/toast';
import { sendAction } from '@platform/core/store';
import { createJoin } from './createJoin';

jest.mock('@app/server/api');
jest.mock('@device/dialogs/toast');
jest.mock('@device/phone/appState');
const { leaveApp, returnToApp } = jest.requireMock('@device/phone/appState');

const CONTEST = 5202;
const settled = () => new Promise((resolve) => setTimeout(resolve, 50));

test.each(['before', 'after'])(
  'a contest whose screen closes %s the connection proves bad is given up with a toast',
  (moment) => {
    jest.mocked(showToast).mockClear();
    const tile = { battleID: CONTEST, battleType: 1 };
    sendAction(LOBBY_ACTIONS.UPDATE_BATTLE_TILES, [tile] as never);
    let reportLoss = () => {};
    lobbyHolder.lobbyConnection = {
      checkIfAlive: (callback) => {
        reportLoss = () => callback(false, 0);
      },
    } as LobbyConnection;
    const join = createJoin({ battleId: CONTEST });
    join.start();
    const steps = [join.stop, () => reportLoss()];
    const [first, second] = moment === 'before' ? steps : steps.reverse();
    first?.();
    expect(playerSearch.get().intent).toBeDefined();
    second?.();
    expect(playerSearch.get().intent).toBeUndefined();
    expect(showToast).toHaveBeenCalledTimes(1);
  },
);

test('a join that has waited for the server for hours takes no fee', async () => {
  jest.mocked(showToast).mockClear();
  sendAction(LOBBY_ACTIONS.UPDATE_BATTLE_TILES, [{ battleID: 5002, battleType: 0 }] as never);
  lobbyHolder.lobbyConnection = {
    checkIfAlive: (callback) => callback(true, 0),
    sendMessage: jest.fn(),
  } as Partial<LobbyConnection> as LobbyConnection;
  createJoin({ battleId: 5002 }).start();
  await settled();
  expect(playerSearch.get().intent?.stage).toBe('due');
  leaveApp();
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 3_600_000);
  returnToApp();
  clock.mockRestore();
  handleStatus({} as BattleMatchStatus, 'IDLE');
  await settled();
  expect(joinGameBattleV3).not.toHaveBeenCalled();
  expect(playerSearch.get().intent).toBeUndefined();
  expect(showToast).toHaveBeenCalledTimes(1);
});

test('the search starts even if the battle has left the list of the lobby', async () => {
  const store = (battleTileList: object[]) => storeBattleList({ battleTileList } as never);
  lobbyHolder.lobbyConnection = {
    checkIfAlive: (callback) => callback(true, 0),
    sendMessage: jest.fn(),
  } as Partial<LobbyConnection> as LobbyConnection;
  jest.mocked(joinGameBattleV3).mockResolvedValue({ isError: true, message: 'Closed' });
  store([{ battleID: 5002, battleType: 0, gameID: 300 }]);
  const join = createJoin({ battleId: 5002 });
  store([]);
  join.start();
  await settled();
  handleStatus({} as BattleMatchStatus, 'IDLE');
  await settled();
  expect(joinGameBattleV3).toHaveBeenCalledTimes(1);
});
