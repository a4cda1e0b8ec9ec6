/*
 * Filters the given battle ids down to those that are in the lobby's list and not over, and
 * renders a card for each. The tiles come from the store, while the passing of time is handled by
 * useTimedValue, so the list can shrink without a store update. One analytics event is sent per
 * mount.
 */
import { BattleInfo } from '@app/battles/cards/BattleInfo';
import { isBattleOver } from '@app/battles/cards/schedule';
import { mixpanelEvent } from '@app/config/analytics';
import { USER_COHORT } from '@app/protocol/lobby/vocabulary';
import { useAppSelector } from '@app/store/rootStore';
import { TaggedView } from '@app/ui/TaggedView';
import { Text } from '@app/ui/Text';
import { useTimedValue } from '@app/ui/useTimedValue';
import { normalize } from '@platform/core/screen';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { MixpanelEvents } from '../events';

interface Props {
  battleIds: readonly number[];
  source?: string;
  onPressCallback: () => void;
}

/** Shows cards of battles to play next. A card disappears when the time of its battle is over. */
export function RecommendedBattles({ battleIds, source = '', onPressCallback }: Props) {
  const battles = useAppSelector(({ cashGame }) => cashGame.battles);
  // An id without a tile counts as not playable, so its card appears only once the tile is in the
  // store.
  const isPlayable = (battleId: number) => {
    const tile = battles[battleId];
    return tile !== undefined && !isBattleOver(tile);
  };
  // The result isn't used here: the call makes the component render again when the number of
  // playable battles changes. Like the other hooks, it must stay above the early return.
  useTimedValue(() => battleIds.filter(isPlayable).length);
  const trackShown = useEffectEvent(() =>
    mixpanelEvent(MixpanelEvents.MPF_BATTLE_RECOMMENDATION_SHOWN, {
      source,
      userCohort: USER_COHORT.OLD,
      battleIds,
      instantMatchIds: [],
    }),
  );
  // The empty list limits the event to the mount. The effect event reads the current props, so
  // they needn't be dependencies.
  useEffect(() => trackShown(), []);
  const playable = battleIds.filter(isPlayable);
  // Without this check, the tag would remain around an empty box after the last battle ended.
  if (playable.length === 0) {
    return null;
  }
  return (
    <TaggedView
      tagText={
        <Text fontSize={11} weight="semibold">
          {'Recommended  Battles'}
        </Text>
      }
    >
      <View style={styles.cards}>
        {playable.map((battleId, index) => (
          <BattleInfo
            key={battleId}
            battleId={battleId}
            index={index}
            source={source}
            onStartSearchCallback={onPressCallback}
          />
        ))}
      </View>
    </TaggedView>
  );
}

const styles = StyleSheet.create({
  cards: {
    gap: normalize(12),
    paddingTop: normalize(19),
    paddingHorizontal: normalize(7),
    paddingBottom: normalize(8),
  },
});
