/*
 * Holds what happens when mission cards are seen or pressed: each function reports to analytics,
 * and the two for presses also navigate. The components pass the list as it is shown, because
 * positions and totals are taken from it.
 */
import { navigate } from '@platform/core/navigation';
import { MissionRoutes } from '@platform/core/routes';
import { sendCTEvent } from '@platform/services/analytics/events';
import { MissionEventsCT, trackMission } from '../events';
import type { MissionItem } from '../missionsApi';
import { cardPressProperties } from '../openMission';
import { MISSION_STATUS } from '../vocabulary';

type Missions = readonly MissionItem[];

/** Tracks that mission cards are shown. `first` is the first visible mission. */
export function trackCardsView(missions: Missions, page: string, first?: MissionItem): void {
  // Positions count from 1, and -1 means that no card was visible. The search goes by id, so a
  // mission object from an earlier load is still found.
  trackMission('MPF_MISSION_CARD_CAROUSEL_VIEW', {
    id: first?.id,
    missionName: first?.mName,
    parentScreen: page,
    currentCardIndex: first ? missions.findIndex(({ id }) => id === first.id) + 1 : -1,
    totalCards: missions.length,
  });
}

export function openCard(missions: Missions, page: string, mission: MissionItem): void {
  const missionStatus = MISSION_STATUS.ACTIVE;
  const details = {
    ...cardPressProperties(mission, missionStatus, page),
    source: 'Carousal',
    sportType: '',
    currentProgress: mission.comPtg,
  };
  trackMission('MPF_MISSION_CARD_CLICK', details);
  // `indexOf` compares objects, so `mission` must come from this same array: the third of five
  // gives `clickedIndex` 3.
  trackMission('MPF_MISSON_CAROUSEL_CLICK', {
    ...details,
    totalIndex: missions.length,
    clickedIndex: missions.indexOf(mission) + 1,
    missionExpiryTimestamp: mission.expiry,
    CTAVisible: mission.btnTxt,
    currentScreenSpecific: '',
    game: '',
  });
  // `page` and `missionStatus` come after the spread, so they win over mission fields with the
  // same names.
  navigate(MissionRoutes.MISSION_DETAILS, { ...mission, page, missionStatus });
}

export function openAllMissions(missions: Missions, page: string): void {
  navigate(MissionRoutes.MISSIONS, { page });
  sendCTEvent(MissionEventsCT.MISSION_CLICK, { route: '' });
  const details = { parentScreen: page, totalMissions: missions.length };
  trackMission('MPF_MISSION_CAROUSEL_ALL_CLICK', details);
}
