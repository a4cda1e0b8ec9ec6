import type { Area } from '@platform/core/area';
import type { MissionItem } from './missionsApi';
import type { MissionStatus } from './vocabulary';

declare module '@platform/core/routes' {
  interface RouteParams {
    EarnCash: {
      /** False if the screen is shown as a tab, because all tabs share one header. */
      headerShown?: boolean;
      /** Called by the button for playing, which is shown if there are no missions. */
      onPressPlayGame?: () => void;
      /** Called at each visit of the screen. */
      onLanding?: (() => void) | false;
    };
    Missions: {
      /** Screen from which the player comes, for analytics. */
      page?: string;
      /** Shows only missions that pay back a part of the player's fees ("rakeback"). */
      isRakeback?: unknown;
      /** Disables the back button. */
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
