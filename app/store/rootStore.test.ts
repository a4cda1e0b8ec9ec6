/*
 * Checks what holds across the slices of the root store: which reducers an action reaches and what
 * a clearing action leaves behind. The tests share the one `rootStore` that the import creates,
 * and nothing resets it between them. The import also registers that store with the platform, so
 * `sendAction` reaches it.
 */
import { DataState } from '@platform/core/sentinels';
import { sendAction } from '@platform/core/store';
import { GAME_TABLE_ACTIONS, GLOBAL_ACTIONS, LOBBY_ACTIONS, REMINDER_ACTIONS } from './actions';
import { updateDialogAction } from './dialogs';
import { reducers, rootStore } from './rootStore';
import { ASSET_STORE_ACTIONS } from './slices/assetStore';
import { isTableAction } from './table/gameTableReducer';

test('an unknown action leaves the whole state unchanged', () => {
  const before = rootStore.getState();
  // @ts-expect-error There is no such action.
  sendAction('NOBODY_KNOWS_THIS');
  // `toBe` compares identity, so a reducer that copies its state for an unknown action fails here.
  expect(rootStore.getState()).toBe(before);
});

test('no other reducer handles an action that is meant for the table only', () => {
  // The root reducer gives table actions to `gameTable` alone, so a case for one in another slice
  // would never run. Calling the other reducers directly reveals such a case, because they return
  // a new object.
  const { gameTable: _, ...others } = reducers;
  const state = rootStore.getState();
  const listeners = Object.values(GAME_TABLE_ACTIONS)
    .filter(isTableAction)
    .flatMap((type) =>
      Object.entries(others)
        .filter(([name, reducer]) => {
          const slice = state[name as keyof typeof others];
          const listens = reducer as (slice: object, action: object) => object;
          return listens(slice, { type, payload: {} }) !== slice;
        })
        .map(([name]) => `${name} handles ${type}`),
    );
  expect(listeners).toEqual([]);
});

test('clearing the table clears the battle reminders', () => {
  sendAction(REMINDER_ACTIONS.SET_REMINDER, { battle: { 7: true } });
  expect(rootStore.getState().gameReminders.reminders).toEqual({ battle: { 7: true } });
  // `isTableAction` must be false for this type, or the root reducer would skip the reminders.
  sendAction(GAME_TABLE_ACTIONS.CLEAR_STORE);
  expect(rootStore.getState().gameReminders.reminders).toEqual({});
});

test('a sign-out clears the data of the player and keeps that of the phone', () => {
  sendAction(LOBBY_ACTIONS.APP_CONFIG_INITIALIZED);
  sendAction(LOBBY_ACTIONS.UPDATE_ONLINE_PLAYER_COUNT, { onlinePlayerCount: 12 });
  sendAction(ASSET_STORE_ACTIONS.UPDATE_ASSET_STORE, { EMOJI: DataState.Loading });
  updateDialogAction('LOW_BALANCE');
  sendAction(GLOBAL_ACTIONS.CLEAR_APP);
  const { cashGame, assetStore, modal } = rootStore.getState();
  expect(cashGame).toMatchObject({ onlinePlayerCount: 0, configQuorvanInitialized: true });
  expect(assetStore.EMOJI).toBe(DataState.Loading);
  expect(modal.name).toBe('NONE');
});
