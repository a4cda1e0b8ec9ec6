import { TapBlocker } from '@device/dialogs/TapBlocker';
import { navigationRef } from '@device/screen/navigation';
import { normalize } from '@platform/core/screen';
import type { NavigationState, PartialState } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** Contains the back button of every screen and the lobby's menu button, with their hit slops. */
const CORNER = normalize(72);

function hasRoute(state: NavigationState | PartialState<NavigationState>, key?: string): boolean {
  return state.routes.some(
    (route) => route.key === key || (route.state !== undefined && hasRoute(route.state, key)),
  );
}

/**
 * After a screen has closed, ignores a second tap on its back button, which would also close the
 * previous screen or open the menu. Doesn't block the rest of the screen, because the player may have
 * gone back to press something there.
 */
export function BackButtonBlocker() {
  const { top } = useSafeAreaInsets();
  const [closedScreens, setClosedScreens] = useState(0);
  useEffect(() => {
    let lastScreen = navigationRef.getCurrentRoute()?.key;
    return navigationRef.addListener('state', () => {
      const state = navigationRef.getRootState();
      if (lastScreen && state && !hasRoute(state, lastScreen)) {
        setClosedScreens((count) => count + 1);
      }
      lastScreen = navigationRef.getCurrentRoute()?.key;
    });
  }, []);
  return closedScreens > 0 ? (
    <TapBlocker
      blocks="secondTap"
      area={{ width: CORNER, height: top + CORNER }}
      key={closedScreens}
    />
  ) : null;
}
