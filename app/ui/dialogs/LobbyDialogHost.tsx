import { cleverTapEvent, mixpanelEvent } from '@app/config/analytics';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { type LobbyDialogProps, updateDialogAction } from '@app/store/dialogs';
import { rootStore, useAppSelector } from '@app/store/rootStore';
import { useBack } from '@device/screen/useBack';
import { find } from '@platform/core/area';
import { useOpenDialog } from '@platform/core/dialogOrder';
import { type Part, usePart } from '@platform/core/parts';
import { Arriving } from '@platform/ui/Arriving';
import { useCallback, useEffect } from 'react';
import { CleverTapEvents, MixpanelEvents } from '../events';

/** Shows the one lobby dialog that is open, above every screen. */
export function LobbyDialogHost() {
  const { name: type, info } = useAppSelector(({ modal }) => modal);
  useOpenDialog(type !== MODAL_TYPE.NONE);
  useEffect(() => {
    mixpanelEvent(MixpanelEvents.GAME_LOBBY_MODAL, { type });
    cleverTapEvent(CleverTapEvents.GAME_LOBBY_MODAL, { type });
  }, [type]);
  return type === MODAL_TYPE.NONE ? null : <OpenDialog key={type} type={type} info={info} />;
}

function OpenDialog({ type, info = {} }: { type: string; info?: object }) {
  // A dialog that ends late, as after an answer of the server, leaves the next one alone.
  const close = useCallback(() => {
    if (rootStore.getState().modal.name === type) {
      updateDialogAction(MODAL_TYPE.NONE, {});
    }
  }, [type]);
  const onBack = find('lobbyDialogsOnBack', type);
  useBack(() => {
    if (onBack !== 'ignored') {
      close();
    }
    return onBack !== 'leavesSearch';
  });

  const part = find('lobbyDialogs', type) as Part<LobbyDialogProps> | undefined;
  const Dialog = usePart(part);
  if (!Dialog) {
    return part ? <Arriving /> : null;
  }
  return <Dialog info={info} onClose={close} />;
}
