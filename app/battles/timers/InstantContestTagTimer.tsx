/*
 * Chooses at most one of three contents for the tag, in a fixed order: countdown of the own
 * search, status text, schedule. The store supplies the search state, its end time and the status,
 * while the schedule flags come from the parent. `isCounting` decides the first choice and also
 * drives the fade, so a change between status and schedule alone doesn't alter `changingValue`.
 */
import { lobbyImages } from '@app/assets/images';
import { TimeSyncUtil } from '@app/connection/TimeSyncUtil';
import { useShallowSelector } from '@app/store/rootStore';
import { FadeInOut } from '@app/ui/FadeInOut';
import { Image } from '@app/ui/Image';
import { EmptyView, Row } from '@app/ui/layout';
import { SimpleCountDown } from '@app/ui/SimpleCountDown';
import { COLORS } from '@app/ui/theme';
import { useTimedValue } from '@app/ui/useTimedValue';
import { normalize } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';
import { searchStateOf } from '../cards/battleState';
import { BattleTimer } from './BattleTimer';
import { TemplateStatus } from './TemplateStatus';

interface TagProps {
  battleId: number;
  isLive: boolean;
  isScheduled: boolean;
}

/**
 * Tag on the card of an instant contest. Shows the remaining time of the player's own search,
 * otherwise the server's status text, otherwise the schedule.
 */
export function InstantContestTagTimer({ battleId, isLive, isScheduled }: TagProps) {
  // The selector builds a new object on each call, so its fields have to be compared one by one;
  // comparing references would always report a change.
  const { searchActiveOnCurrentTemplate, endTs, status } = useShallowSelector((state) => ({
    ...searchStateOf(state, battleId),
    endTs: state.gameSearch.gameState.endTs,
    status: state.cashGame.battlesStatus[battleId]?.value,
  }));
  // A missing `endTs` becomes NaN. Each comparison with NaN is false, so no countdown appears
  // then.
  const endTime = Number(endTs);
  // At exactly `endTime` the search no longer counts, and the tag falls back to the status or the
  // schedule.
  const isCounting = useTimedValue(
    () => searchActiveOnCurrentTemplate && TimeSyncUtil.getCurrentTime() < endTime,
  );
  return (
    <FadeInOut changingValue={isCounting}>
      <Row contentGravity="flex-end">
        {isCounting && (
          <View style={styles.timer}>
            <Image source={lobbyImages.goldenClock} width={normalize(12)} aspectRatio={1} />
            <EmptyView space={4} />
            <SimpleCountDown endTime={endTime} prefix="" color={COLORS.Yellow2} />
          </View>
        )}
        {!isCounting && status && <TemplateStatus status={status} />}
        {!isCounting && !status && isScheduled && (
          <BattleTimer battleId={battleId} isLive={isLive} isContest />
        )}
      </Row>
    </FadeInOut>
  );
}

const styles = StyleSheet.create({
  timer: {
    minWidth: normalize(80),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
  },
});
