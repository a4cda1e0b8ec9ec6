/**
 * Root of the app's screens. It decides what the player sees at the start:
 *
 * 1. While the code loads, `startup/setup.ts` already requests the session and loads the first screen.
 * 2. The splash screen stays until the fonts are loaded and the session check has a result
 *    (`useSession`). For a signed-in player it may stay longer, until the app knows about mandatory
 *    updates and about a game that was interrupted (`useSplash`, `useInterruptedGame`).
 * 3. `chooseMainContent` selects the sign-in, a mandatory update, the home screen or an error.
 * 4. One second later, the app begins to load the other screens and dialogs (`usePreload`).
 */
import { lobbyImages } from '@app/assets/images';
import { BUILD_ENV, IS_FREE_APP } from '@app/config/environment';
import { ROUTE_NAMES } from '@app/config/routes';
import { showMissingScreenToast } from '@app/navigation/actions';
import { LobbyWsHandler } from '@app/server/LobbyWsHandler';
import { useShallowSelector } from '@app/store/rootStore';
import { ErrorView } from '@app/ui/ErrorView';
import { PreloadedPictures } from '@app/ui/PreloadedPictures';
import { COLORS } from '@app/ui/theme';
import { DialogBackground } from '@device/dialogs/DialogBackground';
import { enterImmersiveMode } from '@device/screen/immersive';
import { navigationRef } from '@device/screen/navigation';
import { attribution } from '@device/services/attribution';
import { setAppsFlyerData } from '@platform/core/actions/auth';
import { SESSION_STATUS } from '@platform/core/constants';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { setPlayRoutes, useIsPlaying } from '@platform/core/runningGame';
import { dispatchAction } from '@platform/core/store';
import { InAppReview } from '@platform/services/InAppReview';
import { PlatformComponent } from '@platform/shell/PlatformComponent';
import { InternetCheckToast } from '@platform/ui/InternetCheckToast';
import { NavigationContainer } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { AppStateHandler } from '../containers/AppStateHandler';
import { BackButtonBlocker } from '../containers/BackButtonBlocker';
import { Dialogs } from '../containers/Dialogs';
import { GlobalContainers } from '../containers/GlobalContainers';
import { InAppNotificationHandler } from '../containers/InAppNotificationHandler';
import { EmptyPlaceholder } from '../home/EmptyPlaceholder';
import { useLinks } from '../links/links';
import { usePreload } from '../navigation/preload';
import { RootStack } from '../navigation/RootStack';
import { NAVIGATION_THEME } from '../navigation/theme';
import { handleGlobalEvents } from './globalEvents';
import { chooseMainContent } from './mainContent';
import { createStartReport, useStartReport } from './startReport';
import { createScreenTracker } from './trackScreen';
import { useInterruptedGame } from './useInterruptedGame';
import { useNewDay } from './useNewDay';
import { useReachability } from './useReachability';
import { useSession } from './useSession';
import { useSignedInServices } from './useSignedInServices';
import { useSplash } from './useSplash';

/**
 * Images of the screens that may come first. They load behind the splash screen, so that they don't
 * appear late.
 */
const FIRST_PICTURES = [lobbyImages.gameLogo, lobbyImages.exclamation, lobbyImages.emptyTab];

// Runs once, when this module is first imported, so the routes are set before the first render.
InAppReview.setAllowedRoutes([ROUTE_NAMES.Lobby]);
setPlayRoutes([ROUTE_NAMES.GameTable, ROUTE_NAMES.GameSearch]);

/** Saves where this installation came from. The sign-in sends it to the server. */
const saveInstallSource = () =>
  attribution.onInstallConversion(({ status, type, data }) => {
    // Failed conversions and other event types are dropped, and the store keeps what it had.
    if (status === 'success' && type === 'onInstallConversionDataLoaded') {
      dispatchAction(setAppsFlyerData(data));
    }
  });

/**
 * The hooks collect the state of the start, `chooseMainContent` reduces it to one `slot`, and the
 * JSX shows that slot once the splash is over. `PlatformComponent` is mounted even during the
 * splash, because its callbacks set `permissionAnswered` and `mandatoryUpdate`. If it waited for a
 * started app, `permissionAnswered` would stay false and `isStarted` could never become true.
 */
export function AppContainer() {
  // The selector builds a new object each time, so it needs the shallow comparison: otherwise
  // unrelated store changes would render the whole tree again. `knowsUpdates` is false only while
  // the fetch state is 0; a state of 1, for example, makes it true.
  const { isUserLoggedIn, userId, sessionId, isConnected, knowsUpdates } = useShallowSelector(
    ({ authStore, splashStore }) => ({
      isUserLoggedIn: authStore.isUserLoggedIn,
      userId: authStore.userId,
      sessionId: authStore.sessionId ?? '',
      isConnected: authStore.isConnected,
      knowsUpdates: splashStore.fetchAppUpdateConfigState !== 0,
    }),
  );
  // `useState` with an initializer creates the report and the tracker once per mount. Their
  // identity then stays the same, so effects and callbacks that depend on them don't run or change
  // again.
  const [report] = useState(createStartReport);
  const [trackScreen] = useState(createScreenTracker);
  // `onStateChange` isn't called for the initial state. That is why the container also gets
  // `trackScreen` as `onReady`, which covers the first screen.
  const handleNavigation = useCallback(() => {
    trackScreen();
    if (IS_FREE_APP) {
      InAppReview.onNavigationStateChange();
    }
  }, [trackScreen]);
  // This flag and the next one only change from false to true here. Nothing resets them while the
  // container is mounted, not even a sign-out.
  const [permissionAnswered, setPermissionAnswered] = useState(false);
  const [mandatoryUpdate, setMandatoryUpdate] = useState(false);
  const isPlaying = useIsPlaying();
  // The order of these three hooks follows their data: `awaitsGame` goes into `useSplash`, whose
  // `endSplash` goes into `useSession`.
  const awaitsGame = useInterruptedGame(isUserLoggedIn);
  const { isSplashOver, endSplash } = useSplash(isUserLoggedIn, knowsUpdates, awaitsGame);
  const { sessionStatus, sessionLoading, callSession } = useSession(report, isConnected, endSplash);

  // Calculated in every render instead of being stored, so it can't lag behind its inputs. A
  // change between `login`, `update` and `home` gives `RootStack` a new key, which drops the open
  // screens of the previous slot.
  const slot = chooseMainContent({
    sessionLoading,
    sessionStatus,
    isConnected,
    permissionAnswered,
    isUserLoggedIn,
    mandatoryUpdate,
    isTestBuild: BUILD_ENV === 'TEST',
  });
  // All three conditions must hold: with the splash over but the permission unanswered, this is
  // still false. It can also become false again. If the status changes to `externalError` 400 ms
  // after the start, `usePreload` clears its timers of 1000 ms, and a later recovery waits the
  // full second again.
  const isStarted =
    permissionAnswered && isSplashOver && sessionStatus !== SESSION_STATUS.externalError;

  useReachability();
  useNewDay(isUserLoggedIn);
  // Passes an empty user id while signed out, even if the store still holds one, so the hook sees
  // each sign-in and sign-out as a change of its argument.
  useSignedInServices(isUserLoggedIn ? userId : '', sessionId);
  // Links have to wait for the home stack. During the sign-in, the mounted stack has only the
  // sign-in routes, and navigation to a screen such as the missions would be ignored.
  useLinks(slot === 'home' && isSplashOver);
  // `saveInstallSource` has no braces, so whatever `onInstallConversion` returns becomes the
  // cleanup of this effect. The empty list keeps it to one subscription per mount.
  useEffect(saveInstallSource, []);
  // Requests the session after mounting, and again whenever `callSession` changes its identity.
  // `useSession` therefore has to keep the function stable between renders, or each render would
  // start another request.
  useEffect(() => {
    report.mark('start_session_called');
    callSession();
  }, [callSession, report]);
  // As above, the result of `on` serves as the cleanup. Braces around the body would lose it.
  useEffect(() => uiEventEmitter.on(EM_UI_EVENTS.GLOBAL, handleGlobalEvents), []);
  useEffect(enterImmersiveMode, []);
  useStartReport(report, { isStarted, isUserLoggedIn, knowsUpdates });
  usePreload(isStarted, isUserLoggedIn);

  return (
    <NavigationContainer
      ref={navigationRef}
      navigationInChildEnabled
      documentTitle={{ enabled: false }}
      theme={NAVIGATION_THEME}
      onReady={trackScreen}
      onStateChange={handleNavigation}
      onUnhandledAction={showMissingScreenToast}
    >
      {!isSplashOver && <PreloadedPictures pictures={FIRST_PICTURES} />}
      <DialogBackground
        style={styles.screen}
        dialogs={
          <>
            {isSplashOver && isUserLoggedIn && (
              <View style={styles.notifications}>
                <InAppNotificationHandler />
              </View>
            )}
            <PlatformComponent
              notificationPermissionAsked={() => {
                // Marks the answer in the report before the state change that may make `isStarted`
                // true, and with it start the preloading.
                report.mark('notification_permission_responded');
                setPermissionAnswered(true);
              }}
              onHasMandatoryUpdate={() => setMandatoryUpdate(true)}
            />
            {isSplashOver && <BackButtonBlocker />}
            {isSplashOver && <Dialogs />}
          </>
        }
      >
        {isSplashOver && (
          <>
            {slot === 'empty' && <EmptyPlaceholder />}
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
              <RootStack slot={slot} />
            )}
            {/* Search and game report a lost connection in their own way. */}
            {!isPlaying && <InternetCheckToast />}
            <LobbyWsHandler sessionId={sessionId} />
            <AppStateHandler />
            {isUserLoggedIn && <GlobalContainers />}
          </>
        )}
      </DialogBackground>
    </NavigationContainer>
  );
}

/**
 * The notifications cover the whole screen, but `box-none` lets touches outside their children
 * through to the content below. The loading indicator is placed relative to its parent: in one 800
 * points high, its top edge is at 320.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  notifications: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  loading: { position: 'absolute', top: '40%', alignSelf: 'center' },
});
