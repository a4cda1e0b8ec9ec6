/*
 * Shows a live dot and the number of players online from the store, with a configured threshold
 * that replaces low numbers.
 */
import { appSetting } from '@app/store/appSettings';
import { useAppSelector } from '@app/store/rootStore';
import { priceSeparationWithComma } from '@app/ui/amounts';
import { LiveDot } from '@app/ui/LiveDot';
import { Row } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';

export function OnlinePlayerCount() {
  const count = useAppSelector((state) => state.cashGame.onlinePlayerCount);
  const threshold = appSetting(({ cashAppData }) => cashAppData.gameLobby.onlineCountThreshold);
  return (
    <Row contentGravity="flex-start" gap={normalize(4)}>
      <LiveDot size={14} />
      <Text fontSize={10} lineHeight={normalize(14)} color={COLORS.White6}>
        {onlineCountText(count, threshold)}
      </Text>
    </Row>
  );
}

/** Below the threshold, returns the threshold with a plus sign instead of the number. */
function onlineCountText(count: number, threshold: number): string {
  // With a threshold of 5000, a count of 4999 gives "5000+ Online". A count of exactly 5000 is the
  // first that is shown itself, formatted by priceSeparationWithComma.
  return count < threshold
    ? `${threshold}+ Online`
    : `${priceSeparationWithComma(count, false)} Online`;
}
