/*
 * Puts a fixed phrase and a running counter on one line, as in "Trying to connect in 12 secs...".
 * It keeps no state of its own: `UpDownCounter` follows the seconds and calls `onTimerEnd` at the
 * end.
 */
import { Row } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { UpDownCounter } from './UpDownCounter';

export function ReconnectCountdown({
  seconds,
  onTimerEnd,
}: {
  seconds: number;
  onTimerEnd: () => void;
}) {
  return (
    <Row contentGravity="center" style={{ marginTop: normalize(24) }}>
      <Text fontSize={16} weight="semibold">
        {'Trying to connect in '}
      </Text>
      <UpDownCounter
        counterValue={seconds}
        endText="secs..."
        textColor={COLORS.White}
        fontSize={16}
        weight="semibold"
        onTimerEnd={onTimerEnd}
      />
    </Row>
  );
}
