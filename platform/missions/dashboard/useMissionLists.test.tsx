/*
 * Runs `useMissionLists` against mocked requests and checks what the player would see after
 * opening tabs, claiming a mission, a new day, a new connection and a return to the screen. Each
 * step is wrapped in an asynchronous `act`, so that the reply and the state updates it causes are
 * finished before the next check. Replies set with `Once` are used up in the order of the
 * requests, so an extra or missing request would shift the later ones.
 */
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { triggerEvent } from '@platform/core/pageEvents';
import { KivoraPlatform } from '@platform/core/registry';
import { dataChanged } from '@platform/core/serverData';
import { platformReducers } from '@platform/core/slices';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { combineReducers, createStore } from 'redux';
import {
  getActiveMissionsList,
  getClaimedMissionsList,
  getPastMissionsList,
  type MissionItem,
} from '../missionsApi';
import { MISSION_STATUS } from '../vocabulary';
import { useMissionLists } from './useMissionLists';

jest.mock('../missionsApi');
jest.mock('../events');

/**
 * One store serves all the tests. The lists live in the hook's own state, so each `renderHook`
 * still starts with three unloaded tabs.
 */
const store = createStore(combineReducers(platformReducers));
KivoraPlatform.setStoreInstance(store);
const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={store}>{children}</Provider>
);
const mission = (id: string): MissionItem => ({ id, missionId: id, mName: id, expiry: 0 });
/**
 * `reply(12.5, 'a')` is a success with one mission and a total of 12.5. Without ids the list is
 * empty, which the hook treats as loaded, not as failed.
 */
const reply = (total: number, ...ids: string[]) => ({
  status: { success: true },
  data: { total, list: ids.map(mission) },
});
const { ACTIVE, COMPLETED, EXPIRED } = MISSION_STATUS;

test('each tab keeps its list, and fetches it again only after a failure or a claim', async () => {
  const [active, claimed, past] = [
    getActiveMissionsList,
    getClaimedMissionsList,
    getPastMissionsList,
  ].map((request) => jest.mocked(request));
  active?.mockResolvedValue(reply(12.5, 'a'));
  // A missing reply counts as a failure, so this tab's list becomes undefined instead of null.
  claimed?.mockResolvedValue(undefined);
  const { result } = renderHook(() => useMissionLists(), { wrapper });
  // The hook starts its first request on mount, and the reply can't arrive before the next `act`.
  expect(result.current).toMatchObject({ isLoading: true, list: null, total: undefined });
  await act(async () => {});
  expect(result.current).toMatchObject({ isLoading: false, list: [{ id: 'a' }], total: 12.5 });

  await act(async () => result.current.select(COMPLETED));
  // The total comes from the active tab alone, so the failure of another tab leaves 12.5 in place.
  expect(result.current).toMatchObject({ isLoading: false, list: undefined, total: 12.5 });
  // This reply arrives after the player has opened another tab.
  let replyLate = (_: ReturnType<typeof reply>) => {};
  past?.mockReturnValue(
    new Promise((done) => {
      // Keeps the resolver outside the promise, so that the test chooses the moment of the reply.
      replyLate = done;
    }),
  );
  await act(async () => result.current.select(EXPIRED));
  await act(async () => result.current.select(ACTIVE));
  // The late reply is stored under its own tab. Neither the visible list nor the total may change
  // to its values, hence the striking 99.
  await act(async () => replyLate(reply(99, 'p')));
  expect(result.current).toMatchObject({ list: [{ id: 'a' }], total: 12.5 });
  await act(async () => result.current.select(EXPIRED));
  await act(async () => result.current.select(COMPLETED));
  expect(result.current.list).toBeUndefined();
  // Claimed missions were requested twice, because the first attempt failed. The other two tabs
  // kept their lists, even the one whose reply came late, so one request each was enough.
  expect([active, claimed, past].map((request) => request?.mock.calls.length)).toEqual([1, 2, 1]);

  claimed?.mockResolvedValue(reply(0, 'c'));
  // A claim reloads the open tab, here the claimed missions, and resets the others to null. That
  // is why opening the active tab below sends a new request.
  await act(async () => triggerEvent('MISSION_CLAIM_SUCCESS', 'Missions'));
  expect(result.current).toMatchObject({ isLoading: false, list: [{ id: 'c' }], total: 12.5 });
  // The claimed mission is no longer in the list of active missions.
  active?.mockResolvedValue(reply(17.5));
  await act(async () => result.current.select(ACTIVE));
  expect(result.current).toMatchObject({ isLoading: false, list: [], total: 17.5 });

  // A list that was requested before the claim is ignored.
  active?.mockReturnValueOnce(
    new Promise((done) => {
      replyLate = done;
    }),
  );
  await act(async () => result.current.refresh());
  // The claim starts a second request for the same tab, which receives the empty list with 17.5.
  // The first request is no longer the running one, so its reply with 'a' has to be dropped.
  await act(async () => triggerEvent('MISSION_CLAIM_SUCCESS', 'Missions'));
  await act(async () => replyLate(reply(12.5, 'a')));
  expect(result.current).toMatchObject({ list: [], total: 17.5 });
});

test('a mission that ends at midnight moves to a tab that was open before', async () => {
  jest.mocked(getActiveMissionsList).mockResolvedValueOnce(reply(0, 'a'));
  jest.mocked(getPastMissionsList).mockResolvedValueOnce(reply(0));
  const { result } = renderHook(() => useMissionLists(), { wrapper });
  await act(async () => result.current.select(EXPIRED));
  await act(async () => result.current.select(ACTIVE));
  jest.mocked(getActiveMissionsList).mockResolvedValueOnce(reply(0));
  jest.mocked(getPastMissionsList).mockResolvedValueOnce(reply(0, 'a'));
  // The new day reloads the open tab and forgets the expired one, which was loaded as empty.
  // Without that, the last `select` would find the old empty list and send no request.
  await act(async () => dataChanged('newDay'));
  await act(async () => result.current.select(EXPIRED));
  expect(result.current.list).toMatchObject([{ id: 'a' }]);
});

test('the progress is loaded again when the player returns, and stays if that fails', async () => {
  jest.mocked(getActiveMissionsList).mockResolvedValueOnce(reply(0, 'a'));
  const { result } = renderHook(() => useMissionLists(), { wrapper });
  await act(async () => {});
  jest.mocked(getActiveMissionsList).mockResolvedValueOnce(reply(0, 'b'));
  await act(async () => dataChanged('connection'));
  expect(result.current.list).toMatchObject([{ id: 'b' }]);
  // The player didn't ask for this reload, so its failure must not replace the list with an error.
  jest.mocked(getActiveMissionsList).mockResolvedValueOnce(undefined);
  await act(async () => dataChanged('connection'));
  expect(result.current.list).toMatchObject([{ id: 'b' }]);
});

const returnToMissions = () =>
  act(async () => {
    // The hook compares `screen` with its own route, so another name here would have no effect.
    uiEventEmitter.emit(EM_UI_EVENTS.SCREEN_CHANGE, { screen: 'Missions', isGameTable: false });
  });

test('the missions appear when the player returns from the KYC that they required', async () => {
  const { data, ...accepted } = reply(0, 'a');
  // The hook reports a blocked player only if both flags are set, and `reply` sets neither.
  const blocked = { ...accepted, data: { ...data, blocked: true, showKyc: true } };
  jest.mocked(getActiveMissionsList).mockResolvedValueOnce(blocked);
  const { result } = renderHook(() => useMissionLists(), { wrapper });
  // The first reply has to be in before the return, because the hook ignores a return while the
  // tab has no list or a request is running.
  await act(async () => {});
  jest.mocked(getActiveMissionsList).mockResolvedValueOnce(undefined);
  await returnToMissions();
  // A failed reload keeps the block as well as the list. It takes a successful reply without the
  // flags to lift it.
  expect(result.current.isBlockedUser).toBe(true);
  jest.mocked(getActiveMissionsList).mockResolvedValueOnce(reply(0, 'a'));
  await returnToMissions();
  expect(result.current).toMatchObject({ isBlockedUser: false, list: [{ id: 'a' }] });
});

test('a return from a mission’s task loads the list again, and keeps it if that fails', async () => {
  jest.mocked(getActiveMissionsList).mockResolvedValueOnce(reply(0, 'to do'));
  const { result } = renderHook(() => useMissionLists(), { wrapper });
  await act(async () => {});
  jest.mocked(getActiveMissionsList).mockResolvedValueOnce(reply(0, 'done'));
  await returnToMissions();
  expect(result.current.list).toMatchObject([{ id: 'done' }]);
  jest.mocked(getActiveMissionsList).mockResolvedValueOnce(undefined);
  // This request fails, and the list from the previous return has to stay.
  await returnToMissions();
  expect(result.current.list).toMatchObject([{ id: 'done' }]);
});
