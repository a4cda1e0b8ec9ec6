import { mixpanelEvent } from '@app/analytics';
import { requestedPage } from '@app/gallery/requestedPage';
import { gameTableVariables } from '@app/gametable/state/gameTableVariables';
import { rootStore } from '@app/store/rootStore';
import { loadScreenFonts } from '@app/ui/fonts';
import { isIos } from '@device/platform';
import { getStartupTime } from '@device/startupTime';
import { lazy, Suspense, useEffect, useState } from 'react';
import { StatusBar } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { setGameBoardConfig } from '../startup/boardGeometry';
import { AppContainer } from './AppContainer';

// Not part of the builds for players.
const Gallery =
  __DEV__ && requestedPage() !== null ? lazy(() => import('@app/gallery/Gallery')) : undefined;

/** The store, the typefaces and the board's measures: what every screen stands on. */
export function AppInit() {
  const { top } = useSafeAreaInsets();
  const [hasFonts, setHasFonts] = useState(false);

  useEffect(() => {
    // Without its typefaces the app still works, in the system's.
    loadScreenFonts().finally(() => setHasFonts(true));
    void getStartupTime().then((appStartTime) =>
      mixpanelEvent('MPF_APP_START_TIME', { appStartTime }),
    );
  }, []);

  useEffect(() => {
    if (isIos()) {
      gameTableVariables.TopSafeAreaInset = top;
      setGameBoardConfig();
    }
  }, [top]);

  return (
    <Provider store={rootStore}>
      <StatusBar hidden translucent />
      {hasFonts &&
        (Gallery ? (
          <Suspense>
            <Gallery />
          </Suspense>
        ) : (
          <AppContainer />
        ))}
    </Provider>
  );
}
