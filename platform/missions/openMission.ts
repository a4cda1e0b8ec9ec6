import { navigate } from '@platform/core/navigation';
import { MissionRoutes } from '@platform/core/routes';
import { trackMission } from './events';
import type { MissionItem } from './missionsApi';
import { MISSION_STATUS_TITLE, type MissionStatus } from './vocabulary';

/** Returns the analytics properties for a press on a mission's card. */
export function cardPressProperties(
  { mName, id, missionId, cNm }: MissionItem,
  missionStatus: MissionStatus,
  page: string,
) {
  return {
    missionName: mName,
    id,
    status: MISSION_STATUS_TITLE[missionStatus],
    missionId,
    missionType: cNm,
    parentScreen: page,
  };
}

/** Opens the details of a mission from a list of the player's missions. */
export function openMission(
  mission: MissionItem,
  missionStatus: MissionStatus,
  page: string,
): void {
  const details = { ...cardPressProperties(mission, missionStatus, page), source: 'MyMissions' };
  trackMission('MPF_MISSION_CARD_CLICK', details);
  navigate(MissionRoutes.MISSION_DETAILS, { ...mission, missionStatus, page });
}
