import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { addEventListener, removeEventListener } from '@platform/core/pageEvents';
import { MissionRoutes, type ParamsOf } from '@platform/core/routes';
import { emptyObj } from '@platform/core/store';
import { useRetry } from '@platform/core/useRetry';
import { getMissionsAppType } from '@platform/core/utils/build';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { trackMission } from '../events';
import {
  getActiveMissionsList,
  getClaimedMissionsList,
  getPastMissionsList,
  type MissionItem,
} from '../missionsApi';
import {
  MISSION_STATUS,
  MISSION_STATUS_KEY,
  MissionExTypes,
  type MissionStatus,
} from '../vocabulary';

/** The request for each tab, indexed by `MISSION_STATUS`. */
const REQUESTS = [getActiveMissionsList, getClaimedMissionsList, getPastMissionsList] as const;

/** Missions of one tab: null until the first reply, undefined after a failure. */
export type TabList = readonly MissionItem[] | null | undefined;

interface Lists {
  tabs: readonly TabList[];
  /** Tabs that show a placeholder while they load. A refresh keeps the old list instead. */
  loading: readonly MissionStatus[];
  /** The latest request has failed, but the old list stays on the screen. */
  isOutdated: boolean;
  /** Total reward of the player's missions; undefined until it is loaded. */
  total?: number;
  /** True if the player has to complete the KYC before using missions. */
  isBlockedUser: boolean;
}
const INITIAL_LISTS: Lists = {
  tabs: [null, null, null],
  loading: [],
  isOutdated: false,
  isBlockedUser: false,
};

/**
 * Manages the tabs of the player's missions. Each list is fetched when its tab is first opened. A
 * claimed mission moves to another tab, so a claim reloads the current tab and clears the others.
 */
export function useMissionLists(params: Partial<ParamsOf<'Missions'>> = emptyObj) {
  const [status, setStatus] = useState<MissionStatus>(MISSION_STATUS.ACTIVE);
  const [lists, setLists] = useState(INITIAL_LISTS);
  const shown = useRef({ status, tabs: lists.tabs });
  const loadedOnce = useRef(false);
  /** Running request of each tab. Replies to earlier requests are ignored. */
  const runningRequest = useRef<Partial<Record<MissionStatus, object>>>({});
  useEffect(() => {
    shown.current = { status, tabs: lists.tabs };
  });

  /** With `keepsOld`, the old list stays after a failure, because the player hasn't asked for new data. */
  async function load(tab: MissionStatus, isRefresh = false, keepsOld = false): Promise<void> {
    const request = {};
    runningRequest.current[tab] = request;
    const others = (previous: Lists) => previous.loading.filter((other) => other !== tab);
    setLists((previous) => ({
      ...previous,
      loading: isRefresh ? others(previous) : [...others(previous), tab],
    }));
    const exType = params.isRakeback ? MissionExTypes.RAKEBACK : MissionExTypes.DEFAULT;
    const reply = await REQUESTS[tab](getMissionsAppType(), exType);
    if (runningRequest.current[tab] !== request) {
      return;
    }
    runningRequest.current[tab] = undefined;
    const data = reply?.status?.success ? reply.data : undefined;
    // If the player has no missions, the server may leave out the list.
    const received = data && (data.list ?? []);
    loadedOnce.current = true;
    if (!data && keepsOld) {
      setLists((previous) => ({ ...previous, isOutdated: true }));
      return;
    }
    setLists((previous) => ({
      tabs: previous.tabs.map((list, index) => (index === tab ? received : list)),
      loading: others(previous),
      isOutdated: false,
      total: data && tab === MISSION_STATUS.ACTIVE ? data.total : previous.total,
      isBlockedUser: Boolean(data?.blocked && data.showKyc),
    }));
    const now = shown.current;
    trackMission('MPF_MISSION_PAGE_LOAD', {
      parentScreen: params.page ?? '',
      tab: MISSION_STATUS_KEY[now.status],
      totalMissions: (now.status === tab ? received : now.tabs[now.status])?.length,
    });
  }

  function select(tab: MissionStatus): void {
    const details = { parentScreen: params.page ?? '', tab: MISSION_STATUS_KEY[tab] };
    trackMission('MPF_MISSION_PAGE_TAB_CLICK', details);
    setStatus(tab);
    if (!lists.tabs[tab]) {
      void load(tab);
    }
  }

  const refresh = useEffectEvent(() => void load(status, true));
  function reloadAllTabs(keepsOld = false): void {
    runningRequest.current = {};
    // The other tabs fetch their lists again when they are opened.
    setLists(({ tabs, ...previous }) => ({
      ...previous,
      tabs: tabs.map((list, tab) => (tab === status ? list : null)),
    }));
    void load(status, true, keepsOld);
  }
  const refreshAfterClaim = useEffectEvent(() => reloadAllTabs());
  const start = useEffectEvent(() => void load(status));
  useEffect(start, []);
  // Missions that end at midnight move to another tab, too.
  useRetry(
    lists.isOutdated || lists.tabs[status] === undefined,
    () => (lists.tabs[status] ? reloadAllTabs(true) : void load(status)),
    ['connection', 'newDay'],
  );
  // The player may return from the KYC, or from the screen where a mission's task is done.
  const refreshAtReturn = useEffectEvent(() => {
    if (lists.tabs[status] && !runningRequest.current[status]) {
      reloadAllTabs(true);
    }
  });
  useEffect(
    () =>
      uiEventEmitter.on(EM_UI_EVENTS.SCREEN_CHANGE, ({ screen }) => {
        if (screen === MissionRoutes.MISSIONS) {
          refreshAtReturn();
        }
      }),
    [],
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies(params): the screen was opened again
  useEffect(() => {
    if (loadedOnce.current) {
      refresh();
    }
  }, [params]);
  useEffect(() => {
    addEventListener('MISSION_CLAIM_SUCCESS', MissionRoutes.MISSIONS, () => refreshAfterClaim());
    return () => removeEventListener('MISSION_CLAIM_SUCCESS', MissionRoutes.MISSIONS);
  }, []);

  return {
    status,
    select,
    refresh: () => void load(status, true),
    retry: () => void load(status),
    list: lists.tabs[status],
    isLoading: lists.loading.includes(status),
    total: lists.total,
    isBlockedUser: lists.isBlockedUser,
  };
}
