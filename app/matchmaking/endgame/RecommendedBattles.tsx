import { BattleInfo } from '@app/battles/cards/BattleInfo';
import { mixpanelEvent } from '@app/config/analytics';
import { USER_COHORT } from '@app/protocol/lobby/vocabulary';
import { TaggedView } from '@app/ui/TaggedView';
import { Text } from '@app/ui/Text';
import { normalize } from '@platform/core/screen';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { MixpanelEvents } from '../events';

interface Props {
  battleIds: readonly number[];
  source?: string;
  onPressCallback: () => void;
}

/** Battles to play next, as the lobby shows them. */
export function RecommendedBattles({ battleIds, source = '', onPressCallback }: Props) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: told once, of what shows at first
  useEffect(() => {
    mixpanelEvent(MixpanelEvents.MPF_BATTLE_RECOMMENDATION_SHOWN, {
      source,
      userCohort: USER_COHORT.OLD,
      battleIds,
      instantMatchIds: [],
    });
  }, []);
  return (
    <TaggedView
      tagText={
        <Text fontSize={11} weight="semibold">
          {'Recommended  Battles'}
        </Text>
      }
    >
      <View style={styles.cards}>
        {battleIds.map((battleId, index) => (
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
