import { addEventListener, removeEventListener } from '@platform/core/pageEvents';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import type { MissionItem } from './missionsApi';

type List = readonly MissionItem[];

/**
 * A page's own missions: none before they have come; null after a failure, unless some were known.
 * They are fetched after a claim, and whenever the player comes to the page, since games that he
 * played meanwhile may have brought them on. `fetch` answers nothing when it fails.
 */
export function useMissions(page: string, fetch: () => Promise<List | undefined>) {
  const [missions, setMissions] = useState<List | null>();
  const lastRequest = useRef(0);
  const reload = useCallback(async () => {
    lastRequest.current += 1;
    const turn = lastRequest.current;
    setMissions((known) => known ?? undefined);
    const list = await fetch();
    // A slow answer knows less than the one that was asked for after it.
    if (turn === lastRequest.current) {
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
