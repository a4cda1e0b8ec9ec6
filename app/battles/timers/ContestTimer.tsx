import raraZorvakCard from '@app/assets/animations/raraZorvakCard.json';
import { lobbyImages } from '@app/assets/images';
import { TimeSyncUtil } from '@app/connection/TimeSyncUtil';
import { CONTEST_STATUS } from '@app/protocol/lobby/vocabulary';
import { useShallowSelector } from '@app/store/rootStore';
import { FadeInOut } from '@app/ui/FadeInOut';
import { Image } from '@app/ui/Image';
import { LottieView } from '@app/ui/LottieView';
import { Row } from '@app/ui/layout';
import { SimpleCountDown } from '@app/ui/SimpleCountDown';
import type { FontWeight } from '@app/ui/Text';
import { useTimedValue } from '@app/ui/useTimedValue';
import { normalize } from '@platform/core/screen';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

interface ContestTimerProps {
  battleId: number;
  fontSize?: number;
  fontWeight?: FontWeight;
  fontColor?: string;
  onTimerStart?: () => void;
  onTimerEnd?: () => void;
}

/**
 * Countdown until a contest closes for new players and its games start. Calls `onTimerEnd` at that
 * moment. Also, whenever the countdown appears or the contest changes, calls `onTimerStart` if the
 * contest is open, or `onTimerEnd` if not.
 */
export function ContestTimer({
  battleId,
  fontSize,
  fontWeight,
  fontColor,
  onTimerStart,
  onTimerEnd,
}: ContestTimerProps) {
  const { startTime, endTime, status } = useShallowSelector(({ cashGame }) => {
    const contest = cashGame.contestDetails[battleId];
    return {
      startTime: contest?.startTime,
      endTime: Number(contest?.endTime ?? 0),
      status: contest?.status,
    };
  });
  const notifyParent = useEffectEvent((isOpen: boolean) =>
    (isOpen ? onTimerStart : onTimerEnd)?.(),
  );
  // The list with the contest may arrive shortly before `startTime`.
  const isOpen = useTimedValue(() => {
    const now = TimeSyncUtil.getCurrentTime();
    return status === CONTEST_STATUS.CREATED && Number(startTime) <= now && now < endTime;
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies(endTime): the next round has begun
  useEffect(() => notifyParent(isOpen), [isOpen, endTime]);
  return (
    <SimpleCountDown
      endTime={endTime}
      fontSize={fontSize}
      fontWeight={fontWeight}
      color={fontColor}
    />
  );
}

/** Tag on the card of a pooling contest: the time until it closes, or "ZORVAK" if it isn't open. */
export function ContestTagTimer({ battleId }: { battleId: number }) {
  const [isLive, setLive] = useState(false);
  return (
    <FadeInOut changingValue={isLive}>
      <Row contentGravity="flex-start">
        <LottieView source={raraZorvakCard} autoPlay loop style={styles.badge} />
        <View style={[styles.timer, !isLive && styles.hidden]}>
          <ContestTimer
            battleId={battleId}
            fontColor="#FF6D77"
            onTimerStart={() => setLive(true)}
            onTimerEnd={() => setLive(false)}
          />
        </View>
        {!isLive && (
          <Image source={lobbyImages.zorvakText} width={normalize(56)} height={normalize(12)} />
        )}
      </Row>
    </FadeInOut>
  );
}

const styles = StyleSheet.create({
  badge: { width: normalize(20), height: normalize(20) },
  timer: { marginLeft: normalize(4) },
  hidden: { display: 'none' },
});
