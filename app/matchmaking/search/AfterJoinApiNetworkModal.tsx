import { network } from '@app/assets/images';
import { mixpanelEvent } from '@app/config/analytics';
import { SEARCH_STATUS } from '@app/protocol/lobby/vocabulary';
import { cleanAndResetToHome } from '@app/server/shownSearch';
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
  /** The join is on its way, or its answer was lost: by now it may have been paid for. */
  isJoining: boolean;
  /** The battle begins only with everybody there: who is out of touch for too long has lost it. */
  losesSeat: boolean;
  /** From now on a match that is found is not played. */
  onSeatLost: () => void;
  /** The player goes back to the lobby. */
  onDropSearch: () => void;
  showTip: boolean;
}

/** While the search runs, or may run, and the line doesn't. */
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
  // For good: a line that returns, or a status without the battle, changes nothing.
  const hasLostSeat = useRef(false);
  // What is true now: a returning line and the end of the countdown may come before either is drawn.
  const latest = useRef({ isShown, isLost, losesSeat });
  latest.current = { isShown, isLost, losesSeat };

  useEffect(() => {
    const timers = new Set<ReturnType<typeof setTimeout>>();
    const show = (popupVisible: boolean, details: object) => {
      setShown(popupVisible);
      latest.current.isShown = popupVisible;
      const type = latest.current.isLost
        ? NETWORK_MODAL.no_internet_after_join_api
        : NETWORK_MODAL.reconnecting_after_join_api;
      mixpanelEvent(MixpanelEvents.MATCHMAKING_NETWORK_MODAL, { type, popupVisible, ...details });
    };
    const stop = uiEventEmitter.on(EM_UI_EVENTS.NETWORK_MODAL, ({ popupVisible, ...details }) => {
      // A link that is only slow brings the match all the same: it matters where a seat can be lost.
      const isClosed = details.p99 === undefined;
      if (popupVisible && (isClosed || latest.current.losesSeat)) {
        if (!latest.current.isShown) {
          show(true, details);
        }
        return;
      }
      const timer = setTimeout(() => {
        timers.delete(timer);
        if (latest.current.isShown && !hasLostSeat.current) {
          show(false, details);
          setLost(false);
        }
      }, lobbySettings().hideReconnectingModalInterval);
      timers.add(timer);
    });
    return () => {
      stop();
      timers.forEach(clearTimeout);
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
