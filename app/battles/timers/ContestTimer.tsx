import raraZorvakCard from '@app/assets/animations/raraZorvakCard.json';
import { lobbyImages } from '@app/assets/images';
import { TimeSyncUtil } from '@app/connection/TimeSyncUtil';
import { CONTEST_STATUS } from '@app/protocol/lobby/vocabulary';
import { useAppSelector } from '@app/store/rootStore';
import { FadeInOut } from '@app/ui/FadeInOut';
import { Image } from '@app/ui/Image';
import { LottieView } from '@app/ui/LottieView';
import { Row } from '@app/ui/layout';
import { SimpleCountDown } from '@app/ui/SimpleCountDown';
import type { FontWeight } from '@app/ui/Text';
import { useTimedValue } from '@app/ui/useTimedValue';
import { normalize } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';

/** Returns whether players can join the contest now. */
export function useIsContestOpen(battleId: number): boolean {
  const contest = useAppSelector(({ cashGame }) => cashGame.contestDetails[battleId]);
  // The list with the contest may arrive shortly before `startTime`.
  return useTimedValue(() => {
    const now = TimeSyncUtil.getCurrentTime();
    return (
      contest?.status === CONTEST_STATUS.CREATED &&
      Number(contest.startTime) <= now &&
      now < Number(contest.endTime)
    );
  });
}

interface ContestTimerProps {
  battleId: number;
  fontSize?: number;
  fontWeight?: FontWeight;
  fontColor?: string;
}

/** Countdown until a contest closes for new players and its games start. */
export function ContestTimer({ battleId, fontSize, fontWeight, fontColor }: ContestTimerProps) {
  const endTime = useAppSelector(({ cashGame }) => cashGame.contestDetails[battleId]?.endTime);
  return (
    <SimpleCountDown
      endTime={Number(endTime ?? 0)}
      fontSize={fontSize}
      fontWeight={fontWeight}
      color={fontColor}
    />
  );
}

/** Tag on the card of a pooling contest: the time until it closes, or "ZORVAK" if it isn't open. */
export function ContestTagTimer({ battleId }: { battleId: number }) {
  const isLive = useIsContestOpen(battleId);
  return (
    <FadeInOut changingValue={isLive}>
      <Row contentGravity="flex-start">
        <LottieView source={raraZorvakCard} autoPlay loop style={styles.badge} />
        {isLive ? (
          <View style={styles.timer}>
            <ContestTimer battleId={battleId} fontColor="#FF6D77" />
          </View>
        ) : (
          <Image source={lobbyImages.zorvakText} width={normalize(56)} height={normalize(12)} />
        )}
      </Row>
    </FadeInOut>
  );
}

const styles = StyleSheet.create({
  badge: { width: normalize(20), height: normalize(20) },
  timer: { marginLeft: normalize(4) },
});
