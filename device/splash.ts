import * as SplashScreen from 'expo-splash-screen';

SplashScreen.preventAutoHideAsync().catch(() => {});

export function hideSplash(): void {
  SplashScreen.hide();
}

/** The system shows it only at a start; a restart brings it back by itself. */
export function showSplash(): void {}
