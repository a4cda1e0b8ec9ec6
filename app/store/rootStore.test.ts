import { initialGameTable } from '@app/gametable/state/gameTableReducer';
import { DataState } from '@platform/core/sentinels';
import { sendAction } from '@platform/core/store';
import {
  ASSET_STORE_ACTIONS,
  GAME_TABLE_ACTIONS,
  GLOBAL_ACTIONS,
  LOBBY_ACTIONS,
  REMINDER_ACTIONS,
} from './actions';
import { updateDialogAction } from './dialogs';
import { rootStore } from './rootStore';

test('an action that concerns nobody leaves the whole state as it is', () => {
  const before = rootStore.getState();
  sendAction('NOBODY_KNOWS_THIS');
  expect(rootStore.getState()).toBe(before);
});

test('clearing the table clears the reminders of battles with it', () => {
  sendAction(REMINDER_ACTIONS.SET_REMINDER, { battle: { 7: true } });
  sendAction(GAME_TABLE_ACTIONS.UPDATE_DICE_ROLLED, { diceRolled: true });
  sendAction(GAME_TABLE_ACTIONS.CLEAR_STORE);
  const { gameReminders, gameTable } = rootStore.getState();
  expect(gameReminders.reminders).toEqual({});
  expect(gameTable).toEqual(initialGameTable);
});

test('a logout clears what belongs to the user and keeps what belongs to the run of the app', () => {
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
