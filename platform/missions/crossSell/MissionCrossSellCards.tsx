import { isIos } from '@device/phone/platform';
import { FlatList } from '@device/views/pagerLists';
import { normalize, SCREEN_WIDTH } from '@platform/core/screen';
import { memo, type ReactNode, useEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { MissionItem } from '../missionsApi';
import type { MissionPage } from '../vocabulary';
import { AllMissionsButton } from './AllMissionsButton';
import { openAllMissions, openCard, trackCardsView } from './actions';
import { CARD_HEIGHT, MisssionsEntry } from './MisssionsEntry';
import { useCategoryMissions } from './useCategoryMissions';

interface Props {
  /** Name of the screen that contains the cards. Only missions for this screen are shown. */
  page: MissionPage;
  /** Shows the cards in a column instead of a row. */
  isVertical?: boolean;
  /**
   * Keeps a row's place free while it loads, so that the content below doesn't move when the cards
   * appear.
   */
  reservesHeight?: boolean;
  /** Style of the box around the cards. Without missions, there is no box. */
  containerStyle?: StyleProp<ViewStyle>;
  /** Shown above the cards, if there are any. */
  heading?: ReactNode;
}

/** Shows missions on another screen, such as missions about referrals on the referral screen. */
export const MissionCrossSellCards = memo(function MissionCrossSellCards({
  page,
  isVertical = false,
  reservesHeight = false,
  containerStyle,
  heading,
}: Props) {
  const missions = useCategoryMissions(page);
  if (!missions?.length) {
    return !missions && reservesHeight ? <View style={styles.reserved} /> : null;
  }
  const Cards = isVertical ? Column : Row;
  return (
    <View style={containerStyle}>
      {heading}
      <Cards missions={missions} page={page} />
    </View>
  );
});

interface CardsProps {
  missions: readonly MissionItem[];
  page: MissionPage;
}

/** Not a list that scrolls, because the page around it does. */
function Column({ missions, page }: CardsProps) {
  useEffect(() => trackCardsView(missions, page, missions[0]), [missions, page]);
  return (
    <View style={styles.column}>
      {missions.map((mission, index) => (
        <MisssionsEntry
          isVertical
          key={mission.id}
          mission={mission}
          missionIndex={index}
          openMissionDetails={() => openCard(missions, page, mission)}
          totalMissions={missions.length}
        />
      ))}
    </View>
  );
}

function Row({ missions, page }: CardsProps) {
  // The list can't replace its callback after the first render, so the callback reads this ref.
  const latestMissions = useRef(missions);
  useEffect(() => {
    latestMissions.current = missions;
  });
  const [viewabilityProps] = useState(() => ({
    viewabilityConfig: { itemVisiblePercentThreshold: 50 },
    onViewableItemsChanged({ viewableItems }: { viewableItems: { item: MissionItem }[] }) {
      trackCardsView(latestMissions.current, page, viewableItems[0]?.item);
    },
  }));
  return (
    <FlatList
      {...viewabilityProps}
      contentContainerStyle={styles.row}
      data={missions}
      decelerationRate="fast"
      horizontal
      keyExtractor={({ id }) => String(id)}
      ListFooterComponent={<AllMissionsButton onAllPress={() => openAllMissions(missions, page)} />}
      renderItem={({ item, index }) => (
        <MisssionsEntry
          isVertical={false}
          mission={item}
          missionIndex={index}
          openMissionDetails={() => openCard(missions, page, item)}
          totalMissions={missions.length}
        />
      )}
      showsHorizontalScrollIndicator={false}
      snapToAlignment={isIos() ? 'center' : 'start'}
      snapToInterval={SCREEN_WIDTH - 36}
    />
  );
}

const styles = StyleSheet.create({
  // This gap plus the width of a card must equal `snapToInterval`.
  row: { gap: 4, paddingHorizontal: normalize(16) },
  reserved: { height: CARD_HEIGHT },
  column: { gap: normalize(6), marginHorizontal: normalize(16) },
});
