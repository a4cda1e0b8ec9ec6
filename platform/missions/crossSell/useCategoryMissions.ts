import { getMissionsAppType } from '@platform/core/utils/build';
import { useCallback } from 'react';
import { getCategoryMissionsList, type MissionItem } from '../missionsApi';
import { useMissions } from '../useMissions';
import { MISSION_CATEGORY, type MissionPage } from '../vocabulary';

/** The missions that belong to what is done on a page. */
export function useCategoryMissions(page: MissionPage): readonly MissionItem[] {
  const fetch = useCallback(async () => {
    const reply = await getCategoryMissionsList(MISSION_CATEGORY[page], getMissionsAppType());
    return reply?.status?.success ? (reply.data?.data?.list ?? []) : undefined;
  }, [page]);
  return useMissions(page, fetch).missions ?? [];
}
