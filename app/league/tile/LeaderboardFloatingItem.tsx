/*
 * Draws the content of a league's floating tile and sends its analytics events. The start and end
 * times are reduced to one timer state, which chooses what the lower part of the tile shows and,
 * once it is ENDED, starts the delay before the parent is told. A press is tracked, opens the
 * league's page and then asks the parent to clear its data. Appearing and disappearing are tracked
 * by mounting and unmounting, whatever the cause.
 */
import { trackInBothServices } from '@app/config/analytics';
import { ROUTE_NAMES } from '@app/config/routes';
import { TimeSyncUtil } from '@app/connection/TimeSyncUtil';
import { navigate } from '@app/navigation/actions';
import type { LeaderboardInfo } from '@app/protocol/lobby/lobbySchema';
import { CountDown } from '@app/ui/CountDown';
import { FadeInOut } from '@app/ui/FadeInOut';
import { Image } from '@app/ui/Image';
import { LiveDot } from '@app/ui/LiveDot';
import { Row } from '@app/ui/layout';
import { PrizeAmountWithType } from '@app/ui/PrizeAmountWithType';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { useTimedValue } from '@app/ui/useTimedValue';
import { normalize } from '@platform/core/screen';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useEffectEvent } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { Crown } from '../Crown';
import { SectionType } from '../sections';
import { shouldShowLiveTag } from '../timer/timerState';

/**
 * Keeps the text "Ended" readable for a moment before the parent may remove the tile.
 */
const END_DISPLAY_MS = 1000;
const GREEN = '#3EE6A6';
const RED = COLORS.Red3;

interface Props {
  leaderboardDetail: LeaderboardInfo;
  /** Read by screen readers instead of the league's image, before the prize and the time. */
  label: string;
  /**
   * Called END_DISPLAY_MS after the state has become ENDED, and not at all if the tile unmounts
   * before that.
   */
  onLeaderboardTimerEnd: () => void;
  clearLeaderboardFloatingTileData: () => void;
}

/** Tile with a league's prize and the time until the league starts or ends. */
export function LeaderboardFloatingItem({
  leaderboardDetail: { tournamentId, prizePool, battleRewardType, scheduleInfo, desc },
  label,
  onLeaderboardTimerEnd,
  clearLeaderboardFloatingTileData,
}: Props) {
  // Without scheduleInfo both times are NaN. Comparisons with NaN are false, so stateOf then
  // returns neither ENDED nor NOT_STARTED.
  const start = Number(scheduleInfo?.leaderboardStartTime);
  const end = Number(scheduleInfo?.leaderboardEndTime);
  const state = useTimedValue(() => stateOf(start, end));
  const isOver = state === 'ENDED';

  const track = useTileTracking({
    tournamentId,
    prizePool,
    battleRewardType,
    leaderboardStartTime: scheduleInfo?.leaderboardStartTime,
    leaderboardEndTime: scheduleInfo?.leaderboardEndTime,
  });
  // The parent passes a new function at each render. As a dependency of the effect it would
  // restart the delay each time. The effect event keeps the timer running and still calls the
  // newest function.
  const notifyEnd = useEffectEvent(onLeaderboardTimerEnd);
  useEffect(() => {
    if (isOver) {
      const timer = setTimeout(() => notifyEnd(), END_DISPLAY_MS);
      return () => clearTimeout(timer);
    }
  }, [isOver]);

  const open = () => {
    // Comes before the clearing, which can unmount the tile and so send CLOSE. The events then
    // arrive as CLICK, CLOSE.
    track('CLICK');
    navigate(ROUTE_NAMES.Leaderboard, { id: tournamentId, sectionType: SectionType.Details });
    clearLeaderboardFloatingTileData();
  };
  return (
    <Pressable accessibilityRole="button" onPress={open}>
      <LinearGradient colors={['#4F1C94', '#35106A']} style={styles.tile}>
        <Image
          accessibilityLabel={label}
          source={{ uri: desc?.tournamentImage ?? '' }}
          width={normalize(53)}
          height={normalize(65)}
        />
        <Row gap={normalize(4)} style={styles.prize}>
          <Crown color={COLORS.White} width={10} height={8} />
          <PrizeAmountWithType
            prizePool={prizePool}
            battleRewardType={battleRewardType}
            fontSize={16}
            weight="600"
          />
        </Row>
        <TimeLeft state={state} start={start} end={end} />
      </LinearGradient>
    </Pressable>
  );
}

type TimerState = 'NOT_STARTED' | 'LIVE' | 'ENDS_SOON' | 'ENDED';

/**
 * The start belongs to the running time and the end does not. With start 1000 and end 5000, 999
 * gives NOT_STARTED, 1000 gives LIVE or ENDS_SOON, and 5000 gives ENDED.
 */
function stateOf(start: number, end: number): TimerState {
  const now = TimeSyncUtil.getCurrentTime();
  if (now >= end) {
    return 'ENDED';
  }
  if (now < start) {
    return 'NOT_STARTED';
  }
  return shouldShowLiveTag(start, end) ? 'LIVE' : 'ENDS_SOON';
}

function TimeLeft({ state, start, end }: { state: TimerState; start: number; end: number }) {
  // The time passed in is the moment to count down to: the start before the league begins, the end
  // when it ends soon. LIVE shows no time at all.
  const countDown = (label: string, time: number, color: string) => (
    <>
      <Text fontSize={14} textAlign="center">
        {label}
      </Text>
      <CountDown
        type="DH"
        isDynamic
        countDownEndTs={time}
        color={color}
        weight={700}
        containerStyle={styles.countDown}
      />
    </>
  );
  // The four conditions exclude each other, so one child is shown per state. The state is also the
  // value whose change FadeInOut is given to react to.
  return (
    <FadeInOut changingValue={state} duration={500}>
      {state === 'NOT_STARTED' && countDown('starts in', start, GREEN)}
      {state === 'LIVE' && (
        <Row gap={normalize(4)} contentGravity="center">
          <LiveDot size={14} />
          <Text fontSize={14}>Live</Text>
        </Row>
      )}
      {state === 'ENDS_SOON' && countDown('ends in', end, RED)}
      {state === 'ENDED' && (
        <Text weight={700} color={RED}>
          Ended
        </Text>
      )}
    </FadeInOut>
  );
}

/** Tracks when the tile appears and disappears. Returns a function that tracks other events. */
function useTileTracking(details: object) {
  const track = (event: 'SHOW' | 'CLOSE' | 'CLICK') => {
    trackInBothServices(`LEADERBOARD_FLOATING_TILE_${event}`, { ...details });
  };
  const trackShow = useEffectEvent(() => track('SHOW'));
  const trackClose = useEffectEvent(() => track('CLOSE'));
  // The empty dependency list gives one SHOW per mount and one CLOSE per unmount. The details
  // object is new at each render, so as a dependency it would send a CLOSE and a SHOW every time.
  // The effect events read the latest details instead.
  useEffect(() => {
    trackShow();
    return () => trackClose();
  }, []);
  return track;
}

/**
 * The tile has the same 120 by 160 that LeaderboardFloatingTile passes to FloatingTile as its
 * size, so a change is needed in both places.
 */
const styles = StyleSheet.create({
  tile: {
    width: normalize(120),
    height: normalize(160),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: normalize(10),
    borderColor: '#F9C921',
  },
  prize: { marginTop: normalize(5), marginBottom: normalize(2) },
  countDown: { justifyContent: 'center' },
});
