import { isIos } from '@device/phone/platform';
import { normalize, SCREEN_WIDTH } from '@platform/core/screen';
import { memo, useEffect, useRef, useState } from 'react';
import { FlatList, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { MissionItem } from '../missionsApi';
import type { MissionPage } from '../vocabulary';
import { AllMissionsButton } from './AllMissionsButton';
import { openAll, openCard, reportView } from './actions';
import { MisssionsEntry } from './MisssionsEntry';
import { useCategoryMissions } from './useCategoryMissions';

interface Props {
  /** The screen around it, whose missions it shows. */
  page: MissionPage;
  /** One below the other instead of side by side. */
  isVertical?: boolean;
  /** Of the box, as long as there is a mission in it. */
  containerStyle?: StyleProp<ViewStyle>;
}

/** Missions that another screen's own doings bring on. */
export const MissionCrossSellCards = memo(function MissionCrossSellCards({
  page,
  isVertical = false,
  containerStyle,
}: Props) {
  const missions = useCategoryMissions(page);
  if (missions.length === 0) {
    return null;
  }
  const Cards = isVertical ? Column : Row;
  return (
    <View style={containerStyle}>
      <Cards missions={missions} page={page} />
    </View>
  );
});

interface CardsProps {
  missions: readonly MissionItem[];
  page: MissionPage;
}

/** Part of a page that scrolls as a whole. */
function Column({ missions, page }: CardsProps) {
  useEffect(() => reportView(missions, page, missions[0]), [missions, page]);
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
  // The list keeps the function of its first drawing.
  const latest = useRef(missions);
  useEffect(() => {
    latest.current = missions;
  });
  const [viewing] = useState(() => ({
    viewabilityConfig: { itemVisiblePercentThreshold: 50 },
    onViewableItemsChanged({ viewableItems }: { viewableItems: { item: MissionItem }[] }) {
      reportView(latest.current, page, viewableItems[0]?.item);
    },
  }));
  return (
    <FlatList
      {...viewing}
      contentContainerStyle={styles.row}
      data={missions}
      decelerationRate="fast"
      horizontal
      keyExtractor={({ id }) => String(id)}
      ListFooterComponent={<AllMissionsButton onAllPress={() => openAll(missions, page)} />}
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
  // A card and the gap make up the interval that the list snaps to.
  row: { gap: 4, paddingHorizontal: normalize(16) },
  column: { gap: normalize(6), marginHorizontal: normalize(16) },
});
