import { mixpanelEvent } from '@app/analytics';
import { APP_TYPE } from '@app/config/constants';
import { BUILD_ENV } from '@app/config/environment';
import { ROUTE_NAMES } from '@app/config/routes';
import { LobbyWsHandler } from '@app/lobby/protocol/LobbyWsHandler';
import { useShallowSelector } from '@app/store/rootStore';
import { ErrorView } from '@app/ui/ErrorView';
import { COLORS } from '@app/ui/theme';
import { attribution } from '@device/attribution';
import { enterImmersiveMode } from '@device/immersive';
import { hideSplash } from '@device/splash';
import { navigationRef } from '@kyc/engine/navigation';
import { setAppsFlyerData } from '@platform/core/actions/auth';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { dispatchAction } from '@platform/core/store';
import { PlatformComponent } from '@platform/shell/PlatformComponent';
import { InternetCheckToast } from '@platform/ui/InternetCheckToast';
import { NavigationContainer } from '@react-navigation/native';
import { lazy, Suspense, useCallback, useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { AppStateHandler } from '../containers/AppStateHandler';
import { GlobalContainers } from '../containers/GlobalContainers';
import { useLinks } from '../links/links';
import { loadNextScreens } from '../navigation/loadAhead';
import { RootStack } from '../navigation/RootStack';
import { handleGlobalEvents } from './globalEvents';
import { chooseMainSlot } from './mainSlot';
import { createStartReport } from './startReport';
import { createScreenTracker } from './trackScreen';
import { useReachability } from './useReachability';
import { useSession } from './useSession';
import { useSignedInServices } from './useSignedInServices';

const Dialogs = lazy(() => import('../containers/Dialogs'));

/** Where the connectivity toast would cover what the player needs, the screen has its own. */
const OWN_CONNECTIVITY: string[] = [ROUTE_NAMES.GameTable, ROUTE_NAMES.GameSearch];

/** Milliseconds after which the first screen needs nothing more. */
const LOOKS_AROUND = 1000;

/** The website's build installs its own updates, so it waits until it knows of them. */
const WAITS_FOR_UPDATES = APP_TYPE === 'rara_paid';

export function AppContainer() {
  const { isUserLoggedIn, userId, sessionId, isConnected, updateState } = useShallowSelector(
    ({ authStore, splashStore }) => ({
      isUserLoggedIn: authStore.isUserLoggedIn,
      userId: authStore.userId,
      sessionId: authStore.sessionId ?? '',
      isConnected: authStore.isConnected,
      updateState: splashStore.fetchAppUpdateConfigState,
    }),
  );
  const [report] = useState(createStartReport);
  const [trackScreen] = useState(createScreenTracker);
  const [permissionAnswered, setPermissionAnswered] = useState(false);
  const [mandatoryUpdate, setMandatoryUpdate] = useState(false);
  const [splashShowing, setSplashShowing] = useState(true);
  const [rootRoute, setRootRoute] = useState('');
  const endSplash = useCallback(() => setSplashShowing(false), []);
  const { sessionStatus, sessionLoading, callSession } = useSession(report, isConnected, endSplash);

  const slot = chooseMainSlot({
    sessionLoading,
    sessionStatus,
    isConnected,
    permissionAnswered,
    isUserLoggedIn,
    mandatoryUpdate,
    isTestBuild: BUILD_ENV === 'TEST',
  });

  useReachability();
  useSignedInServices(userId, sessionId);
  useLinks(slot === 'home' && !splashShowing);

  useEffect(
    () =>
      attribution.onInstallConversion(({ status, type, data }) => {
        if (status === 'success' && type === 'onInstallConversionDataLoaded') {
          dispatchAction(setAppsFlyerData(data));
        }
      }),
    [],
  );

  useEffect(() => {
    report.mark('start_session_called');
    callSession();
    uiEventEmitter.on(EM_UI_EVENTS.GLOBAL, handleGlobalEvents);
    const leaveImmersiveMode = enterImmersiveMode();
    return () => {
      leaveImmersiveMode();
      uiEventEmitter.removeListener(EM_UI_EVENTS.GLOBAL, handleGlobalEvents);
    };
  }, [callSession, report]);

  useEffect(() => {
    if (updateState !== 0) {
      report.mark('fetch_app_update_config');
    }
    if (isUserLoggedIn) {
      endSplash();
      if (!WAITS_FOR_UPDATES || updateState !== 0) {
        hideSplash();
      }
    }
  }, [isUserLoggedIn, updateState, endSplash, report]);

  const isStarted = permissionAnswered && !splashShowing && slot !== 'unreachable';
  useEffect(() => {
    if (isStarted && report.finish(isUserLoggedIn ? 'Lobby' : 'login')) {
      mixpanelEvent('MPF_APP_START', report.times());
    }
  }, [isStarted, isUserLoggedIn, report]);

  useEffect(() => {
    if (isStarted) {
      const timer = setTimeout(loadNextScreens, LOOKS_AROUND, isUserLoggedIn);
      return () => clearTimeout(timer);
    }
  }, [isStarted, isUserLoggedIn]);

  return (
    <NavigationContainer
      ref={navigationRef}
      navigationInChildEnabled
      documentTitle={{ enabled: false }}
      onReady={trackScreen}
      onStateChange={trackScreen}
    >
      <PlatformComponent
        notificationPermissionAsked={() => {
          report.mark('notification_permission_responded');
          setPermissionAnswered(true);
        }}
        onHasMandatoryUpdate={() => setMandatoryUpdate(true)}
      />
      {!splashShowing && (
        <View style={styles.screen}>
          {slot === 'loading' && (
            <ActivityIndicator size="large" color={COLORS.Purple} style={styles.loading} />
          )}
          {slot === 'unreachable' && (
            <ErrorView
              message={"Couldn't reach our servers\nPlease Retry."}
              retry={callSession}
              flowName="Session Failed"
            />
          )}
          {(slot === 'login' || slot === 'update' || slot === 'home') && (
            <RootStack slot={slot} onRouteChange={setRootRoute} />
          )}
          {!OWN_CONNECTIVITY.includes(rootRoute) && <InternetCheckToast />}
          <LobbyWsHandler sessionId={sessionId} />
          <AppStateHandler />
          {isUserLoggedIn && <GlobalContainers />}
        </View>
      )}
      {!splashShowing && (
        <Suspense>
          <Dialogs />
        </Suspense>
      )}
    </NavigationContainer>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  loading: { marginTop: '40%' },
});
