import { cleverTapEvent, mixpanelEvent } from '@app/config/analytics';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { type LobbyDialogProps, updateDialogAction } from '@app/store/dialogs';
import { rootStore, useAppSelector } from '@app/store/rootStore';
import { useBack } from '@device/screen/useBack';
import { findInAreas } from '@platform/core/area';
import { useOpenDialog } from '@platform/core/dialogQueue';
import { type LazyComponent, useLazyComponent } from '@platform/core/lazyComponents';
import { LoadingPlaceholder } from '@platform/ui/LoadingPlaceholder';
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
  const onBack = findInAreas('lobbyDialogsOnBack', type);
  useBack(() => {
    if (onBack !== 'ignored') {
      close();
    }
    return onBack !== 'leavesSearch';
  });

  const part = findInAreas('lobbyDialogs', type) as LazyComponent<LobbyDialogProps> | undefined;
  const Dialog = useLazyComponent(part);
  if (!Dialog) {
    return part ? <LoadingPlaceholder /> : null;
  }
  return <Dialog info={info} onClose={close} />;
}
