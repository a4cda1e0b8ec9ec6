import { lobbyImages } from '@app/assets/images';
import { TimeSyncUtil } from '@app/connection/TimeSyncUtil';
import { useShallowSelector } from '@app/store/rootStore';
import { FadeInOut } from '@app/ui/FadeInOut';
import { Image } from '@app/ui/Image';
import { EmptyView, Row } from '@app/ui/layout';
import { SimpleCountDown } from '@app/ui/SimpleCountDown';
import type { FontWeight } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { useEffect, useEffectEvent, useState } from 'react';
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
  const [isCounting, setCounting] = useState(false);
  const { searchActiveOnCurrentTemplate, endTs, status } = useShallowSelector((state) => ({
    ...searchStateOf(state, battleId),
    endTs: state.gameSearch.gameState.endTs,
    status: state.cashGame.battlesStatus[battleId]?.value,
  }));
  return (
    <FadeInOut changingValue={isCounting}>
      <Row contentGravity="flex-end">
        <View style={[styles.timer, !isCounting && styles.hidden]}>
          <Image source={lobbyImages.goldenClock} width={normalize(12)} aspectRatio={1} />
          <EmptyView space={4} />
          <InstantContestTimer
            endTs={endTs}
            searchActiveOnCurrentTemplate={searchActiveOnCurrentTemplate}
            fontColor={COLORS.Yellow2}
            onTimerStart={() => setCounting(true)}
            onTimerEnd={() => setCounting(false)}
          />
        </View>
        {!isCounting && status && <TemplateStatus status={status} />}
        {!isCounting && !status && isScheduled && (
          <BattleTimer battleId={battleId} isLive={isLive} isContest />
        )}
      </Row>
    </FadeInOut>
  );
}

interface TimerProps {
  endTs?: number | string;
  searchActiveOnCurrentTemplate: boolean;
  fontSize?: number;
  fontWeight?: FontWeight;
  fontColor?: string;
  onTimerStart: () => void;
  onTimerEnd: () => void;
}

function InstantContestTimer({
  endTs,
  searchActiveOnCurrentTemplate,
  fontSize,
  fontWeight,
  fontColor,
  onTimerStart,
  onTimerEnd,
}: TimerProps) {
  const endTime = Number(endTs);
  const notifyParent = useEffectEvent((isRunning: boolean) =>
    (isRunning ? onTimerStart : onTimerEnd)(),
  );
  useEffect(() => {
    notifyParent(searchActiveOnCurrentTemplate && TimeSyncUtil.getCurrentTime() < endTime);
  }, [endTime, searchActiveOnCurrentTemplate]);
  return (
    <SimpleCountDown
      endTime={endTime}
      prefix=""
      fontSize={fontSize}
      fontWeight={fontWeight}
      color={fontColor}
      onTimerEnd={onTimerEnd}
    />
  );
}

const styles = StyleSheet.create({
  timer: {
    minWidth: normalize(80),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
  },
  hidden: { display: 'none' },
});
