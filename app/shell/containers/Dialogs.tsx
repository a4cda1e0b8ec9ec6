import { LobbyDialogHost } from '@app/ui/dialogs/LobbyDialogHost';
import { DoubleTapBlocker } from '@device/dialogs/DoubleTapBlocker';
import { useChanges } from '@platform/core/dialogQueue';

/** The game's own dialogs, above every screen, and what keeps a second tap from all that change. */
export function Dialogs() {
  const changes = useChanges();
  return (
    <>
      <LobbyDialogHost />
      {changes > 0 && <DoubleTapBlocker key={changes} />}
    </>
  );
}
