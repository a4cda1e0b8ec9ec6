/*
 * Shows the player count of a pooling contest above changing tips, and a countdown to `endTime`
 * while the contest is running towards it. The contents come from `contestDetails`, while
 * `useTimedValue` makes the countdown depend on the clock too. On mounting, the footer announces
 * the count and reports the start of the search.
 */
import { lobbyImages } from '@app/assets/images';
import { mixpanelEvent } from '@app/config/analytics';
import type { ContestDetail } from '@app/protocol/lobby/lobbySchema';
import { CONTEST_STATUS } from '@app/protocol/lobby/vocabulary';
import { Image } from '@app/ui/Image';
import { Row } from '@app/ui/layout';
import { SimpleCountDown } from '@app/ui/SimpleCountDown';
import { secondsUntil } from '@app/ui/secondsUntil';
import { Text } from '@app/ui/Text';
import { useTimedValue } from '@app/ui/useTimedValue';
import { announce } from '@device/screen/announce';
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { MixpanelEvents } from '../../events';
import { ContestTip } from './ContestTip';

/** Shows how many players have joined the contest, and when its games start. */
export function PoolingContestSearchFooter({
  contestDetails,
}: {
  contestDetails?: ContestDetail | null;
}) {
  // Without details the footer shows one player and no countdown, because `status` is then
  // undefined. The defaults replace undefined fields only, not null.
  const { playerCount = 1, startTime = '0', endTime = '0', status } = contestDetails ?? {};
  // The countdown needs a created contest whose start has been reached and whose end has not. With
  // a start at 12:00:00 and an end at 12:00:30 it shows during those 30 seconds. The check is
  // passed as a function, so that it can be evaluated again without new props.
  const isCounting = useTimedValue(
    () =>
      status === CONTEST_STATUS.CREATED &&
      secondsUntil(Number(startTime)) <= 0 &&
      secondsUntil(Number(endTime)) > 0,
  );
  const joinedText = playerCount > 1 ? 'Players joined' : 'Player joined';
  // Reads the values of the latest render, although the effect below has no dependencies. Players
  // who join later therefore cause neither another announcement nor another event.
  const reportStart = useEffectEvent(() => {
    announce(`${playerCount} ${joinedText}`);
    const timeLeft = secondsUntil(Number(endTime));
    mixpanelEvent(MixpanelEvents.CONTEST_SEARCHING_STARTED, { isInstant: false, timeLeft });
  });
  useEffect(() => reportStart(), []);
  // The gradient comes first, so that the count and the texts are painted over it.
  return (
    <>
      <LinearGradient
        colors={[`${PALETTE.background}00`, PALETTE.background, PALETTE.background]}
        locations={[0, 0.4, 1]}
        style={styles.ground}
      />
      <Row gap={normalize(10)} contentGravity="center">
        <Image source={lobbyImages.playerCount} width={normalize(25)} height={normalize(25)} />
        <Text fontSize={32} lineHeight={normalize(40)} weight="bold">
          {playerCount}
        </Text>
      </Row>
      <Text fontSize={14} weight="medium">
        {joinedText}
      </Text>
      <ContestTip />
      {isCounting && (
        <Row contentGravity="center" style={{ marginTop: normalize(8) }}>
          <Text fontSize={14} weight="semibold">
            {'Game starts in '}
          </Text>
          <SimpleCountDown
            endTime={Number(endTime)}
            prefix=""
            fontSize={14}
            fontWeight="semibold"
            timerColor="#3BE2A0"
          />
        </Row>
      )}
    </>
  );
}

/**
 * The ground begins 20 units above the strip and reaches 76 - 20 = 56 units into it.
 */
const styles = StyleSheet.create({
  // Background for the number of players, which overlaps the map on small screens.
  ground: { position: 'absolute', top: -normalize(20), width: '100%', height: normalize(76) },
});
