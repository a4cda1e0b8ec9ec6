import * as SplashScreen from 'expo-splash-screen';
import { isIos } from '../phone/platform';

/** iOS needs this time to display the first frame. */
const IOS_DELAY_MS = 100;

SplashScreen.preventAutoHideAsync().catch(() => {});

export function hideSplash(): void {
  if (isIos()) {
    setTimeout(SplashScreen.hide, IOS_DELAY_MS);
  } else {
    SplashScreen.hide();
  }
}

/**
 * No-op: phones show the splash screen only when the app starts. `restartApp` covers the screen itself.
 */
export function showSplash(): void {}
