import { navigate } from '@platform/core/navigation';
import { MissionRoutes } from '@platform/core/routes';
import { trackMission } from './events';
import type { MissionItem } from './missionsApi';
import { MISSION_STATUS_TITLE, type MissionStatus } from './vocabulary';

/** What is reported of a mission whose card was pressed. */
export function clickDetails(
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

/** From a card of the player's own list. */
export function openMission(
  mission: MissionItem,
  missionStatus: MissionStatus,
  page: string,
): void {
  const details = { ...clickDetails(mission, missionStatus, page), source: 'MyMissions' };
  trackMission('MPF_MISSION_CARD_CLICK', details);
  navigate(MissionRoutes.MISSION_DETAILS, { ...mission, missionStatus, page });
}
