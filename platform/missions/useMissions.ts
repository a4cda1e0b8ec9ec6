import { addEventListener, removeEventListener } from '@platform/core/pageEvents';
import { useEffect, useState } from 'react';
import type { MissionItem } from './missionsApi';

type List = readonly MissionItem[];

/**
 * A page's own missions, fetched anew when the page is told that they are out of date. `fetch`
 * answers nothing when it fails, which leaves what was known, or null if that is nothing.
 */
export function useMissions(page: string, fetch: () => Promise<List | undefined>) {
  const [missions, setMissions] = useState<List | null>();
  useEffect(() => {
    let lastRequest = 0;
    async function load(): Promise<void> {
      lastRequest += 1;
      const request = lastRequest;
      const list = await fetch();
      // A slow answer knows less than the one that was asked for after it.
      if (request === lastRequest) {
        setMissions((known = null) => list ?? known);
      }
    }
    void load();
    addEventListener('MISSION_CLAIM_SUCCESS', page, load);
    return () => {
      lastRequest = 0;
      removeEventListener('MISSION_CLAIM_SUCCESS', page);
    };
  }, [page, fetch]);
  return missions;
}
