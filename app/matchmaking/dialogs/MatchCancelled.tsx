import { network } from '@app/assets/images';
import { checkFee } from '@app/battles/join/feeCheck';
import { mixpanelEvent } from '@app/config/analytics';
import { ROUTE_NAMES } from '@app/config/routes';
import { CLOSE_TYPE } from '@app/connection/vocabulary';
import { getTableSetting } from '@app/gametable/config';
import { closeConnection } from '@app/gametable/protocol/actions';
import { resetToScreen } from '@app/navigation/actions';
import { reloadBattles } from '@app/server/battles';
import { clearMatchmakingReducerForNextSearch } from '@app/server/closeSearchScreen';
import type { TableDialogProps } from '@app/store/dialogs';
import { rootStore } from '@app/store/rootStore';
import { NetworkHandlingPopup } from '@app/ui/dialogs/NetworkHandlingPopup';
import { Row } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { useTimedValue } from '@app/ui/useTimedValue';
import { isAway } from '@device/phone/absence';
import { announce } from '@device/screen/announce';
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { MixpanelEvents } from '../events';
import { UpDownCounter } from '../search/UpDownCounter';
import { NETWORK_MODAL } from '../vocabulary';

/**
 * Shown if the opponent was offline for too long. Starts another search after a countdown. A player who
 * has been away in the meantime, or has not seen the current fee, sees the result instead, because the search
 * costs the fee again.
 */
export default function MatchCancelled({ onClose }: TableDialogProps<'MATCH_CANCELLED_NETWORK'>) {
  useEffect(() => {
    const type = NETWORK_MODAL.match_cancelled;
    mixpanelEvent(MixpanelEvents.MATCHMAKING_NETWORK_MODAL, { type, popupVisible: true });
  }, []);
  const seconds = getTableSetting('rematchingDelayInSec');
  // Short, so that the player has time to go back before the search takes the fee.
  const announceSearch = useEffectEvent(() =>
    announce(`Match cancelled. Re-matching in ${seconds} seconds, go back to stop`),
  );
  useEffect(() => announceSearch(), []);
  const isOutdated = useTimedValue(isAway);
  // The player may press beside the dialog at the moment at which the countdown ends. Search only once.
  const isDone = useRef(false);
  useEffect(() => {
    if (isOutdated) {
      isDone.current = true;
      onClose();
    }
  }, [isOutdated, onClose]);
  const [paidFee] = useState(
    () => rootStore.getState().gameSearch.gameState.battleTemplate?.entryFee,
  );
  useEffect(() => void reloadBattles(), []);
  const findNewOpponent = () => {
    if (isDone.current || isAway()) {
      return;
    }
    isDone.current = true;
    if (paidFee === undefined || checkFee({ entryValue: paidFee, findFee: currentFee })) {
      rematch(onClose);
    } else {
      onClose();
    }
  };
  return (
    <NetworkHandlingPopup
      onClose={findNewOpponent}
      closeLabel="Re-match now"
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
          onTimerEnd={findNewOpponent}
        />
      </Row>
    </NetworkHandlingPopup>
  );
}

/** Returns the fee of this battle in the lobby's list, or undefined if the list doesn't contain it. */
function currentFee(): number | undefined {
  const { gameSearch, cashGame } = rootStore.getState();
  return cashGame.battles[gameSearch.gameState.battleTemplate?.templateId ?? '']?.entryValue;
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
