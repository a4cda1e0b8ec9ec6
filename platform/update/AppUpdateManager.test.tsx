/*
 * Mounts the update manager with a real Redux store and follows a download failure that arrives
 * during a game. The store's events are mocked, so the test takes the manager's listeners from the
 * recorded calls and calls them itself. Screen changes on the event bus start and end the game.
 */
import { storeUpdates } from '@device/updates/storeUpdates';
import { ActionTypes } from '@platform/core/actions/splash';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { currentRoute } from '@platform/core/navigation';
import { KivoraPlatform } from '@platform/core/registry';
import { setPlayRoutes } from '@platform/core/runningGame';
import { platformReducers } from '@platform/core/slices';
import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { combineReducers, createStore, type Store } from 'redux';
import AppUpdateManager from './AppUpdateManager';

jest.mock('@device/updates/storeUpdates', () => ({
  storeUpdates: { on: jest.fn(() => () => {}) },
}));
jest.mock('@platform/core/navigation', () => ({ currentRoute: jest.fn(() => 'Lobby') }));
jest.mock('@platform/core/utils/messages');

/**
 * Has to equal `INSTALL_STATUS.FAILED`, because the manager ignores other install states.
 */
const FAILED = 5;

test('a failed store download is reported only after the running game', async () => {
  const { platformConfig } = KivoraPlatform;
  KivoraPlatform.initialize({
    ...platformConfig,
    urls: { ...platformConfig.urls, IS_PLAYSTORE_APP: true },
    freeAppConfig: {},
  });
  const store: Store = createStore(combineReducers(platformReducers));
  KivoraPlatform.setStoreInstance(store);
  // Ends the wait for the update file. Before that, the manager doesn't call `checkAppUpdate`, and
  // it listens for failures only once that has answered `false`.
  store.dispatch({ type: ActionTypes.GET_APPUPDATE_CONFIG_JSON_FAILED });
  setPlayRoutes(['GameTable']);
  const goTo = (screen: string) =>
    act(async () => {
      jest.mocked(currentRoute).mockReturnValue(screen);
      uiEventEmitter.emit(EM_UI_EVENTS.SCREEN_CHANGE, { screen, isGameTable: false });
    });
  // The first render takes place in the lobby, because the manager doesn't check for updates
  // during a game.
  render(
    <Provider store={store}>
      <AppUpdateManager />
    </Provider>,
  );
  await goTo('GameTable');
  for (const [event, listener] of jest.mocked(storeUpdates.on).mock.calls) {
    if (event === 'installState') {
      act(() => listener(FAILED));
    }
  }
  // `runAfterGame` still holds the failure back at this point.
  expect(store.getState().dialog.type).toBe('NONE');
  await goTo('Lobby');
  expect(store.getState().dialog).toMatchObject({
    type: 'FLEXIBLE_UPDATE',
    data: { isInstallFailed: true },
  });
});
