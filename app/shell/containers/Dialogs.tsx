import { LobbyDialogHost } from '@app/ui/dialogs/LobbyDialogHost';
import { TapBlocker } from '@device/dialogs/TapBlocker';
import { navigationRef } from '@device/screen/navigation';
import { countNewScreen, useChanges } from '@platform/core/dialogQueue';
import { useEffect } from 'react';

/** Counts each screen that opens above another one. */
function useOpenedScreens(): void {
  useEffect(() => {
    const countScreens = () => navigationRef.getRootState()?.routes.length ?? 0;
    let screens = countScreens();
    return navigationRef.addListener('state', () => {
      const before = screens;
      screens = countScreens();
      if (screens > before) {
        countNewScreen();
      }
    });
  }, []);
}

/**
 * Shows the lobby dialogs above every screen. After each change of dialog or screen, a blocker
 * ignores a second tap that was meant for the previous one.
 */
export function Dialogs() {
  useOpenedScreens();
  const changes = useChanges();
  return (
    <>
      <LobbyDialogHost />
      {changes > 0 && <TapBlocker blocks="secondTap" key={changes} />}
    </>
  );
}
