/*
 * Fills the `tableDialogs` register as a side effect of being imported; both kinds of forfeit
 * share one component.
 */
import { GAME_TABLE_MODAL } from '../protocol/vocabulary';
import { Forfeit } from './Forfeit';
import { Loader } from './Loader';
import { SettingsContainer } from './SettingsContainer';
import { tableDialogs } from './tableDialogs';

tableDialogs.add(GAME_TABLE_MODAL.LOADER, Loader);
tableDialogs.add(GAME_TABLE_MODAL.FORFEIT, Forfeit);
tableDialogs.add(GAME_TABLE_MODAL.LEADERBOARD_FORFEIT, Forfeit);
tableDialogs.add(GAME_TABLE_MODAL.SETTINGS, SettingsContainer);
