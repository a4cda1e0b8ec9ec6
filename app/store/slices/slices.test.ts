/*
 * Sends actions and API results through the real `rootStore` and checks the slices for battles,
 * match search and end-of-game ranks. The store isn't reset between tests, so state from one test
 * is still there in the next. The battle tests therefore start with `receive`, which replaces the
 * list, while the ranks test relies on no ranks having been stored before it.
 */
import type { BattleTile, GameSelectResponse } from '@app/protocol/lobby/httpSchema';
import type { BattleMatchStatus } from '@app/protocol/lobby/lobbySchema';
import { MATCH_STATUS } from '@app/protocol/lobby/vocabulary';
import { dispatchAction, sendAction } from '@platform/core/store';
import { END_GAME_ACTIONS, LOBBY_ACTIONS, MATCH_MAKING_ACTIONS } from '../actions';
import { apiFailed, apiSucceeded } from '../apiActions';
import { storeBattleList } from '../battleList';
import { rootStore } from '../rootStore';

const { FETCH_GAME_DETAIL } = LOBBY_ACTIONS;

function tile(battleID: number, details: Partial<BattleTile> = {}) {
  return { battleID, gameID: 300, ...details } as BattleTile;
}

/**
 * Stores the tiles as a complete lobby response and returns the resulting `cashGame` state, as a
 * snapshot from before any later action.
 */
function receive(...battleTileList: BattleTile[]) {
  storeBattleList({ battleTileList, userCohort: 1 } as GameSelectResponse);
  return rootStore.getState().cashGame;
}

beforeEach(() => jest.useFakeTimers());

test('a new list replaces all battles, and its status texts disappear after their display time', () => {
  receive(tile(1));
  const status = { field: 'timer', value: 'Filling fast', displayTime: 3 };
  // Tile 0 is dropped because of its id. Tile 3 stays in the list, but its status isn't kept
  // because its display time is 0.
  const state = receive(
    tile(2, { templateUpdate: status }),
    tile(0),
    tile(3, { templateUpdate: { ...status, displayTime: 0 } }),
  );
  expect(state).toMatchObject({ isLoading: false, battleIdMap: [2, 3], userCohort: 1 });
  expect(Object.keys(state.battles)).toEqual(['2', '3']);
  expect(state.battlesStatus).toEqual({ 2: { ...status, templateId: '2' } });

  // `displayTime` is in seconds: after 2900 ms the text of 3 seconds must still be there, and
  // after 3100 ms it must be gone.
  jest.advanceTimersByTime(2900);
  expect(rootStore.getState().cashGame.battlesStatus[2]).toBeDefined();
  jest.advanceTimersByTime(200);
  expect(rootStore.getState().cashGame.battlesStatus[2]).toBeUndefined();
});

test('the battles are kept if a new list cannot be loaded', () => {
  const { battles } = receive(tile(1));
  dispatchAction(apiFailed(FETCH_GAME_DETAIL, 'Try again'));
  // `toBe` compares identity, so a failed request may not even replace `battles` with an equal
  // copy.
  expect(rootStore.getState().cashGame.battles).toBe(battles);
});

test('new battle tiles update known battles, and add others without listing them in the lobby', () => {
  receive(tile(1, { entryValue: 5 }));
  sendAction(LOBBY_ACTIONS.UPDATE_BATTLE_TILES, [tile(1, { entryValue: 10 }), tile(9)]);
  const { battles, battleIdMap } = rootStore.getState().cashGame;
  expect(battles).toMatchObject({ 1: { entryValue: 10 }, 9: { gameID: 300 } });
  expect(battleIdMap).toEqual([1]);
});

// `isRunning` turns a found match into one to resume. An idle status counts as having a message
// only if the text isn't empty, and a rematch is treated as idle.
test.each([
  [MATCH_STATUS.SEARCHING, undefined, false, 'SEARCHING'],
  [MATCH_STATUS.MATCH_FOUND, undefined, false, 'MATCH_FOUND'],
  [MATCH_STATUS.MATCH_FOUND, undefined, true, 'RESUME_GAME'],
  [MATCH_STATUS.IDLE, { message: 'No players' }, false, 'IDLE_MESSAGE'],
  [MATCH_STATUS.IDLE, { message: '' }, false, 'IDLE'],
  [MATCH_STATUS.REMATCH, undefined, false, 'IDLE'],
])(
  'match status %s with message %j and isRunning %s is the search status %s',
  (status, message, isRunning, expected) => {
    const frame = { status, message, isRunning } as BattleMatchStatus;
    sendAction(MATCH_MAKING_ACTIONS.UPDATE_GAME_STATE, frame);
    expect(rootStore.getState().gameSearch.status).toBe(expected);
  },
);

test('the first ranks after a league game are kept when others arrive or fail to load', () => {
  const ranks = [{ rank: 1 }];
  // The order matters: the ranks from the socket come first, so neither the fetched rank 2 nor the
  // failure after it may change the list or set the error flag.
  sendAction(END_GAME_ACTIONS.UPDATE_END_GAME_LB_RANKS_FROM_WS, ranks);
  dispatchAction(apiSucceeded(END_GAME_ACTIONS.FETCH_LB_END_GAME_RANKS, [{ rank: 2 }]));
  dispatchAction(apiFailed(END_GAME_ACTIONS.FETCH_LB_END_GAME_RANKS));
  expect(rootStore.getState().endGameReducer).toMatchObject({
    endGameLeaderboardRanks: ranks,
    endGameLeaderboardRanksError: false,
  });
});
