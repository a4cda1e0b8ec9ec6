/*
 * Shows the missions of one tab and tells four states apart: loading, failed, empty and filled.
 * The loader comes first, so a missing list counts as a failure only after loading has ended.
 * Normal and rakeback missions share this list and differ in the card, the line above it and the
 * texts for an empty tab.
 */
import { RefreshControl } from '@device/views/RefreshControl';
import { textsOf } from '@platform/config/languages';
import { MissionRoutes } from '@platform/core/routes';
import { normalize } from '@platform/core/screen';
import { CdnImages } from '@platform/ui/CdnImages';
import { COLORS } from '@platform/ui/colors';
import { Image } from '@platform/ui/Image';
import { ApiFailed } from '@platform/ui/ListStates';
import { MatchListLoader } from '@platform/ui/Shimmer';
import { fontType, VXText } from '@platform/ui/VXText';
import { FlatList, StyleSheet, View } from 'react-native';
import { MissionCard } from '../cards/MissionCard';
import { openMission } from '../openMission';
import { getTextKeyWithStatus } from '../texts';
import type { MissionStatus } from '../vocabulary';
import { RakebackMissionCard } from './RakebackMissionCard';
import type { TabList } from './useMissionLists';

/** Keys of the texts for empty lists, indexed by `MISSION_STATUS`. */
const EMPTY = ['emptyList', 'emptyCompletedList', 'emptyExpiredList'] as const;
/**
 * Needs the same order as `EMPTY`, because one status indexes both: status 1 picks
 * 'rakebackEmptyCompletedList' here and 'emptyCompletedList' there.
 */
const EMPTY_RAKEBACK = [
  'rakebackEmptyList',
  'rakebackEmptyCompletedList',
  'rakebackEmptyExpiredList',
] as const;

interface Props {
  /**
   * Undefined after loading means that the request failed and offers a retry; an empty array means
   * that the player has no missions with this status.
   */
  list: TabList;
  isLoading: boolean;
  onRefresh: () => void;
  onRetry: () => void;
  missionStatus: MissionStatus;
  isRakeback: boolean;
}

export function MissionsList(props: Props) {
  const { list, isLoading, onRefresh, onRetry, missionStatus, isRakeback } = props;
  if (isLoading) {
    return <MatchListLoader customStyle={styles.loader} />;
  }
  // Both cards accept the same props from `renderItem`. The rakeback card doesn't read the text
  // keys that `getTextKeyWithStatus` adds.
  const Card = isRakeback ? RakebackMissionCard : MissionCard;
  // The message for an empty tab lies over the list instead of inside it, so it is centred in the
  // whole area. The list stays mounted underneath and can still be pulled to refresh.
  return (
    <View style={styles.area}>
      <FlatList
        contentContainerStyle={styles.content}
        data={list}
        keyExtractor={({ id }) => String(id)}
        ListEmptyComponent={list === undefined ? <ApiFailed onRetry={onRetry} /> : null}
        ListHeaderComponent={
          isRakeback && list?.length ? (
            <VXText type={fontType.BC_14}>{textsOf('missions')('pokerForRewards')}</VXText>
          ) : null
        }
        refreshControl={<RefreshControl onRefresh={onRefresh} refreshing={false} />}
        renderItem={({ item }) => (
          <Card
            {...getTextKeyWithStatus(item, missionStatus)}
            mission={item}
            missionStatus={missionStatus}
            onMissionDetailsPress={() => openMission(item, missionStatus, MissionRoutes.MISSIONS)}
            page={MissionRoutes.MISSIONS}
          />
        )}
        showsVerticalScrollIndicator={false}
      />
      {list?.length === 0 && (
        <View style={styles.empty}>
          <Image source={{ uri: CdnImages.emptyStar }} style={styles.star} />
          <VXText color={COLORS.grey17} style={styles.text} type={fontType.BC_14}>
            {textsOf('gameMissions')((isRakeback ? EMPTY_RAKEBACK : EMPTY)[missionStatus])}
          </VXText>
        </View>
      )}
    </View>
  );
}

/**
 * `pointerEvents: 'none'` on `empty` matters: the overlay covers the whole list and would
 * otherwise catch the pull gesture. `flexGrow` lets the content fill the area even when there are
 * few cards or only the retry view.
 */
const styles = StyleSheet.create({
  loader: { paddingTop: 0, paddingHorizontal: normalize(10) },
  area: { flex: 1 },
  content: { flexGrow: 1, gap: normalize(12), padding: normalize(16), paddingTop: normalize(2) },
  empty: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalize(12),
    pointerEvents: 'none',
  },
  star: { width: 80, height: 80 },
  text: { textAlign: 'center' },
});
