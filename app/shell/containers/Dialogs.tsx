import { LobbyDialogHost } from '@app/ui/dialogs/LobbyDialogHost';
import { DoubleTapBlocker } from '@device/dialogs/DoubleTapBlocker';
import { useChanges } from '@platform/core/dialogQueue';

/**
 * Shows the lobby dialogs above every screen. After each change of dialog or screen, a blocker
 * ignores a second tap that was meant for the previous one.
 */
export function Dialogs() {
  const changes = useChanges();
  return (
    <>
      <LobbyDialogHost />
      {changes > 0 && <DoubleTapBlocker key={changes} />}
    </>
  );
}
