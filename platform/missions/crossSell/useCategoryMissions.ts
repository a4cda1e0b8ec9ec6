import { getMissionsAppType } from '@platform/core/utils/build';
import { getCategoryMissionsList, type MissionItem } from '../missionsApi';
import { useMissions } from '../useMissions';
import { MISSION_CATEGORY, type MissionPage } from '../vocabulary';

/**
 * Returns the player's active missions that belong to a screen: undefined while they load for the
 * first time, [] if that has failed.
 */
export function useCategoryMissions(page: MissionPage): readonly MissionItem[] | undefined {
  const fetch = async () => {
    const reply = await getCategoryMissionsList(MISSION_CATEGORY[page], getMissionsAppType());
    return reply?.status?.success ? (reply.data?.data?.list ?? []) : undefined;
  };
  // At midnight, the lobby requests only battles and balance. The missions follow at the next visit.
  const { missions } = useMissions(page, fetch, ['connection']);
  return missions === null ? [] : missions;
}
