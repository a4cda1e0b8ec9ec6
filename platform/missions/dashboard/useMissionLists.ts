import { addEventListener, removeEventListener } from '@platform/core/pageEvents';
import { MissionRoutes, type ParamsOf } from '@platform/core/routes';
import { InternetStatus } from '@platform/core/sentinels';
import type { PlatformState } from '@platform/core/slices';
import { emptyObj } from '@platform/core/store';
import { getMissionsAppType } from '@platform/core/utils/build';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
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

/** By `MISSION_STATUS`. */
const REQUESTS = [getActiveMissionsList, getClaimedMissionsList, getPastMissionsList] as const;

/** One tab's missions: null before the first reply, nothing after a failed one. */
export type TabList = readonly MissionItem[] | null | undefined;

interface Lists {
  tabs: readonly TabList[];
  /** Tabs whose list is on its way, and shows only then. */
  loading: readonly MissionStatus[];
  /** What the player has earned; nothing before that is known. */
  total?: number;
  /** He has to show who he is first. */
  isBlockedUser: boolean;
}
const START: Lists = { tabs: [null, null, null], loading: [], isBlockedUser: false };

/** The player's missions by tab; each list is fetched when it is first looked at. */
export function useMissionLists(params: Partial<ParamsOf<'Missions'>> = emptyObj) {
  const [status, setStatus] = useState<MissionStatus>(MISSION_STATUS.ACTIVE);
  const [lists, setLists] = useState(START);
  const shown = useRef({ status, tabs: lists.tabs });
  const loadedOnce = useRef(false);
  /** By tab; an answer to any other request is out of date. */
  const latestRequest = useRef<Partial<Record<MissionStatus, object>>>({});
  const connection = useSelector(({ authStore }: PlatformState) => authStore.isConnected);
  useEffect(() => {
    shown.current = { status, tabs: lists.tabs };
  });

  async function load(tab: MissionStatus, isRefresh = false): Promise<void> {
    const request = {};
    latestRequest.current[tab] = request;
    const others = (known: Lists) => known.loading.filter((other) => other !== tab);
    setLists((known) => ({
      ...known,
      loading: isRefresh ? others(known) : [...others(known), tab],
    }));
    const exType = params.isRakeback ? MissionExTypes.RAKEBACK : MissionExTypes.DEFAULT;
    const reply = await REQUESTS[tab](getMissionsAppType(), exType);
    if (latestRequest.current[tab] !== request) {
      return;
    }
    const data = reply?.status?.success ? reply.data : undefined;
    // A player without missions may have no list either.
    const received = data && (data.list ?? []);
    loadedOnce.current = true;
    setLists((known) => ({
      tabs: known.tabs.map((list, index) => (index === tab ? received : list)),
      loading: others(known),
      total: data && tab === MISSION_STATUS.ACTIVE ? data.total : known.total,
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
  const refreshAfterClaim = useEffectEvent(() => {
    latestRequest.current = {};
    // The mission stands in another tab now, whose list is fetched when it is looked at.
    setLists(({ tabs, ...known }) => ({
      ...known,
      tabs: tabs.map((list, tab) => (tab === status ? list : null)),
    }));
    void load(status, true);
  });
  const start = useEffectEvent(() => void load(status));
  useEffect(start, []);
  useEffect(() => {
    if (connection === InternetStatus.RESTORED && !loadedOnce.current) {
      refresh();
    }
  }, [connection]);
  // biome-ignore lint/correctness/useExhaustiveDependencies(params): the screen was opened anew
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
