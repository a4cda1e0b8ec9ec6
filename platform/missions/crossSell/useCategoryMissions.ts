import { addEventListener, removeEventListener } from '@platform/core/pageEvents';
import { getMissionsAppType } from '@platform/core/utils/build';
import { useEffect, useState } from 'react';
import { getCategoryMissionsList, type MissionItem } from '../missionsApi';
import { MISSION_CATEGORY, type MissionPage } from '../vocabulary';

/** A page's own missions, fetched anew when the page is told that they are out of date. */
export function useCategoryMissions(page: MissionPage): readonly MissionItem[] {
  const [missions, setMissions] = useState<readonly MissionItem[]>([]);
  useEffect(() => {
    let lastRequest = 0;
    async function load(): Promise<void> {
      lastRequest += 1;
      const request = lastRequest;
      const reply = await getCategoryMissionsList(MISSION_CATEGORY[page], getMissionsAppType());
      // A slow answer knows less than the one that was asked for after it.
      if (reply?.status?.success && request === lastRequest) {
        setMissions(reply.data?.data?.list ?? []);
      }
    }
    void load();
    addEventListener('MISSION_CLAIM_SUCCESS', page, load);
    return () => {
      lastRequest = 0;
      removeEventListener('MISSION_CLAIM_SUCCESS', page);
    };
  }, [page]);
  return missions;
}
