import * as SplashScreen from 'expo-splash-screen';
import { isIos } from '../phone/platform';

/** Milliseconds that iOS takes to put a first drawing on the display. */
const IOS_DELAY = 100;

SplashScreen.preventAutoHideAsync().catch(() => {});

export function hideSplash(): void {
  if (isIos()) {
    setTimeout(SplashScreen.hide, IOS_DELAY);
  } else {
    SplashScreen.hide();
  }
}

/** The system shows it only at a start; a restart covers the app by itself. */
export function showSplash(): void {}
