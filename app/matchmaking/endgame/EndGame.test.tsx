/*
 * Follows EndGame from the last message of a game to the result, the closed connection or the next
 * search. A test renders the component, dispatches a final state with endGame and moves fake time
 * forward. It then looks at the visible texts, at the close mock of the table connection and at
 * the navigation mocks. The store and the connection are shared by the whole module, so beforeEach
 * has to replace their contents.
 */
import { CLOSE_TYPE } from '@app/connection/vocabulary';
import { openLeaveDialog } from '@app/gametable/leaveTable';
import { backToLobby, resetToScreen } from '@app/navigation/actions';
import type { MatchmakingParams } from '@app/navigation/matchmakingParams';
import { openGameTable } from '@app/navigation/openTable';
import { BATTLE_TYPE } from '@app/protocol/lobby/vocabulary';
import { GAME_STATES_ENUM } from '@app/protocol/table/messageTypes';
import { fetchUpsellDetail } from '@app/server/battles';
import { LOADER_ITEM } from '@app/store/dialogKinds';
import { rootStore } from '@app/store/rootStore';
import { gameTableVariables, type TableConnection } from '@app/store/table/gameTableVariables';
import type { GameConfig } from '@app/store/table/types';
import { setUserData } from '@platform/core/actions/auth';
import { closeDialog, updateDialogState } from '@platform/core/actions/dialog';
import { act, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { Provider } from 'react-redux';
import EndGame from './EndGame';

jest.mock('@device/sound/sound', () => ({ loadSound: jest.fn() }));
// The animations, the highlight and the upsell section render nothing here, so the texts that the
// tests find come from the result itself.
jest.mock('@app/ui/LottieView', () => ({ LottieView: () => null }));
jest.mock('./highlight/EndGameHighlight', () => ({ EndGameHighlight: () => null }));
jest.mock('./UpsellSection', () => ({ UpsellSection: () => null }));
jest.mock('@app/navigation/actions');
jest.mock('@app/server/battles');
jest.mock('@device/phone/appState');
const { leaveApp, returnToApp } = jest.requireMock('@device/phone/appState');
jest.mock('@app/gametable/protocol/battleLogUpload', () => ({ uploadFilesToServer: jest.fn() }));

/**
 * The default is evaluated at each call, so two connections never share a close mock unless a test
 * passes the same one.
 */
const connectionOf = (close = jest.fn()): TableConnection => ({
  close,
  sendMessage: jest.fn(),
  disposeWS: jest.fn(),
  onGameGone: jest.fn(),
  getP99: () => undefined,
});

const ME = 7;

/** Dispatches the last state of a game with two players, as the table server sends it. */
function endGame(
  result: object,
  gameConfig: Partial<GameConfig> = {},
  leaderboardInfo?: object,
): void {
  // The player's own entry is a win of 18 unless the test overrides fields. For example, {
  // resultType: 2 } makes it a loss but leaves the position at 1 and the score at 90.
  const entry = { playerId: ME, position: 1, score: 90, winAmount: 18, resultType: 1 };
  const opponent = { playerId: 3, position: 2, score: 40, winAmount: 0, resultType: 2 };
  const payload = {
    userInfo: { playerId: ME },
    gameState: { gameState: 20, servVars: {} },
    endGame: { endGameReason: 'Time is over' },
    gameResult: { endGameInfo: { 3: opponent, [ME]: { ...entry, ...result } }, leaderboardInfo },
    gameConfig,
  };
  rootStore.dispatch({ type: 'GAME_STATE', payload });
}

const element = (params: MatchmakingParams = {}) => (
  <Provider store={rootStore}>
    <EndGame matchmakingParams={params} />
  </Provider>
);
/**
 * The async act also lets settled promises, such as the mocked upsell request, continue before the
 * next check.
 */
const advance = (ms: number) => act(async () => jest.advanceTimersByTime(ms));
/**
 * A string must match the whole text of an element, unlike the regular expressions in the test of
 * the delays.
 */
const hasText = (text: string) => screen.queryByText(text) !== null;

let close: jest.Mock;

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  // The upsell request fails in all tests, so the result has to appear without its data.
  jest.mocked(fetchUpsellDetail).mockResolvedValue({ isError: true, message: '' });
  // Without this, the ended game of the previous test would still be in the store and its result
  // would appear again.
  rootStore.dispatch({ type: 'CLEAR_STORE' });
  close = jest.fn();
  gameTableVariables.GameTableWebsocketManager = connectionOf(close);
});

// The result takes 1000 ms, to which a celebration adds its own duration: 3000 for WIN gives 4000,
// and DEFAULT applies to the loss, 500 + 1000 = 1500. The fair play check adds 2500. A cancelled
// game skips both and stays at 1000, although its config asks for them.
test.each<[string, object, Partial<GameConfig>, number, string]>([
  ['without a celebration', {}, {}, 1000, 'Congratulations!'],
  [
    'after a celebration with a configured duration',
    {},
    celebrating({ WIN: 3000 }),
    4000,
    'Congratulations!',
  ],
  [
    'after a celebration with the default duration',
    { resultType: 2 },
    celebrating({ DEFAULT: 500 }),
    1500,
    'Better luck',
  ],
  ['after the fair play check', {}, { fpvCheck: true }, 3500, 'Congratulations!'],
  [
    'without check and celebration if the game was cancelled',
    { resultType: 5 },
    { fpvCheck: true, ...celebrating({ DEFAULT: 3500 }) },
    1000,
    'The match has been cancelled',
  ],
])('the result appears on time %s', async (_, result, config, delay, text) => {
  render(element());
  act(() => endGame(result, config));
  // Stops one millisecond early, so that a result which comes too soon fails as well as one which
  // comes too late.
  await advance(delay - 1);
  expect(screen.queryByText(new RegExp(text))).toBeNull();
  await advance(1);
  expect(screen.queryByText(new RegExp(text))).not.toBeNull();
});

test('the result appears if the dialog about a cancelled match is closed with the back button', async () => {
  render(element());
  act(() => endGame({ resultType: 5, gameEndSubType: 1, winAmount: 0 }));
  expect(rootStore.getState().gameTableModal.name).toBe('MATCH_CANCELLED_NETWORK');
  // Only EndGame is rendered, so the dialog's own countdown doesn't run. The result has to wait
  // for as long as the dialog is open in the store.
  await advance(20_000);
  expect(hasText('The match has been cancelled')).toBe(false);
  act(() => openLeaveDialog());
  expect(rootStore.getState().gameTableModal.name).toBe('GAME_TABLE_NONE');
  // React runs pending effects at the end of each act. A timer that is started after the first
  // step therefore still gets a full second in the next one.
  await advance(100);
  await advance(1000);
  expect(hasText('The match has been cancelled')).toBe(true);
  expect(AccessibilityInfo.announceForAccessibility).toHaveBeenCalledWith(
    'Cancelled, Entry fee will be refunded',
  );
});

test('a report about a cancelled match stays open, and no search starts behind it', async () => {
  const data = { id: 7, idType: 6, gamename: 'Rara' };
  rootStore.dispatch(updateDialogState({ type: 'HELP', data }));
  render(element());
  // Nearly the same message as in the test above, but with the HELP dialog already open the result
  // appears after 1 s instead of waiting for the dialog about the cancelled match.
  act(() => endGame({ resultType: 5, gameEndSubType: 1 }));
  await advance(1000);
  expect(hasText('The match has been cancelled')).toBe(true);
  expect(rootStore.getState().dialog.type).toBe('HELP');
  act(() => rootStore.dispatch(closeDialog()));
  // The search must not start late either, once the report is closed.
  await advance(20_000);
  expect(resetToScreen).not.toHaveBeenCalled();
});

test.each<[string, () => void, number]>([
  ['in the background', leaveApp, GAME_STATES_ENUM.RUNNING],
  [
    'at the return',
    () => {
      leaveApp();
      returnToApp();
    },
    GAME_STATES_ENUM.RUNNING,
  ],
  ['with the full state', () => {}, GAME_STATES_ENUM.FINISHED],
])(
  'if a cancelled match is reported %s, the player sees the result, not the next search',
  async (_, prepare, gameState) => {
    render(element());
    prepare();
    // Both messages are dispatched in one act, as if they arrived together.
    act(() => {
      endGame({ resultType: 5, gameEndSubType: 1 });
      rootStore.dispatch({
        type: 'GAME_STATE',
        payload: { gameState: { gameState, servVars: {} } },
      });
    });
    // Ends the absence of the first case. In the other two the app is already in the foreground.
    returnToApp();
    await advance(1000);
    expect(hasText('The match has been cancelled')).toBe(true);
  },
);

/**
 * Has to be a function declaration, because test.each calls it further up while the module is
 * still loading, when a constant would not be initialized yet.
 */
function celebrating(gameEndGratificationDelay: Record<string, number>): Partial<GameConfig> {
  return { showEndGameScreenGratification: true, gameEndGratificationDelay };
}

test('the connection closes 10 s after the result appears, or earlier with the result screen', async () => {
  const first = render(element());
  act(() => endGame({}));
  await advance(1000);
  await advance(9999);
  expect(close).not.toHaveBeenCalled();
  await advance(1);
  expect(close.mock.calls).toEqual([[CLOSE_TYPE.NO_RECONN]]);
  // The timer has already closed the connection, so unmounting must not close it a second time.
  first.unmount();
  expect(close).toHaveBeenCalledTimes(1);

  // The store still holds the ended game, so this screen shows the result after 1 s without
  // another message. It is unmounted long before its 10 s are over, which closes the connection at
  // once.
  const second = render(element());
  await advance(1000);
  second.unmount();
  expect(close).toHaveBeenCalledTimes(2);
});

test('closing the result screen does not close the connection of the next game', async () => {
  const { unmount } = render(element());
  act(() => endGame({}));
  await advance(1000);
  const closeNext = jest.fn();
  // Replaces the connection in the shared variable while the old result is still shown. Neither
  // the unmount nor the rest of the 10 s may reach the new one.
  gameTableVariables.GameTableWebsocketManager = connectionOf(closeNext);
  unmount();
  await advance(10_000);
  expect(closeNext).not.toHaveBeenCalled();
});

test('leaving the table before the result is shown stops the remaining steps', async () => {
  const league = { battleType: BATTLE_TYPE.LEADERBOARD, tournamentId: 9 };
  for (const params of [{}, league]) {
    const { unmount } = render(element(params));
    act(() => endGame({}, { fpvCheck: true }));
    // With the fair play check the result would appear at 3500 ms, so the table is left one second
    // before it.
    await advance(2500);
    unmount();
    await advance(20_000);
  }
  expect(close).not.toHaveBeenCalled();
  expect(backToLobby).not.toHaveBeenCalled();
  expect(resetToScreen).not.toHaveBeenCalled();
});

test('the result stays visible while its table is cleared, but is not shown at the next table', async () => {
  render(element());
  act(() => endGame({}));
  await advance(1000);
  act(() => openGameTable({}, LOADER_ITEM.CONNECTING));
  expect(hasText('Congratulations!')).toBe(true);

  // A newly mounted screen reads the cleared table. The old result survived above only because its
  // screen stayed mounted.
  screen.unmount();
  render(element());
  await advance(20_000);
  expect(hasText('Congratulations!')).toBe(false);
});

test('a league game that doesn’t count starts the next search if no dialog has done so', async () => {
  rootStore.dispatch(setUserData({ userId: ME }));
  render(element({ battleType: BATTLE_TYPE.LEADERBOARD, tournamentId: 9 }));
  // The entry is found by the user id set above. The tournament 9 occurs only in the parameters of
  // the element, so the search must take it from there.
  act(() => endGame({}, {}, { usersInfo: [{ userId: ME, CASA: true, userJoinedId: 'a' }] }));
  await advance(1001);
  expect(resetToScreen).toHaveBeenCalledWith(
    'GameSearch',
    expect.objectContaining({ tournamentId: 9 }),
  );
});
