import { network } from '@app/assets/images';
import { mixpanelEvent } from '@app/config/analytics';
import { SEARCH_STATUS } from '@app/protocol/lobby/vocabulary';
import { cleanAndResetToHome } from '@app/server/closeSearchScreen';
import { lobbySettings } from '@app/store/appSettings';
import { useAppSelector } from '@app/store/rootStore';
import { Button } from '@app/ui/Button';
import { NetworkHandlingPopup } from '@app/ui/dialogs/NetworkHandlingPopup';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { normalize } from '@platform/core/screen';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { MixpanelEvents } from '../events';
import { NETWORK_MODAL } from '../vocabulary';
import { ReconnectCountdown } from './ReconnectCountdown';

interface Props {
  /** True if a search may be running, although the server has not reported it yet. */
  isJoining: boolean;
  /** The battle starts only with all players: being offline for too long costs the seat. */
  losesSeat: boolean;
  /** Called when the seat is lost. A match that is found later is not played. */
  onSeatLost: () => void;
  /** Called when the player returns to the lobby. */
  onDropSearch: () => void;
  showTip: boolean;
}

/**
 * Dialogs about a bad connection while a search runs, or may run:
 * - A lost connection opens a dialog with a countdown. A slow one does so only if `losesSeat` is
 *   true.
 * - The dialog closes a moment after the connection has recovered.
 * - At the end of the countdown the player can only return to the lobby. If `losesSeat` is true,
 *   this doesn't change when the connection recovers.
 */
export function AfterJoinApiNetworkModal({
  isJoining,
  losesSeat,
  onSeatLost,
  onDropSearch,
  showTip,
}: Props) {
  const status = useAppSelector(({ gameSearch }) => gameSearch.status);
  const mayRun =
    status === SEARCH_STATUS.SEARCHING ||
    ((status === SEARCH_STATUS.IDLE || status === 'NONE') && isJoining);
  const [isShown, setShown] = useState(false);
  const [isLost, setLost] = useState(false);
  // Stays true, even if the connection recovers or the server reports no search.
  const hasLostSeat = useRef(false);
  // The latest values. The handlers below may run several times before the next render.
  const latest = useRef({ isShown, isLost, losesSeat });
  latest.current = { isShown, isLost, losesSeat };

  useEffect(() => {
    let hideTimer: ReturnType<typeof setTimeout> | undefined;
    const show = (popupVisible: boolean, details: object) => {
      setShown(popupVisible);
      latest.current.isShown = popupVisible;
      const type = latest.current.isLost
        ? NETWORK_MODAL.no_internet_after_join_api
        : NETWORK_MODAL.reconnecting_after_join_api;
      mixpanelEvent(MixpanelEvents.MATCHMAKING_NETWORK_MODAL, { type, popupVisible, ...details });
    };
    const stop = uiEventEmitter.on(EM_UI_EVENTS.NETWORK_MODAL, ({ popupVisible, ...details }) => {
      // Events with a latency are about a slow connection, which can still deliver a match.
      const isClosed = details.p99 === undefined;
      if (popupVisible && (isClosed || latest.current.losesSeat)) {
        clearTimeout(hideTimer);
        hideTimer = undefined;
        if (!latest.current.isShown) {
          show(true, details);
        }
        return;
      }
      // Later events about a good connection must not delay this again.
      hideTimer ??= setTimeout(() => {
        hideTimer = undefined;
        if (latest.current.isShown && !hasLostSeat.current) {
          show(false, details);
          setLost(false);
        }
      }, lobbySettings().hideReconnectingModalInterval);
    });
    return () => {
      stop();
      clearTimeout(hideTimer);
    };
  }, []);

  const onTimerEnd = () => {
    if (!latest.current.isShown) {
      return;
    }
    if (losesSeat) {
      hasLostSeat.current = true;
      onSeatLost();
    }
    setLost(true);
    mixpanelEvent(MixpanelEvents.MATCHMAKING_NETWORK_MODAL, {
      type: NETWORK_MODAL.no_internet_after_join_api,
    });
  };
  const goToLobby = () => {
    mixpanelEvent(MixpanelEvents.AFTER_MM_GO_TO_LOBBY);
    setShown(false);
    onDropSearch();
    setTimeout(cleanAndResetToHome);
  };

  if (!mayRun && !isLost) {
    return null;
  }
  return isLost ? (
    <NetworkHandlingPopup
      isVisible={isShown}
      imageSource={network.NoInternet}
      title="No internet!"
      description="Please connect to internet and try again."
      showTip={showTip}
      columnHorizontalMargin={0}
    >
      <View style={{ marginTop: normalize(24) }}>
        <Button text="Go to lobby" fontSize={16} height={normalize(48)} onPress={goToLobby} />
      </View>
    </NetworkHandlingPopup>
  ) : (
    <NetworkHandlingPopup
      isVisible={isShown}
      imageSource={network.WeakInternet}
      title="You have a poor internet connection."
      description="Please move a better network area or connect to wi-fi"
      columnHorizontalMargin={0}
    >
      <ReconnectCountdown
        seconds={lobbySettings().afterJoinApiReconnTimer}
        onTimerEnd={onTimerEnd}
      />
    </NetworkHandlingPopup>
  );
}
