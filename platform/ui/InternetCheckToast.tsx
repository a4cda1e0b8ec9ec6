/*
 * Turns the connection status into one of three views: a toast with a retry control, a toast that
 * confirms the connection, or an invisible image that prepares the icon. The status comes from
 * `useConnectivity` and is handed down as a prop, so the views depend on nothing but that value.
 * Only the retry control has state, and it affects just its own spinner.
 */
import { Rising } from '@device/views/Rising';
import { textsOf } from '@platform/config/languages';
import { normalize } from '@platform/core/screen';
import { InternetStatus } from '@platform/core/sentinels';
import { useEffect, useState } from 'react';
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import { COLORS } from './colors';
import { useConnectivity } from './connectivity';
import { platformImages } from './images';
import { FONTS } from './theme';
import { RippleSurface } from './touchables';
import { fontType, VXText } from './VXText';

/**
 * How long the spinner stays after a press.
 */
const RETRY_MS = 1000;

const text = textsOf('noInternet');

/** Shows a toast when the internet connection is lost, and another one when it is back. */
export function InternetCheckToast() {
  return <ConnectivityToast status={useConnectivity()} />;
}

/**
 * Takes the status as a prop, so it can be rendered for a given status without the hook.
 */
export function ConnectivityToast({ status }: { status: InternetStatus }) {
  switch (status) {
    // The role `alert` asks screen readers to announce the loss at once, while the `status` role
    // of the other toast waits for a pause.
    case InternetStatus.DISCONNECTED:
      return (
        <Rising style={[styles.toast, styles.offline]}>
          <Image source={platformImages.noInternet} style={styles.icon} tintColor={COLORS.white} />
          <VXText role="alert" type={fontType.BC_14}>
            {text('title')}
          </VXText>
          <Retry />
        </Rising>
      );
    // Both toasts are a `Rising` at the same place in the tree. Without the key, React would keep
    // the offline instance and only swap its contents; with it, the new toast is mounted afresh.
    case InternetStatus.RESTORED:
      return (
        <Rising key="online" style={[styles.toast, styles.online]}>
          <VXText role="status" type={fontType.BC_14}>
            {text('connectionBack')}
          </VXText>
        </Rising>
      );
    default:
      // Loads the icon in advance, invisibly: a browser can't load it while it is offline.
      return <Image source={platformImages.noInternet} style={styles.waiting} />;
  }
}

/**
 * Shows a spinner for a second after a press. The press itself does nothing, because the phone
 * reports automatically when the connection is back.
 */
function Retry() {
  const [isRetrying, setIsRetrying] = useState(false);
  // Runs when `isRetrying` changes. A press sets it to true and starts the timer, which sets it
  // back so that the label returns. The cleanup stops the timer if the toast disappears first.
  useEffect(() => {
    if (!isRetrying) {
      return;
    }
    const retryTimer = setTimeout(() => setIsRetrying(false), RETRY_MS);
    return () => clearTimeout(retryTimer);
  }, [isRetrying]);
  // The box has a minimum size, so the toast hardly changes its shape when the spinner replaces
  // the label.
  return (
    <View style={styles.retry}>
      {isRetrying ? (
        <ActivityIndicator color={COLORS.yellow14} size="small" />
      ) : (
        <RippleSurface hitSlop={normalize(10)} onPress={() => setIsRetrying(true)}>
          <VXText color={COLORS.yellow14} type={fontType.BC_14} weight={FONTS.medium}>
            {text('retry')}
          </VXText>
        </RippleSurface>
      )}
    </View>
  );
}

/**
 * The toasts are positioned absolutely and so take no room in the layout. The same holds for
 * `waiting`, which is 1 × 1 and fully transparent but still mounted, so its picture gets
 * requested.
 */
const styles = StyleSheet.create({
  toast: {
    position: 'absolute',
    // Above the floating tiles of the lobby.
    zIndex: 2,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: normalize(8),
  },
  offline: {
    bottom: normalize(50) + 200 / 3,
    paddingVertical: normalize(4),
    paddingRight: normalize(8),
    backgroundColor: COLORS.espresso,
  },
  online: {
    bottom: normalize(80),
    paddingHorizontal: normalize(12),
    paddingVertical: normalize(10),
    backgroundColor: COLORS.green1,
  },
  waiting: { position: 'absolute', width: 1, height: 1, opacity: 0 },
  icon: { width: normalize(12), height: normalize(12), marginHorizontal: normalize(8) },
  retry: {
    minWidth: normalize(50),
    minHeight: normalize(26),
    alignItems: 'center',
    justifyContent: 'center',
    marginLeft: normalize(8),
  },
});
