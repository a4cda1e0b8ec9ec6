/*
 * Draws one of two waiting screens over the table, chosen by `info`: the one for connecting, or
 * for any other value the one for reconnecting. While mounted it keeps a shared flag set and shows
 * network toasts on top. Two separate signals close it, one from the store and one from the event
 * bus, and whichever comes first is enough.
 */
import raraTarvineLoader from '@app/assets/animations/raraTarvineLoader.json';
import { useNetworkTracking } from '@app/connection/useNetworkTracking';
import { LOADER_ITEM } from '@app/store/dialogKinds';
import type { TableDialogProps } from '@app/store/dialogs';
import { useAppSelector } from '@app/store/rootStore';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { LottieView } from '@app/ui/LottieView';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { useDialogFocus } from '@device/dialogs/DialogBackground';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { normalize } from '@platform/core/screen';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { NetworkToast } from '../hud/NetworkToast';
import { useNetworkToast } from '../hud/useNetworkToast';

/** Covers the table until the game runs or its countdown starts. */
export default function Loader({ info: loaderType, onClose }: TableDialogProps<'LOADER'>) {
  useNetworkTracking();
  const networkToast = useNetworkToast();
  const gameState = useAppSelector(({ gameTable }) => gameTable.gameState.gameState);
  // The flag lives outside React, so code that isn't a component can tell whether the loader is
  // up. The cleanup resets it however the loader goes away.
  useEffect(() => {
    gameTableVariables.OnGameTableLoader = true;
    return () => {
      gameTableVariables.OnGameTableLoader = false;
    };
  }, []);
  // This runs after the first render too, so a loader opened when a game state is already set asks
  // to be closed at once. An empty state keeps it open.
  useEffect(() => {
    if (gameState) {
      onClose();
    }
  }, [gameState, onClose]);
  // The effect returns what `on` returns, so React uses that as the cleanup, both on unmount and
  // before it subscribes a new `onClose`.
  useEffect(() => uiEventEmitter.on(EM_UI_EVENTS.GAME_TABLE.START_COUNTDOWN, onClose), [onClose]);

  // `useDialogFocus` is a hook although it is called inside the markup. It has to run at every
  // render, so no early return may be put above it.
  return (
    <View ref={useDialogFocus()} role="dialog" style={styles.cover}>
      <View style={styles.toast}>
        <NetworkToast type={networkToast} />
      </View>
      {loaderType === LOADER_ITEM.CONNECTING ? <ConnectionItem /> : <ReconnectionItem />}
    </View>
  );
}

function Spinner() {
  return <LottieView source={raraTarvineLoader} autoPlay style={styles.spinner} />;
}

function ConnectionItem() {
  return (
    <>
      <Text fontSize={20} weight="bold" textAlign="center">
        Waiting for opponent
      </Text>
      <Spinner />
    </>
  );
}

/**
 * The plate is positioned absolutely near the bottom, which leaves the spinner alone in the centre
 * of the cover.
 */
function ReconnectionItem() {
  return (
    <>
      <Spinner />
      <View style={styles.plate}>
        <Text fontSize={16} weight="bold">
          Reconnecting...
        </Text>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  cover: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalize(12),
    backgroundColor: 'rgba(0, 0, 0, 0.85)',
  },
  toast: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  spinner: { width: normalize(30), height: normalize(30) },
  plate: {
    position: 'absolute',
    bottom: normalize(48),
    paddingHorizontal: normalize(16),
    paddingVertical: normalize(8),
    borderRadius: normalize(10),
    backgroundColor: COLORS.White1,
  },
});
