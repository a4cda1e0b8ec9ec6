// Each area adds its dialogs when its module here is loaded.
import '@app/lobby/dialogs/ownDialogs';
import '@platform/promotions/ownDialogs';
import '@platform/ui/ownDialogs';
import { ModalPopup as LobbyDialog } from '@app/lobby/dialogs/ModalPopup';
import { AppShutDown } from '@app/ui/AppShutDown';
import { PlatformModalType } from '@platform/core/constants';
import { platformDialogs } from '@platform/ui/dialogs';
import { ModalPopup as PlatformDialog } from '@platform/ui/ModalPopup';

platformDialogs.add(PlatformModalType.APP_SHUT_DOWN, AppShutDown);

/** The open dialog of either kind, above every screen. No first screen needs their code. */
export default function Dialogs() {
  return (
    <>
      <PlatformDialog />
      <LobbyDialog />
    </>
  );
}
