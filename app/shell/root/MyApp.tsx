import '../areas';
import { DEFAULT_LOBBY_THEME } from '@app/ui/theme';
import { DeviceOverlays } from '@device/DeviceOverlays';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { listenToHardwareBack } from '../navigation/hardwareBack';
import { initOnAppLaunch, setupConfig } from '../startup/setup';
import { AppInit } from './AppInit';
import { KvErrorBoundary } from './KvErrorBoundary';

setupConfig();
listenToHardwareBack();

export function MyApp() {
  // Once, before anything is drawn.
  useState(initOnAppLaunch);
  return (
    <KvErrorBoundary>
      <SafeAreaProvider>
        <GestureHandlerRootView style={styles.root}>
          <AppInit />
          <DeviceOverlays />
        </GestureHandlerRootView>
      </SafeAreaProvider>
    </KvErrorBoundary>
  );
}

const styles = StyleSheet.create({
  root: { flex: 1, backgroundColor: DEFAULT_LOBBY_THEME.lobby.main_lobby_background },
});
