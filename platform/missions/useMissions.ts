import { addEventListener, removeEventListener } from '@platform/core/pageEvents';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import type { MissionItem } from './missionsApi';

type List = readonly MissionItem[];

/**
 * A page's own missions: nothing before the first answer, null as long as none has come. They are
 * fetched whenever the player comes to the page, since games that he played meanwhile may have
 * brought them on, and after a claim. When `fetch` fails and answers nothing, what was known stays.
 */
export function useMissions(page: string, fetch: () => Promise<List | undefined>) {
  const [missions, setMissions] = useState<List | null>();
  const lastRequest = useRef(0);
  const reload = useCallback(async () => {
    lastRequest.current += 1;
    const request = lastRequest.current;
    setMissions((known) => known ?? undefined);
    const list = await fetch();
    // A slow answer knows less than the one that was asked for after it.
    if (request === lastRequest.current) {
      setMissions((known = null) => list ?? known);
    }
  }, [fetch]);
  useFocusEffect(useCallback(() => void reload(), [reload]));
  useEffect(() => {
    addEventListener('MISSION_CLAIM_SUCCESS', page, reload);
    return () => removeEventListener('MISSION_CLAIM_SUCCESS', page);
  }, [page, reload]);
  return { missions, reload };
}
