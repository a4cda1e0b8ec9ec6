import { APP_TYPE } from '@app/config/constants';
import { loadScreenFonts } from '@app/ui/fonts';
import { hideSplash } from '@device/screen/splash';
import { useCallback, useEffect, useState } from 'react';

/**
 * The build from the website installs its own updates, so it first has to know whether one is due.
 */
const WAITS_FOR_UPDATES = APP_TYPE === 'rara_paid';

/**
 * Decides when the splash screen ends. `isSplashOver` allows the app to render its first screen:
 * the fonts are loaded, and the player is signed in or `endSplash` was called. The splash screen
 * itself is hidden later, when the first screen is final.
 */
export function useSplash(isUserLoggedIn: boolean, knowsUpdates: boolean, awaitsGame: boolean) {
  const [hasFonts, setHasFonts] = useState(false);
  const [hasOutcome, setHasOutcome] = useState(false);
  const isSplashOver = hasFonts && hasOutcome;
  const endSplash = useCallback(() => setHasOutcome(true), []);

  useEffect(() => {
    // If the fonts don't load, the system's fonts are used.
    loadScreenFonts().finally(() => setHasFonts(true));
  }, []);

  useEffect(() => {
    if (isUserLoggedIn) {
      endSplash();
    }
  }, [isUserLoggedIn, endSplash]);

  // Hide the splash screen in an effect, after the first screen has rendered.
  const isFirstScreenFinal = (!WAITS_FOR_UPDATES || knowsUpdates) && !awaitsGame;
  const mayHide = isSplashOver && (!isUserLoggedIn || isFirstScreenFinal);
  useEffect(() => {
    if (mayHide) {
      hideSplash();
    }
  }, [mayHide]);

  return { isSplashOver, endSplash };
}
