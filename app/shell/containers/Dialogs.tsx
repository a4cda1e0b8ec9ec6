import { ModalPopup as LobbyDialog } from '@app/ui/dialogs/ModalPopup';
import { Shield } from '@device/Shield';
import { useDialogChanges } from '@device/turns';
import { ModalPopup as PlatformDialog } from '@platform/ui/ModalPopup';

/** The open dialog of either kind, above every screen. */
export function Dialogs() {
  const changes = useDialogChanges();
  return (
    <>
      <PlatformDialog />
      <LobbyDialog />
      {changes > 0 && <Shield key={changes} />}
    </>
  );
}
