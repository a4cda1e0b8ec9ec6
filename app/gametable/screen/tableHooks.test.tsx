/*
 * Runs the hooks on their own against the real store, event bus and message dispatch, while sound,
 * the hardware back button and the connection are fakes. What a hook did is read from the calls of
 * the fakes or from the store. The store is shared by all tests and `beforeEach` doesn't reset it,
 * so a test must set up the state on which it depends.
 */
import { CLOSE_TYPE } from '@app/connection/vocabulary';
import { CLIENT_MSG_TYPE, SERVER_MSG_TYPE } from '@app/protocol/table/messageTypes';
import type { EndPlayerInfo } from '@app/protocol/table/tableSchema';
import { BATTLE_RESULT_TYPE } from '@app/protocol/table/vocabulary';
import { GAME_TABLE_MODAL } from '@app/store/dialogKinds';
import { updateGameTableModal } from '@app/store/dialogs';
import { rootStore } from '@app/store/rootStore';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { updateTable } from '@app/store/table/updateTable';
import { onHardwareBack } from '@device/screen/hardwareBack';
import { updateDialogState } from '@platform/core/actions/dialog';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { processGameTableMessages } from '../protocol/dispatch';
import { useAwakeScreen, useBackButton, useClientReady, useNetworkLoss } from './tableHooks';

jest.mock('@device/sound/sound', () => ({ loadSound: jest.fn() }));
// The fake hands back a subscription with `remove`, and it records the handler so that a test can
// press the button itself.
jest.mock('@device/screen/hardwareBack', () => ({
  onHardwareBack: jest.fn(() => ({ remove: jest.fn() })),
}));

const sendMessage = jest.fn();
const close = jest.fn();
const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={rootStore}>{children}</Provider>
);

beforeEach(() => {
  // Forgets the recorded calls but keeps the implementations, so `onHardwareBack` still returns
  // its subscription.
  jest.clearAllMocks();
  gameTableVariables.GameTableWebsocketManager = {
    sendMessage,
    close,
    disposeWS: jest.fn(),
    onGameGone: jest.fn(),
    getP99: () => undefined,
  };
});

test('every full state of a game that has not started is answered with ClientReady', async () => {
  renderHook(() => useClientReady(), { wrapper });
  // The second 0 changes nothing but the number of the state, and must still be answered. The 20
  // gets no answer, and the last 0 gets one again, which makes three.
  for (const gameState of [0, 0, 20, 0]) {
    await act(async () => {
      processGameTableMessages(SERVER_MSG_TYPE.GameState, {
        gameState,
        playerInfo: { playerId: 7, players: [{ playerId: 7, servVars: { color: 'redPiece' } }] },
        gameObject: [],
        endGameInfo: '',
        gameConfig: {},
        servVars: {},
      });
      // Lets promise callbacks that are already queued finish inside `act`, before the next state
      // arrives.
      await new Promise(setImmediate);
    });
  }
  const ready = sendMessage.mock.calls.filter(([, type]) => type === CLIENT_MSG_TYPE.ClientReady);
  expect(ready).toHaveLength(3);
});

test('the connection is replaced once for each loss of the network', () => {
  renderHook(() => useNetworkLoss(), { wrapper });
  // The first `false` is a loss, the second only repeats it, `true` arms the hook again, and the
  // last `false` is a new loss. That makes two closes out of four events.
  for (const isReachable of [false, false, true, false]) {
    uiEventEmitter.emit(EM_UI_EVENTS.NETINFO, { isReachable });
  }
  expect(close.mock.calls).toEqual([
    [CLOSE_TYPE.INTERNET_UNREACHABLE],
    [CLOSE_TYPE.INTERNET_UNREACHABLE],
  ]);
});

test('the back button asks whether to forfeit a running game, and does nothing after its end', () => {
  // Looks up the latest registered handler at each press, so one that a rerender has replaced
  // isn't called.
  const press = () => jest.mocked(onHardwareBack).mock.lastCall?.[0]();
  const { rerender } = renderHook(({ isOver }: { isOver: boolean }) => useBackButton(isOver), {
    initialProps: { isOver: false },
    wrapper,
  });
  // In React Native, a back handler that returns true stops the default action, so the press
  // doesn't leave the app.
  expect(press()).toBe(true);
  expect(rootStore.getState().gameTableModal.name).toBe(GAME_TABLE_MODAL.FORFEIT);

  // A result without the player's own leads to no other screen.
  updateGameTableModal(GAME_TABLE_MODAL.NONE);
  updateTable('GAME_RESULT', { gameResult: { endGameInfo: {} }, stopGameAnimationAndSound: true });
  expect(press()).toBe(true);
  expect(rootStore.getState().gameTableModal.name).toBe(GAME_TABLE_MODAL.FORFEIT);

  updateGameTableModal(GAME_TABLE_MODAL.NONE);
  // The results are keyed by player id, so the entry 7 counts as the player's own only because
  // `userInfo.playerId` is 7 as well.
  const own = { playerId: 7, resultType: BATTLE_RESULT_TYPE.LOST } as EndPlayerInfo;
  updateTable('GAME_STATE', { userInfo: { playerId: 7 }, gameResult: { endGameInfo: { 7: own } } });
  // While `isOver` is false the hook still calls `openLeaveDialog`, which must open nothing by
  // itself now. With true the hook doesn't call it at all.
  for (const isOver of [false, true]) {
    rerender({ isOver });
    expect(press()).toBe(true);
    expect(rootStore.getState().gameTableModal.name).toBe(GAME_TABLE_MODAL.NONE);
  }
});

test('the result closes a dialog of the platform, but not a report that the player is writing', () => {
  const reportedGame = { id: 7, idType: 6, gamename: 'Rara' };
  for (const [dialog, expected] of [
    [updateDialogState({ type: 'HELP', data: reportedGame }), 'HELP'],
    [updateDialogState({ type: 'BLOCKED_INFO', data: {} }), 'NONE'],
  ] as const) {
    // Removes the result of the previous round. With it, the game would already be over when the
    // hook mounts, and the effect wouldn't run again for the new result.
    rootStore.dispatch({ type: 'CLEAR_STORE' });
    const { unmount } = renderHook(() => useAwakeScreen(false), { wrapper });
    // The dialog opens while the game is still running and the result follows, so the effect finds
    // the dialog open when it runs.
    act(() => {
      rootStore.dispatch(dialog);
      updateTable('GAME_RESULT', {
        gameResult: { endGameInfo: {} },
        stopGameAnimationAndSound: true,
      });
    });
    expect(rootStore.getState().dialog.type).toBe(expected);
    // Otherwise the hook of this round would still be mounted in the next one and could close its
    // dialog too.
    unmount();
  }
});
