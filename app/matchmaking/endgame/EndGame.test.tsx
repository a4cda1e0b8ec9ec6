import { CLOSE_TYPE } from '@app/connection/vocabulary';
import { backToLobby, resetToScreen } from '@app/navigation/actions';
import type { MatchmakingParams } from '@app/navigation/matchmakingParams';
import { openGameTable } from '@app/navigation/openTable';
import { BATTLE_TYPE } from '@app/protocol/lobby/vocabulary';
import { GAME_STATES_ENUM } from '@app/protocol/table/messageTypes';
import { fetchUpsellDetail } from '@app/server/battles';
import { LOADER_ITEM } from '@app/store/dialogKinds';
import { updateGameTableModal } from '@app/store/dialogs';
import { rootStore } from '@app/store/rootStore';
import { gameTableVariables, type TableConnection } from '@app/store/table/gameTableVariables';
import type { GameConfig } from '@app/store/table/types';
import { setUserData } from '@platform/core/actions/auth';
import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import EndGame from './EndGame';

jest.mock('@device/sound/sound', () => ({ loadSound: jest.fn() }));
jest.mock('@app/ui/LottieView', () => ({ LottieView: () => null }));
jest.mock('./highlight/EndGameHighlight', () => ({ EndGameHighlight: () => null }));
jest.mock('./UpsellSection', () => ({ UpsellSection: () => null }));
jest.mock('@app/navigation/actions');
jest.mock('@app/server/battles');
jest.mock('@app/gametable/protocol/battleLogUpload', () => ({ uploadFilesToServer: jest.fn() }));

const connectionOf = (close = jest.fn()): TableConnection => ({
  close,
  sendMessage: jest.fn(),
  disposeWS: jest.fn(),
  onGameGone: jest.fn(),
  getP99: () => undefined,
});

const ME = 7;

/** The server's last words on a game of two. */
function endGame(
  result: object,
  gameConfig: Partial<GameConfig> = {},
  leaderboardInfo?: object,
): void {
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

const table = (params: MatchmakingParams = {}) => (
  <Provider store={rootStore}>
    <EndGame matchmakingParams={params} />
  </Provider>
);
const pass = (ms: number) => act(async () => jest.advanceTimersByTime(ms));
const sees = (text: string) => screen.queryByText(text) !== null;

let close: jest.Mock;

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.mocked(fetchUpsellDetail).mockResolvedValue({ isError: true, message: '' });
  rootStore.dispatch({ type: 'CLEAR_STORE' });
  close = jest.fn();
  gameTableVariables.GameTableWebsocketManager = connectionOf(close);
});

test.each<[string, object, Partial<GameConfig>, number, string]>([
  ['a plain end', {}, {}, 1000, 'Congratulations!'],
  ['a celebration of its own length', {}, celebrating({ WIN: 3000 }), 4000, 'Congratulations!'],
  ['another for the rest', { resultType: 2 }, celebrating({ DEFAULT: 500 }), 1500, 'Better luck'],
  ['the check of the moves', {}, { fpvCheck: true }, 3500, 'Congratulations!'],
  [
    'a cancelled game, which has nothing to check or to celebrate,',
    { resultType: 5 },
    { fpvCheck: true, ...celebrating({ DEFAULT: 3500 }) },
    1000,
    'The match has been cancelled',
  ],
])('%s leads to the result in its time', async (_, result, config, delay, text) => {
  render(table());
  act(() => endGame(result, config));
  await pass(delay - 1);
  expect(screen.queryByText(new RegExp(text))).toBeNull();
  await pass(1);
  expect(screen.queryByText(new RegExp(text))).not.toBeNull();
});

test('who leaves the dialog of a cancelled match with the back button finds the result', async () => {
  render(table());
  act(() => endGame({ resultType: 5, gameEndSubType: 1 }));
  expect(rootStore.getState().gameTableModal.name).toBe('MATCH_CANCELLED_NETWORK');
  await pass(20_000);
  expect(sees('The match has been cancelled')).toBe(false);
  act(() => updateGameTableModal('FORFEIT'));
  act(() => updateGameTableModal('GAME_TABLE_NONE'));
  await pass(100);
  await pass(1000);
  expect(sees('The match has been cancelled')).toBe(true);
});

test('who comes back after a match was cancelled is not led into the next one', async () => {
  render(table());
  act(() => {
    endGame({ resultType: 5, gameEndSubType: 1 });
    const payload = { gameState: { gameState: GAME_STATES_ENUM.FINISHED, servVars: {} } };
    rootStore.dispatch({ type: 'GAME_STATE', payload });
  });
  await pass(1000);
  expect(sees('The match has been cancelled')).toBe(true);
});

function celebrating(gameEndGratificationDelay: Record<string, number>): Partial<GameConfig> {
  return { showEndGameScreenGratification: true, gameEndGratificationDelay };
}

test('the connection ends ten seconds after the result has come up, or with the screen', async () => {
  const first = render(table());
  act(() => endGame({}));
  await pass(1000);
  await pass(9999);
  expect(close).not.toHaveBeenCalled();
  await pass(1);
  expect(close.mock.calls).toEqual([[CLOSE_TYPE.NO_RECONN]]);
  first.unmount();
  expect(close).toHaveBeenCalledTimes(1);

  const second = render(table());
  await pass(1000);
  second.unmount();
  expect(close).toHaveBeenCalledTimes(2);
});

test('a result that fades out leaves the next game its connection', async () => {
  const { unmount } = render(table());
  act(() => endGame({}));
  await pass(1000);
  const closeNext = jest.fn();
  gameTableVariables.GameTableWebsocketManager = connectionOf(closeNext);
  unmount();
  await pass(10_000);
  expect(closeNext).not.toHaveBeenCalled();
});

test('nothing follows a player who has left before the result was shown', async () => {
  const league = { battleType: BATTLE_TYPE.LEADERBOARD, tournamentId: 9 };
  for (const params of [{}, league]) {
    const { unmount } = render(table(params));
    act(() => endGame({}, { fpvCheck: true }));
    await pass(2500);
    unmount();
    await pass(20_000);
  }
  expect(close).not.toHaveBeenCalled();
  expect(backToLobby).not.toHaveBeenCalled();
  expect(resetToScreen).not.toHaveBeenCalled();
});

test('the next table starts without the last result, which itself outlives its table', async () => {
  render(table());
  act(() => endGame({}));
  await pass(1000);
  act(() => openGameTable({}, LOADER_ITEM.CONNECTING));
  expect(sees('Congratulations!')).toBe(true);

  screen.unmount();
  render(table());
  await pass(20_000);
  expect(sees('Congratulations!')).toBe(false);
});

test('a league game that doesn’t count leads to the next search when no dialog has', async () => {
  rootStore.dispatch(setUserData({ userId: ME }));
  render(table({ battleType: BATTLE_TYPE.LEADERBOARD, tournamentId: 9 }));
  act(() => endGame({}, {}, { usersInfo: [{ userId: ME, CASA: true, userJoinedId: 'a' }] }));
  await pass(1001);
  expect(resetToScreen).toHaveBeenCalledWith(
    'GameSearch',
    expect.objectContaining({ tournamentId: 9 }),
  );
});
