import type { Area } from '@platform/core/area';
import type { MissionItem } from './missionsApi';
import type { MissionStatus } from './vocabulary';

declare module '@platform/core/routes' {
  interface RouteParams {
    EarnCash: {
      /** False where a header stands above the screen already. */
      headerShown?: boolean;
      /** Leads to the games. */
      onPressPlayGame?: () => void;
      /** Runs whenever the player comes to the screen. */
      onLanding?: (() => void) | false;
    };
    Missions: {
      /** Where the player comes from. */
      page?: string;
      isRakeback?: unknown;
      /** Leaves the player no way back. */
      isFromPokerHeader?: unknown;
    };
    MissionDetails: MissionItem & { missionStatus: MissionStatus; page: string };
  }
}

declare module '@platform/core/actions/dialog' {
  interface Dialogs {
    MISSION_CLAIM_SUCCESS: {
      reward?: string;
      id: string;
      missionId: string;
      missionType?: string;
      fromDetailsPage: boolean;
    };
  }
}

export const missions: Area = {
  screens: {
    EarnCash: () => import('./earnCash/EarnCash'),
    Missions: () => import('./dashboard/MissionDashboard'),
    MissionDetails: () => import('./details/MissionDetails'),
  },
  dialogs: { MISSION_CLAIM_SUCCESS: () => import('./claim/ClaimSuccessModal') },
  inserts: {
    lobbyMissions: () => import('./crossSell/LobbyMissions'),
    referralMissions: () => import('./crossSell/ReferralMissions'),
  },
};
