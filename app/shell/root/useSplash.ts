import { APP_TYPE } from '@app/config/constants';
import { hideSplash } from '@device/splash';
import { useCallback, useEffect, useState } from 'react';

/** The website's build installs its own updates, so it waits until it knows of them. */
const WAITS_FOR_UPDATES = APP_TYPE === 'rara_paid';

/** Nothing is drawn until somebody is signed in or `endSplash` is called; then it falls for good. */
export function useSplash(isUserLoggedIn: boolean, knowsUpdates: boolean) {
  const [isSplashOver, setIsSplashOver] = useState(false);
  const endSplash = useCallback(() => setIsSplashOver(true), []);

  useEffect(() => {
    if (isUserLoggedIn) {
      endSplash();
    }
  }, [isUserLoggedIn, endSplash]);

  // An effect, so that the screen below is drawn before the splash goes.
  const mayHide = isSplashOver && (!isUserLoggedIn || !WAITS_FOR_UPDATES || knowsUpdates);
  useEffect(() => {
    if (mayHide) {
      hideSplash();
    }
  }, [mayHide]);

  return { isSplashOver, endSplash };
}
