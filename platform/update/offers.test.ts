/*
 * Checks that an update offer doesn't replace a dialog that opened while the store was still being
 * asked. The test runs the real reducers and dialog queue, and mocks only the store's reply, the
 * route and the update rules. It holds back the reply, opens a dialog, then replies and expects
 * the offer only after that dialog has closed.
 */
import { storeUpdates } from '@device/updates/storeUpdates';
import { useOpenDialog } from '@platform/core/dialogQueue';
import { KivoraPlatform } from '@platform/core/registry';
import { platformReducers } from '@platform/core/slices';
import { act, renderHook } from '@testing-library/react-native';
import { combineReducers, createStore } from 'redux';
import { checkAppUpdate } from './offers';

jest.mock('@device/updates/storeUpdates', () => ({
  storeUpdates: { checkNeedsUpdate: jest.fn() },
}));
jest.mock('@platform/core/navigation', () => ({ currentRoute: () => 'Lobby' }));
// Fixes the answers that lead `checkAppUpdate` to an optional store offer; the other rules stay
// real.
jest.mock('./updateRules', () => ({
  ...jest.requireActual('./updateRules'),
  isStoreBuild: () => true,
  isMandatoryUpdate: () => false,
  isFlexibleUpdateAvailable: () => true,
}));

test('an offer waits for a dialog that the player opens before the store has replied', async () => {
  jest.useFakeTimers();
  const reducer = combineReducers(platformReducers);
  const initial = createStore(reducer).getState();
  const appUpdateConfig = {
    installedApkVersion: '7.0.240405',
    flexibleUpdateMinVersion: '7.0.240406',
    showUpdateInScreens: ['Lobby'],
  };
  const store = createStore(reducer, {
    ...initial,
    splashStore: { ...initial.splashStore, appUpdateConfig },
  } as never);
  KivoraPlatform.setStoreInstance(store);
  let reply = (_: object) => {};
  jest.mocked(storeUpdates.checkNeedsUpdate).mockReturnValue(
    new Promise((done) => {
      // Keeps the resolver, so the test decides when the store replies.
      reply = done;
    }),
  );

  checkAppUpdate();
  const dialog = renderHook(() => useOpenDialog());
  reply({ isFlexibleUpdateAllowed: true });
  // Gives the queue ample time to show the offer wrongly before the next line checks that it
  // hasn't.
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(store.getState().dialog.type).toBe('NONE');

  dialog.unmount();
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(store.getState().dialog.type).toBe('FLEXIBLE_UPDATE');
});
