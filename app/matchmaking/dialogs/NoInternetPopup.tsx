/*
 * Explains a match that ended through the player's own lost connection, and offers one way out, to
 * the lobby. Analytics get an event when the popup appears, with the origin and delay that the
 * opener passed. Whether the game belongs to a league is read from the store at opening and then
 * goes into that event and into the choice of the refund tip.
 */
import { network } from '@app/assets/images';
import { mixpanelEvent } from '@app/config/analytics';
import { CloseConnectionAndNavigateToLobby } from '@app/gametable/leaveTable';
import { BATTLE_TYPE } from '@app/protocol/lobby/vocabulary';
import { SEARCH_PROPERTIES } from '@app/server/searchTracking';
import type { TableDialogProps } from '@app/store/dialogs';
import { rootStore } from '@app/store/rootStore';
import { Button } from '@app/ui/Button';
import { NetworkHandlingPopup } from '@app/ui/dialogs/NetworkHandlingPopup';
import { normalize } from '@platform/core/screen';
import { removeGenericProperties } from '@platform/services/analytics/tracking';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { MixpanelEvents } from '../events';
import { NETWORK_MODAL } from '../vocabulary';

/** Shown if the match was cancelled because the player was offline for too long. */
export default function NoInternetPopup({
  onClose,
  info: { isFree = false, from, delay = 0 },
}: TableDialogProps<'GAME_TABLE_NO_INTERNET'>) {
  // Kept as state, so that the event and the tip don't change if the store's game state is cleared
  // while the popup is open.
  const [isLeaderboard] = useState(
    () => rootStore.getState().gameSearch.gameState.battleType === BATTLE_TYPE.LEADERBOARD,
  );
  useEffect(() => {
    const type = NETWORK_MODAL.no_internet_game_table;
    const details = { type, popupVisible: true, from, delay, isLeaderboard };
    mixpanelEvent(MixpanelEvents.GAME_TABLE_NETWORK_MODAL, details);
  }, [from, delay, isLeaderboard]);
  const goToLobby = () => {
    onClose();
    // The dialog closes first, and the table is left in a later task.
    setTimeout(() => {
      removeGenericProperties(SEARCH_PROPERTIES);
      CloseConnectionAndNavigateToLobby();
    }, 0);
  };
  // The refund tip needs a game that is neither free nor in a league. Without isFree in the info,
  // the game counts as paid.
  return (
    <NetworkHandlingPopup
      imageSource={network.NoInternet}
      columnHorizontalMargin={0}
      title="Your match was cancelled due to poor internet"
      description="Please connect to internet and try again."
      showTip={!isFree && !isLeaderboard}
      tipText="Your buy-in  will be refunded"
    >
      <View style={{ marginTop: normalize(24) }}>
        <Button text="Go to Lobby" fontSize={16} height={normalize(48)} onPress={goToLobby} />
      </View>
    </NetworkHandlingPopup>
  );
}
