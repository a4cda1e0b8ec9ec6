import { KivoraPlatform } from '@platform/core/registry';
import { platformReducers } from '@platform/core/slices';
import { keepRunning } from '@platform/core/workers/keepRunning';
import { shallowEqual, useSelector } from 'react-redux';
import {
  type Action,
  applyMiddleware,
  combineReducers,
  createStore,
  type StateFromReducersMapObject,
} from 'redux';
import createSagaMiddleware from 'redux-saga';
import { spawn } from 'redux-saga/effects';
import { thunk } from 'redux-thunk';
import { assetStoreReducer } from './slices/assetStore';
import { bannersReducer } from './slices/banners';
import { gameLobbyReducer } from './slices/cashGame';
import { dynamicViewReducer } from './slices/dynamicInfo';
import { endGameReducer } from './slices/endGame';
import { experimentReducer } from './slices/experiment';
import { gameReminderReducer } from './slices/gameReminders';
import { matchMakingReducer } from './slices/gameSearch';
import { leaderboardTournamentReducer } from './slices/leaderboardTournament';
import { modalReducer } from './slices/modal';
import { promoCardsReducer } from './slices/promoCards';
import { tabsReducer } from './slices/tabs';
import { gameTableModalReducer } from './table/gameTableModalReducer';
import { gameTableReducer, isTableAction } from './table/gameTableReducer';

const appReducers = {
  banners: bannersReducer,
  tabs: tabsReducer,
  modal: modalReducer,
  gameTable: gameTableReducer,
  gameTableModal: gameTableModalReducer,
  gameReminders: gameReminderReducer,
  cashGame: gameLobbyReducer,
  gameSearch: matchMakingReducer,
  leaderboardTournament: leaderboardTournamentReducer,
  experiment: experimentReducer,
  assetStore: assetStoreReducer,
  dynamicInfo: dynamicViewReducer,
  endGameReducer,
  promoCards: promoCardsReducer,
};

export const reducers = { ...appReducers, ...platformReducers };

export type RootState = StateFromReducersMapObject<typeof reducers>;

function* workersOf(watchers: readonly (() => Generator)[]): Generator {
  for (const watcher of watchers) {
    yield spawn(keepRunning, watcher);
  }
}

const sagas = createSagaMiddleware();

const reduce = combineReducers(reducers);

export const rootStore = createStore(
  (state: RootState | undefined, action: Action): RootState => {
    // A game dispatches hundreds of these actions, so the other reducers are skipped.
    if (state && isTableAction(action.type)) {
      const gameTable = gameTableReducer(state.gameTable, action);
      return gameTable === state.gameTable ? state : { ...state, gameTable };
    }
    // The reducers' types list only the actions that they handle. The store accepts any action.
    return reduce(state, action as Parameters<typeof reduce>[1]);
  },
  applyMiddleware(thunk, sagas),
);

KivoraPlatform.setStoreInstance(rootStore);

export function startWorkers(watchers: readonly (() => Generator)[]): void {
  sagas.run(workersOf, watchers);
}

/**
 * Returns the value that the selector reads from the store. Renders the component again when it is
 * a different one (compared with `===`).
 */
export const useAppSelector = useSelector.withTypes<RootState>();

/**
 * Like `useAppSelector`, for selectors that create a new object or list each time: compares its
 * fields instead.
 */
export function useShallowSelector<Selected>(selector: (state: RootState) => Selected): Selected {
  return useSelector(selector, shallowEqual);
}
