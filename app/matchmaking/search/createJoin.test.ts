import { playerSearch } from '@app/server/playerSearch';
import { LOBBY_ACTIONS } from '@app/store/actions';
import { type LobbyConnection, lobbyHolder } from '@app/store/lobbyConnection';
import { showToast } from '@device/dialogs/toast';
import { sendAction } from '@platform/core/store';
import { createJoin } from './createJoin';

jest.mock('@device/dialogs/toast');

const CONTEST = 5202;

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
