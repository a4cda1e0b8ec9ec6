import { addEventListener, removeEventListener } from '@platform/core/pageEvents';
import { useRecord } from '@platform/core/useRecord';
import { useFocusEffect } from '@react-navigation/native';
import { useEffect } from 'react';
import type { MissionItem } from './missionsApi';

type List = readonly MissionItem[];

/**
 * A page's own missions: none before they have come; null after a failure, unless some were known.
 * They are fetched after a claim, and whenever the player comes to the page, since games that he
 * played meanwhile may have brought them on. `fetch` answers nothing when it fails.
 */
export function useMissions(page: string, fetch: () => Promise<List | undefined>) {
  const { record, hasFailed, retry: reload } = useRecord(fetch, false);
  useFocusEffect(reload);
  useEffect(() => {
    addEventListener('MISSION_CLAIM_SUCCESS', page, reload);
    return () => removeEventListener('MISSION_CLAIM_SUCCESS', page);
  }, [page, reload]);
  return { missions: record ?? (hasFailed ? null : undefined), reload };
}
