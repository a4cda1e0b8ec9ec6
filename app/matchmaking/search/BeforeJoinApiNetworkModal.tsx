import { network } from '@app/assets/images';
import { mixpanelEvent } from '@app/config/analytics';
import { lobbySettings } from '@app/store/appSettings';
import { Button } from '@app/ui/Button';
import { NetworkHandlingPopup } from '@app/ui/dialogs/NetworkHandlingPopup';
import { Row } from '@app/ui/layout';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { MixpanelEvents } from '../events';
import { NETWORK_MODAL } from '../vocabulary';
import type { ConnectionCheckState } from './ConnectionCheck';
import { ReconnectCountdown } from './ReconnectCountdown';

interface Props extends ConnectionCheckState {
  isFree: boolean;
  onRetry: () => void;
  onTimerEnd: () => void;
  closeBeforeApiJoinModal: () => void;
}

const CONNECT = 'Please connect to internet and try again.';

const VIEWS = {
  retrying: {
    type: NETWORK_MODAL.reconnecting_before_join_api,
    imageSource: network.WeakInternet,
    title: 'Reconnecting',
    description: 'You seem to be offline. Please check your internet connection.',
  },
  lost: {
    type: NETWORK_MODAL.no_internet_before_join_api,
    imageSource: network.NoInternet,
    title: 'No internet!',
    description: CONNECT,
  },
  weak: {
    type: NETWORK_MODAL.weak_internet_before_join_api,
    imageSource: network.WeakInternet,
    title: 'Weak Internet Detected.',
    description: CONNECT,
  },
} as const;

/** Dialog for a connection that is too bad for a join. `ConnectionCheck` controls it. */
export function BeforeJoinApiNetworkModal({
  isVisible,
  buttonDisable,
  retryCrossed,
  retrying,
  isFree,
  onRetry,
  onTimerEnd,
  closeBeforeApiJoinModal,
}: Props) {
  const retryCounterVal = lobbySettings().beforeJoinApiReconnTimer;
  const { type, ...view } = VIEWS[retrying ? 'retrying' : retryCrossed ? 'lost' : 'weak'];

  useEffect(() => {
    mixpanelEvent(MixpanelEvents.MATCHMAKING_NETWORK_MODAL, {
      type,
      popupVisible: isVisible,
      retryCounterVal,
    });
  }, [type, isVisible, retryCounterVal]);

  const goToLobby = () => {
    mixpanelEvent(MixpanelEvents.BEFOR_MM_GO_TO_LOBBY);
    closeBeforeApiJoinModal();
  };
  const retry = () => {
    mixpanelEvent(MixpanelEvents.BEFOR_MM_RETRY);
    onRetry();
  };
  const button = { fontSize: 16, height: normalize(48), style: styles.button };
  const lobbyButtonProps = retryCrossed
    ? {}
    : ({ type: 'WHITE', textColor: COLORS.Black } as const);

  return (
    <NetworkHandlingPopup
      {...view}
      isVisible={isVisible}
      showTip={retryCrossed && !retrying && !isFree}
      tipText="Your buy-in has not been charged"
      columnHorizontalMargin={0}
    >
      {retrying ? (
        <ReconnectCountdown seconds={retryCounterVal} onTimerEnd={onTimerEnd} />
      ) : (
        <Row gap={normalize(12)} style={styles.controls}>
          <Button
            {...button}
            {...lobbyButtonProps}
            text="Go to lobby"
            onPress={goToLobby}
            disabled={buttonDisable}
          />
          {!retryCrossed && (
            <Button {...button} text="Retry" onPress={retry} isLoading={buttonDisable} />
          )}
        </Row>
      )}
    </NetworkHandlingPopup>
  );
}

const styles = StyleSheet.create({
  controls: { marginTop: normalize(24) },
  button: { flex: 1 },
});
