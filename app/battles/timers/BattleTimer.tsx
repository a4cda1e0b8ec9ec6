import { lobbyImages } from '@app/assets/images';
import { DEFAULT } from '@app/config/texts';
import { useAppSelector } from '@app/store/rootStore';
import { CountDown } from '@app/ui/CountDown';
import { Image } from '@app/ui/Image';
import { EmptyView, Row } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { useEffect, useMemo } from 'react';
import { clearBattleReminderAction } from '../battleReminders';
import { battleNow } from '../cards/schedule';

interface BattleTimerProps {
  battleId: number;
  isLive: boolean;
  /** Shows text and icon in white, for the dark card of a contest. */
  isContest?: boolean;
}

/**
 * Countdown on the card of a scheduled battle: "Starts in 02h 15m", or "Ends in …" after the start.
 */
export function BattleTimer({ battleId, isLive, isContest = false }: BattleTimerProps) {
  const battle = useAppSelector(({ cashGame }) => cashGame.battles[battleId]);
  const hasReminder = useAppSelector(
    ({ gameReminders }) => gameReminders.reminders.battle?.[battleId] ?? false,
  );
  // Start value of the countdown. `CountDown` counts on its own until the battle starts or the app
  // receives a new list of battles.
  const secondsLeft = useMemo(() => {
    if (!battle) {
      return 0;
    }
    return (Number(isLive ? battle.endTime : battle.startTime) - battleNow(battle)) / 1000;
  }, [battle, isLive]);

  useEffect(() => {
    if (isLive && hasReminder) {
      clearBattleReminderAction(battleId);
    }
  }, [isLive, hasReminder, battleId]);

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
        countDownTime={secondsLeft}
      />
    </Row>
  );
}
