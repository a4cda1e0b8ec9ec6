import { APP_TYPE } from '@app/config/constants';
import { loadScreenFonts } from '@app/ui/fonts';
import { hideSplash } from '@device/screen/splash';
import { useCallback, useEffect, useState } from 'react';

/** The website's build installs its own updates, so it waits until it knows of them. */
const WAITS_FOR_UPDATES = APP_TYPE === 'rara_paid';

/**
 * Nothing is drawn until the typefaces are there, and somebody is signed in or `endSplash` is
 * called; then it falls for good.
 */
export function useSplash(isUserLoggedIn: boolean, knowsUpdates: boolean, awaitsGame: boolean) {
  const [hasFonts, setHasFonts] = useState(false);
  const [hasOutcome, setHasOutcome] = useState(false);
  const isSplashOver = hasFonts && hasOutcome;
  const endSplash = useCallback(() => setHasOutcome(true), []);

  useEffect(() => {
    // Without its typefaces the app still works, in the system's.
    loadScreenFonts().finally(() => setHasFonts(true));
  }, []);

  useEffect(() => {
    if (isUserLoggedIn) {
      endSplash();
    }
  }, [isUserLoggedIn, endSplash]);

  // An effect, so that the screen below is drawn before the splash goes.
  const knowsWhereTo = (!WAITS_FOR_UPDATES || knowsUpdates) && !awaitsGame;
  const mayHide = isSplashOver && (!isUserLoggedIn || knowsWhereTo);
  useEffect(() => {
    if (mayHide) {
      hideSplash();
    }
  }, [mayHide]);

  return { isSplashOver, endSplash };
}
