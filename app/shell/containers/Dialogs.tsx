import { LobbyDialogHost } from '@app/ui/dialogs/LobbyDialogHost';
import { Shield } from '@device/dialogs/Shield';
import { useChanges } from '@platform/core/dialogOrder';

/** The game's own dialogs, above every screen, and what keeps a second tap from all that change. */
export function Dialogs() {
  const changes = useChanges();
  return (
    <>
      <LobbyDialogHost />
      {changes > 0 && <Shield key={changes} />}
    </>
  );
}
