import { ReferralRoutes } from '@platform/core/routes';
import { MissionCrossSellCards } from './MissionCrossSellCards';

export default function ReferralMissions() {
  return <MissionCrossSellCards page={ReferralRoutes.INVITATION} />;
}
