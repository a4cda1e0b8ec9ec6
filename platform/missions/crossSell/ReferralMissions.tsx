import { ReferralRoutes } from '@platform/core/routes';
import { normalize } from '@platform/core/screen';
import type { PlatformState } from '@platform/core/slices';
import { useSelector } from 'react-redux';
import { MissionCrossSellCards } from './MissionCrossSellCards';

/** Cancels the page's margins, so that the cards scroll up to the edges of the screen. */
const FULL_WIDTH = { marginHorizontal: -normalize(16) };

export default function ReferralMissions() {
  // Without active missions there will be no cards, so no place is kept free for them.
  const hasMissions = useSelector(({ profileStore }: PlatformState) =>
    Boolean(profileStore.activeMissions),
  );
  return (
    <MissionCrossSellCards
      containerStyle={FULL_WIDTH}
      page={ReferralRoutes.INVITATION}
      reservesHeight={hasMissions}
    />
  );
}
