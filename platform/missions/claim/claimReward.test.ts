/*
 * Checks that the success dialog of a claim waits until the player has left a game, and is dropped
 * if the session ends meanwhile. It uses the real reducers and dialog queue with a mocked server
 * and navigation, and moves between screens by hand.
 */
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { playerLifetime } from '@platform/core/lifetime';
import { currentRoute } from '@platform/core/navigation';
import { KivoraPlatform } from '@platform/core/registry';
import { setPlayRoutes } from '@platform/core/runningGame';
import { platformReducers } from '@platform/core/slices';
import { combineReducers, createStore, type Store } from 'redux';
import { getClaimMissionDetails, getClaimMissionReward } from '../missionsApi';
import { claimReward } from './claimReward';

jest.mock('@platform/core/navigation');
jest.mock('@platform/services/analytics/tracking');
jest.mock('../missionsApi');

beforeAll(() => setPlayRoutes(['GameTable']));
afterEach(() => jest.useRealTimers());

const claim = { id: '1', missionId: '2', mName: 'Play', page: 'Missions', fromDetailsPage: false };

test.each([
  ['opens after the game', false],
  ['does not open if the player signs out during the game', true],
])('the success dialog for a reward that is claimed just before a game %s', async (_, signsOut) => {
  jest.useFakeTimers();
  const store: Store = createStore(combineReducers(platformReducers));
  KivoraPlatform.setStoreInstance(store);
  // Changes the current route and emits the event together, so code that asks for the route and
  // code that listens for changes see the same screen.
  const goTo = (screen: string) => {
    jest.mocked(currentRoute).mockReturnValue(screen);
    uiEventEmitter.emit(EM_UI_EVENTS.SCREEN_CHANGE, { screen, isGameTable: false });
  };
  jest.mocked(getClaimMissionDetails).mockResolvedValue({ status: { success: true } });
  jest.mocked(getClaimMissionReward).mockResolvedValue({ status: { success: true } });
  goTo('Missions');
  // Not awaited yet: the claim is still pending when the next line opens the game, so its dialog
  // is requested during play.
  const claimed = claimReward(claim);
  goTo('GameTable');
  expect(await claimed).toBe(true);
  await jest.advanceTimersByTimeAsync(1000);
  // One second into the game the dialog must still be held back.
  expect(store.getState().dialog.type).toBe('NONE');
  if (signsOut) {
    playerLifetime.end();
  }
  goTo('Lobby');
  await jest.advanceTimersByTimeAsync(1000);
  expect(store.getState().dialog.type).toBe(signsOut ? 'NONE' : 'MISSION_CLAIM_SUCCESS');
});
