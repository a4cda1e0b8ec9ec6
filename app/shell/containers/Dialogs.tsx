import { LobbyDialogHost } from '@app/ui/dialogs/LobbyDialogHost';
import { Shield } from '@device/dialogs/Shield';
import { useDialogChanges } from '@platform/core/dialogOrder';
import { PlatformDialogHost } from '@platform/ui/PlatformDialogHost';

/** The open dialog of either kind, above every screen. */
export function Dialogs() {
  const changes = useDialogChanges();
  return (
    <>
      <PlatformDialogHost />
      <LobbyDialogHost />
      {changes > 0 && <Shield key={changes} />}
    </>
  );
}
