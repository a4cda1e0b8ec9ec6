/*
 * Tells the player that others are being invited and shows a countdown for as long as `endTs` lies
 * ahead. On mounting it also reports the start of the search to analytics.
 */
import { mixpanelEvent } from '@app/config/analytics';
import { SimpleCountDown } from '@app/ui/SimpleCountDown';
import { secondsUntil } from '@app/ui/secondsUntil';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { useTimedValue } from '@app/ui/useTimedValue';
import { useEffect, useEffectEvent } from 'react';
import { MixpanelEvents } from '../../events';

/** Footer of the search for an instant contest or a league game. */
export function CommonSearchFooter({ endTs }: { endTs: number }) {
  const isCounting = useTimedValue(() => secondsUntil(endTs) > 0);
  // As an effect event this reads the current `endTs` without being a dependency, so a later
  // change of `endTs` does not send the event again.
  const trackStart = useEffectEvent(() => {
    const timeLeft = secondsUntil(endTs);
    mixpanelEvent(MixpanelEvents.CONTEST_SEARCHING_STARTED, { isInstant: true, timeLeft });
  });
  useEffect(() => trackStart(), []);
  return (
    <>
      <Text fontSize={16} weight="semibold" role="status">
        Inviting players for you
      </Text>
      {isCounting && (
        <SimpleCountDown
          endTime={endTs}
          prefix=""
          fontSize={16}
          fontWeight="semibold"
          timerColor={COLORS.Yellow2}
        />
      )}
    </>
  );
}
