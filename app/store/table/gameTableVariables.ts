import { combineAccessors } from '../combineAccessors';
import { boardLayout } from './boardLayout';
import { currentGame } from './currentGame';
import { storedSettings, tableSettings } from './tableSettings';

export type { TableConnection } from './currentGame';
export type { HopKeyframes, Keyframes } from './hops';

/** Values for the table that are not in the Redux store: layout, settings and the current game. */
export const gameTableVariables = combineAccessors(
  boardLayout,
  tableSettings,
  storedSettings,
  currentGame,
  {
    /** True while the table's loading dialog is open. */
    OnGameTableLoader: false,
    /** Games played since the app was started. */
    GamesPlayedInSession: 0,
  },
);
