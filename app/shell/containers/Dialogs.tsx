import { ModalPopup as LobbyDialog } from '@app/ui/dialogs/ModalPopup';
import { ModalPopup as PlatformDialog } from '@platform/ui/ModalPopup';

/** The open dialog of either kind, above every screen. */
export function Dialogs() {
  return (
    <>
      <PlatformDialog />
      <LobbyDialog />
    </>
  );
}
