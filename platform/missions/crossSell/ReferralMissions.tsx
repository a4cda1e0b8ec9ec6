import { ReferralRoutes } from '@platform/core/routes';
import { normalize } from '@platform/core/screen';
import { MissionCrossSellCards } from './MissionCrossSellCards';

/** To both edges of the screen, where the next card looks in. */
const BLEED = { marginHorizontal: -normalize(16) };

export default function ReferralMissions() {
  return <MissionCrossSellCards containerStyle={BLEED} page={ReferralRoutes.INVITATION} />;
}
