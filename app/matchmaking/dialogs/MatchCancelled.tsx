import { network } from '@app/assets/images';
import { mixpanelEvent } from '@app/config/analytics';
import { ROUTE_NAMES } from '@app/config/routes';
import { CLOSE_TYPE } from '@app/connection/vocabulary';
import { getTableSetting } from '@app/gametable/config';
import { closeConnection } from '@app/gametable/protocol/actions';
import { resetToScreen } from '@app/navigation/actions';
import { clearMatchmakingReducerForNextSearch } from '@app/server/closeSearchScreen';
import type { TableDialogProps } from '@app/store/dialogs';
import { rootStore } from '@app/store/rootStore';
import { NetworkHandlingPopup } from '@app/ui/dialogs/NetworkHandlingPopup';
import { Row } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { useTimedValue } from '@app/ui/useTimedValue';
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { useEffect, useRef, useState } from 'react';
import { MixpanelEvents } from '../events';
import { UpDownCounter } from '../search/UpDownCounter';
import { NETWORK_MODAL } from '../vocabulary';

/** If the countdown is this late, the phone has stopped it, because the app was in the background. */
const MAX_DELAY_MS = 5000;

/**
 * Shown if the opponent was offline for too long. Starts another search after a countdown. A player who
 * has been away in the meantime sees the result instead, because the search costs the fee again.
 */
export default function MatchCancelled({ onClose }: TableDialogProps<'MATCH_CANCELLED_NETWORK'>) {
  useEffect(() => {
    const type = NETWORK_MODAL.match_cancelled;
    mixpanelEvent(MixpanelEvents.MATCHMAKING_NETWORK_MODAL, { type, popupVisible: true });
  }, []);
  const seconds = getTableSetting('rematchingDelayInSec');
  const [openedAt] = useState(Date.now);
  // The countdown ends one second after it has reached 0.
  const hasBeenAway = () => Date.now() - openedAt > 1000 * (seconds + 1) + MAX_DELAY_MS;
  const isOutdated = useTimedValue(hasBeenAway);
  useEffect(() => {
    if (isOutdated) {
      onClose();
    }
  }, [isOutdated, onClose]);
  const hasStarted = useRef(false);
  const findNewOpponent = () => {
    // The player may close the dialog at the moment at which the countdown ends. Search only once.
    if (!hasStarted.current) {
      hasStarted.current = true;
      rematch(onClose);
    }
  };
  return (
    <NetworkHandlingPopup
      onClose={findNewOpponent}
      imageSource={network.NoInternet}
      columnHorizontalMargin={0}
      title="Your current match is cancelled."
      description="Your opponent has no internet connection. "
    >
      <Row contentGravity="center" style={{ marginTop: normalize(24) }}>
        <Text fontSize={16} weight="semibold" color={PALETTE.link}>
          {'Re-matching in '}
        </Text>
        <UpDownCounter
          counterValue={seconds}
          endText="secs..."
          textColor={COLORS.White}
          fontSize={16}
          weight="semibold"
          onTimerEnd={() => !hasBeenAway() && findNewOpponent()}
        />
      </Row>
    </NetworkHandlingPopup>
  );
}

/** Leaves the table and searches again in the same battle or league. */
function rematch(onClose: () => void): void {
  const { gameSearch } = rootStore.getState();
  const { battleTemplate, leaderboardInfo, battleType } = gameSearch.gameState;
  const search = {
    battleId: battleTemplate?.templateId ?? '',
    tournamentId: leaderboardInfo?.tournamentId ?? '',
    gameID: battleTemplate?.gameId,
    battleType,
  };
  closeConnection(CLOSE_TYPE.NO_RECONN);
  clearMatchmakingReducerForNextSearch(gameSearch);
  onClose();
  setTimeout(() => resetToScreen(ROUTE_NAMES.GameSearch, search), 0);
}
