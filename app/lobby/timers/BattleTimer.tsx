/*
 * Counts down to a battle's start or, while `isLive` is set, to its end. Both spans are measured
 * from the `currentTime` stored with the battle and not from the device's clock. When the first
 * countdown finishes, the span to the end is set anew and the parent is told; only the parent can
 * then switch `isLive`.
 */
import { lobbyImages } from '@app/assets/images';
import { DEFAULT } from '@app/config/texts';
import { useShallowSelector } from '@app/store/rootStore';
import { CountDown } from '@app/ui/CountDown';
import { Image } from '@app/ui/Image';
import { EmptyView, Row } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { useEffect, useState } from 'react';
import { clearBattleReminderAction } from './clearBattleReminder';

interface BattleTimerProps {
  battleId: string;
  isLive: boolean;
  whenBattleStarts?: () => void;
  whenBattleEnds?: () => void;
  /** On the dark card of a contest everything is white. */
  isContest?: boolean;
}

/**
 * Takes stamps in milliseconds: from '1000' to '61000' gives 60. A missing stamp gives NaN.
 */
const secondsBetween = (from: unknown, to: unknown) => (Number(to) - Number(from)) / 1000;

/** "Starts in 02h 15m" on the card of a scheduled battle, "Ends in …" once it runs. */
export function BattleTimer({
  battleId,
  isLive,
  whenBattleStarts,
  whenBattleEnds,
  isContest = false,
}: BattleTimerProps) {
  const { startTime, endTime, currentTime } = useShallowSelector(({ cashGame }) => {
    const battle = cashGame.battles[battleId];
    return {
      startTime: battle?.startTime,
      endTime: battle?.endTime,
      currentTime: battle?.currentTime,
    };
  });
  const toStart = secondsBetween(currentTime, startTime);
  const [toEnd, setToEnd] = useState(() => secondsBetween(currentTime, endTime));
  // `useState` computes its initial value on mount only, so stamps that arrive later have to be
  // brought in here.
  useEffect(() => {
    setToEnd(secondsBetween(currentTime, endTime));
  }, [currentTime, endTime]);

  // The stored `currentTime` still dates from before the start, so a span measured from it would
  // include the wait that has just passed. With stamps of 0 for now, 60000 for the start and
  // 360000 for the end, `toEnd` drops from 360 to 300.
  const onContestStart = () => {
    setToEnd(secondsBetween(startTime, endTime));
    whenBattleStarts?.();
    clearBattleReminderAction(battleId);
  };
  const onContestEnd = () => whenBattleEnds?.();

  const color = isContest ? COLORS.White : isLive ? COLORS.Red2 : COLORS.Purple;
  const text = { fontSize: 11, weight: 700, color } as const;
  return (
    <Row contentGravity="flex-start">
      <Image
        source={isLive ? lobbyImages.clock : lobbyImages.lockPurple}
        width={normalize(12)}
        aspectRatio={1}
        tintColor={isContest ? COLORS.White : undefined}
      />
      <EmptyView space={4} />
      <Text {...text}>{isLive ? DEFAULT.endTimer : DEFAULT.startTimer}</Text>
      <CountDown
        {...text}
        key={isLive ? 'end' : 'start'}
        type="DH"
        isDynamic
        countDownTime={isLive ? toEnd : toStart}
        onFinish={isLive ? onContestEnd : onContestStart}
      />
    </Row>
  );
}
