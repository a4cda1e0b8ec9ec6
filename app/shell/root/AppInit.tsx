/*
 * Renders the app, or the gallery in its place, inside the popup and store providers. The choice
 * is made when the module loads and doesn't change while the app runs. Beside the rendering, one
 * effect reports the startup time and another passes the top inset to the game table on iOS.
 */
import { mixpanelEvent } from '@app/config/analytics';
import { getRestrictedRoutes } from '@app/navigation/restrictedRoutes';
import { rootStore } from '@app/store/rootStore';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { loadScreenFonts } from '@app/ui/fonts';
import { isIos } from '@device/phone/platform';
import { getStartupTime } from '@device/phone/startupTime';
import { showSplash } from '@device/screen/splash';
import { PopupProvider } from '@platform/ui/popups';
import { CodePushHandler } from '@platform/update/CodePushHandler';
import { lazy, Suspense, useEffect } from 'react';
import { StatusBar } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { MixpanelEvents } from '../events';
import { requestedPage } from '../gallery/requestedPage';
import { setGameBoardConfig } from '../startup/boardGeometry';
import { AppContainer } from './AppContainer';

// The gallery exists only in development builds.
const Gallery =
  __DEV__ && requestedPage() !== null
    ? lazy(() => loadScreenFonts().then(() => import('../gallery/Gallery')))
    : undefined;

/**
 * Defined outside the component, so `CodePushHandler` gets the same function on every render,
 * while the routes are looked up at each call.
 */
const restrictedRoutes = () => getRestrictedRoutes('CODEPUSH');

/** Provides the store, and shows the app or, in development, the gallery of components. */
export function AppInit() {
  const { top } = useSafeAreaInsets();

  useEffect(() => {
    void getStartupTime().then((appStartTime) =>
      mixpanelEvent(MixpanelEvents.APP_START_TIME, { appStartTime }),
    );
  }, []);

  // Runs after the first render and again when `top` changes, for example from 0 to 47, so that
  // the game table doesn't keep an earlier inset.
  useEffect(() => {
    if (isIos()) {
      gameTableVariables.TopSafeAreaInset = top;
      setGameBoardConfig();
    }
  }, [top]);

  // `Suspense` has no fallback, so nothing shows in its place until the fonts and the gallery's
  // module have loaded.
  return (
    <PopupProvider>
      <Provider store={rootStore}>
        <StatusBar hidden translucent />
        {Gallery ? (
          <Suspense>
            <Gallery />
          </Suspense>
        ) : (
          <>
            <CodePushHandler getRestrictedRoutes={restrictedRoutes} onShowSplash={showSplash} />
            <AppContainer />
          </>
        )}
      </Provider>
    </PopupProvider>
  );
}
