import type { BattleMatchStatus } from '@app/protocol/lobby/lobbySchema';
import { BATTLE_TYPE, MATCH_STATUS, SEARCH_STATUS } from '@app/protocol/lobby/vocabulary';
import { handleStatus, playerSearch } from '@app/server/playerSearch';
import { MATCH_MAKING_ACTIONS } from '@app/store/actions';
import { rootStore } from '@app/store/rootStore';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { sendAction } from '@platform/core/store';
import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import MatchMaking from './MatchMaking';

jest.mock('@device/sound/sound', () => ({ loadSound: jest.fn() }));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const openSearch = (params: object) =>
  render(
    <Provider store={rootStore}>
      <MatchMaking {...({ route: { params } } as Parameters<typeof MatchMaking>[0])} />
    </Provider>,
  );

test('the search screen joins nothing if a running game was reported after the press on Play', () => {
  const battleTemplate = { templateId: '7' };
  const found = { status: MATCH_STATUS.MATCH_FOUND, battleTemplate } as BattleMatchStatus;
  sendAction(MATCH_MAKING_ACTIONS.UPDATE_GAME_STATE, found);
  handleStatus(found, SEARCH_STATUS.MATCH_FOUND);
  openSearch({ battleId: '7' });
  expect(playerSearch.get().intent?.stage).toBe('matched');
});

test.each([
  ['promises a refund in a plain battle', BATTLE_TYPE.BATTLE, true],
  ['promises none in a contest, whose search continues', BATTLE_TYPE.CONTEST, false],
])('a connection that is lost for too long %s', (_, battleType, isPromised) => {
  const battleTemplate = { templateId: '7', entryFee: 10, allUsersRequiredToStart: true };
  const searching = { status: MATCH_STATUS.SEARCHING, battleTemplate } as BattleMatchStatus;
  sendAction(MATCH_MAKING_ACTIONS.UPDATE_GAME_STATE, searching);
  openSearch({ battleId: '7', battleType, callJoinApi: false });
  act(() => uiEventEmitter.emit(EM_UI_EVENTS.NETWORK_MODAL, { popupVisible: true, from: 'close' }));
  for (let second = 0; second < 60; second += 1) {
    act(() => jest.advanceTimersByTime(1000));
  }
  screen.getByText('No internet!');
  expect(screen.queryByText('Your buy-in will be refunded') !== null).toBe(isPromised);
});
