/*
 * Puts a column of mission cards with a heading into the lobby, or nothing if the profile in the
 * store reports no active missions. The profile works as a gate: the cards mount, and ask for
 * their missions, only once it reports some. Until then, the component asks for the profile again.
 */
import { PALETTE } from '@device/views/palette';
import { textsOf } from '@platform/config/languages';
import { fetchHamburgerProfileDataAction } from '@platform/core/actions/profile';
import { navigate } from '@platform/core/navigation';
import { MissionRoutes } from '@platform/core/routes';
import { normalize } from '@platform/core/screen';
import type { PlatformState } from '@platform/core/slices';
import { dispatchAction } from '@platform/core/store';
import { useRetry } from '@platform/core/useRetry';
import { FONTS } from '@platform/ui/theme';
import { Button } from '@platform/ui/touchables';
import { fontType, VXText } from '@platform/ui/VXText';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useSelector } from 'react-redux';
import { MissionCrossSellCards } from './MissionCrossSellCards';

/** Lists missions that players complete by playing battles. Shown below the lobby's battles. */
export default function LobbyMissions() {
  // Reduced to a boolean, so a changed value in the profile renders this component again only when
  // missions appear or disappear.
  const hasMissions = useSelector(({ profileStore }: PlatformState) =>
    Boolean(profileStore.activeMissions),
  );
  // The player may have got the first missions since the last visit.
  useRetry(!hasMissions, () => dispatchAction(fetchHamburgerProfileDataAction()));
  // This return must stay below the hooks, because React needs the same hooks in the same order at
  // each render.
  if (!hasMissions) {
    return null;
  }
  // The heading is handed over instead of being drawn here, so it stays away while the cards load
  // and when the list is empty.
  return <MissionCrossSellCards heading={<Heading />} isVertical page="Casual" />;
}

function Heading() {
  return (
    <View style={styles.head}>
      <VXText role="heading" type={fontType.BC_16} weight={FONTS.semiBold}>
        Missions for you
      </VXText>
      <Button
        accessibilityLabel="View all missions"
        customStyle={styles.all}
        onPress={() => navigate(MissionRoutes.MISSIONS, { page: 'Lobby' })}
      >
        <VXText color={PALETTE.link} type={fontType.BC_12}>
          {textsOf('missions')('viewAll')}
        </VXText>
        <Svg fill="none" height={normalize(14)} viewBox="0 0 24 24" width={normalize(14)}>
          <Path
            d="M15 17l5-5l-5-5M20 12H9a5 5 0 0 0-5 5v1"
            stroke={PALETTE.link}
            strokeLinecap="round"
            strokeLinejoin="round"
            strokeWidth={2}
          />
        </Svg>
      </Button>
    </View>
  );
}

/**
 * The side margins of `head` equal those of the card column, which keeps the title in line with
 * the cards.
 */
const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: normalize(16),
    marginTop: normalize(10),
    marginBottom: normalize(4),
  },
  all: { flexDirection: 'row', alignItems: 'center', gap: normalize(4), minHeight: normalize(32) },
});
