import { addEventListener, removeEventListener } from '@platform/core/pageEvents';
import type { DataEvent } from '@platform/core/serverData';
import { useLoadedData } from '@platform/core/useLoadedData';
import { useFocusEffect } from '@react-navigation/native';
import { useEffect } from 'react';
import type { MissionItem } from './missionsApi';

type List = readonly MissionItem[];

/**
 * Returns the missions for a screen: undefined while they load for the first time, null if that has
 * failed. Fetches them again after a claim and at each visit of the screen, because games may have
 * changed the progress. `fetch` has to return undefined if it fails.
 */
export function useMissions(
  page: string,
  fetch: () => Promise<List | undefined>,
  reloadAfter: readonly DataEvent[] = ['connection', 'newDay'],
) {
  const {
    record,
    hasFailed,
    retry: reload,
  } = useLoadedData(fetch, { loadsOnMount: false, reloadAfter });
  useFocusEffect(reload);
  useEffect(() => {
    addEventListener('MISSION_CLAIM_SUCCESS', page, reload);
    return () => removeEventListener('MISSION_CLAIM_SUCCESS', page);
  }, [page, reload]);
  return { missions: record ?? (hasFailed ? null : undefined), reload };
}
