import { ReferralRoutes } from '@platform/core/routes';
import { normalize } from '@platform/core/screen';
import { MissionCrossSellCards } from './MissionCrossSellCards';

/** Cancels the page's margins, so that the cards scroll up to the edges of the screen. */
const FULL_WIDTH = { marginHorizontal: -normalize(16) };

export default function ReferralMissions() {
  return <MissionCrossSellCards containerStyle={FULL_WIDTH} page={ReferralRoutes.INVITATION} />;
}
