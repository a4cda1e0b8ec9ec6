import { combineAccessors } from '../combineAccessors';
import { boardLayout } from './boardLayout';
import { currentGame } from './currentGame';
import { storedSettings, tableSettings } from './tableSettings';

export type { TableConnection } from './currentGame';
export type { HopKeyframes, Keyframes } from './hops';

/** What the table needs besides its store state. */
export const gameTableVariables = combineAccessors(
  boardLayout,
  tableSettings,
  storedSettings,
  currentGame,
  {
    /** The table's loader says so itself while it shows. */
    OnGameTableLoader: false,
    /** In this run of the app. */
    GamesPlayedInSession: 0,
  },
);
