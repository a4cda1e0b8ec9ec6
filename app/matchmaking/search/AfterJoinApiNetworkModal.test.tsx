import type { BattleMatchStatus } from '@app/protocol/lobby/lobbySchema';
import { MATCH_STATUS } from '@app/protocol/lobby/vocabulary';
import { MATCH_MAKING_ACTIONS } from '@app/store/actions';
import { rootStore } from '@app/store/rootStore';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { noop, sendAction } from '@platform/core/store';
import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { AfterJoinApiNetworkModal } from './AfterJoinApiNetworkModal';

const SLOW = { popupVisible: true, from: 'ping', p99: 700, pingThreshold: 600 };
const CLOSED = { popupVisible: true, from: 'close' };

test.each([
  ['a slow connection', 'no seat', SLOW, false],
  ['a slow connection', 'a seat', SLOW, true],
  ['a closed connection', 'no seat', CLOSED, true],
] as const)(
  'with %s and %s to lose, the dialog appears only if the match is at risk',
  (_, seat, event, isShown) => {
    const searching = { status: MATCH_STATUS.SEARCHING } as BattleMatchStatus;
    sendAction(MATCH_MAKING_ACTIONS.UPDATE_GAME_STATE, searching);
    render(
      <Provider store={rootStore}>
        <AfterJoinApiNetworkModal
          isJoining
          losesSeat={seat === 'a seat'}
          onSeatLost={noop}
          onDropSearch={noop}
          showTip
        />
      </Provider>,
    );
    act(() => uiEventEmitter.emit(EM_UI_EVENTS.NETWORK_MODAL, event));
    expect(screen.queryByText(/poor internet/) !== null).toBe(isShown);
  },
);
