/*
 * Sets up the app in two stages and mounts the root of the component tree. The configuration and
 * the listener for the back button run once, when this module loads, and `initOnAppLaunch` follows
 * in the first render.
 */
import '../areas';
import { listenToHardwareBack } from '@app/navigation/hardwareBack';
import { DEFAULT_LOBBY_THEME } from '@app/ui/theme';
import { DeviceOverlays } from '@device/dialogs/DeviceOverlays';
import { windowMetrics } from '@device/screen/windowMetrics';
import { GestureRoot } from '@device/views/GestureRoot';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { initOnAppLaunch, setupConfig } from '../startup/setup';
import { AppInit } from './AppInit';
import { KvErrorBoundary } from './KvErrorBoundary';

setupConfig();
listenToHardwareBack();

export function MyApp() {
  // `useState` runs `initOnAppLaunch` once, before the children render.
  useState(initOnAppLaunch);
  // The boundary is outermost, so it also covers the overlays and providers. An error thrown by
  // `MyApp` itself, as in `initOnAppLaunch`, is outside its reach.
  return (
    <KvErrorBoundary>
      <SafeAreaProvider initialMetrics={windowMetrics}>
        <GestureRoot style={styles.root}>
          <AppInit />
          <DeviceOverlays />
        </GestureRoot>
      </SafeAreaProvider>
    </KvErrorBoundary>
  );
}

const styles = StyleSheet.create({
  root: { flex: 1, backgroundColor: DEFAULT_LOBBY_THEME.lobby.main_lobby_background },
});
