/*
 * Connects the `modal` state of the store with the screen. The name in that state selects a
 * component, and `info` goes to it as a prop. Closing runs the other way: the dialog or the back
 * button writes `MODAL_TYPE.NONE` into the store, and the host renders again with that name.
 */
import { cleverTapEvent, mixpanelEvent } from '@app/config/analytics';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { type LobbyDialogProps, updateDialogAction } from '@app/store/dialogs';
import { rootStore, useAppSelector } from '@app/store/rootStore';
import { useBack } from '@device/screen/useBack';
import { findInAreas } from '@platform/core/area';
import { type LazyComponent, useLazyComponent } from '@platform/core/lazyComponents';
import { LoadingPlaceholder } from '@platform/ui/LoadingPlaceholder';
import { useCallback, useEffect } from 'react';
import { CleverTapEvents, MixpanelEvents } from '../events';
import { useDialogComponent } from './useDialogComponent';

/** Shows the open lobby dialog above every screen, and handles the back button for it. */
export function LobbyDialogHost() {
  const { name: type, info } = useAppSelector(({ modal }) => modal);
  const component = useDialogComponent<LobbyDialogProps>('lobbyDialogs', type);
  useEffect(() => {
    mixpanelEvent(MixpanelEvents.GAME_LOBBY_MODAL, { type });
    cleverTapEvent(CleverTapEvents.GAME_LOBBY_MODAL, { type });
  }, [type]);
  // The key gives each type its own instance, so no state or hook of one dialog carries over into
  // the next. A new `info` under the same type keeps the instance.
  return component ? <OpenDialog key={type} type={type} component={component} info={info} /> : null;
}

interface OpenDialogProps {
  type: string;
  component: LazyComponent<LobbyDialogProps>;
  info?: object;
}

function OpenDialog({ type, component, info = {} }: OpenDialogProps) {
  // Checks the type, because a dialog may call this late, when the next dialog is already open.
  const close = useCallback(() => {
    if (rootStore.getState().modal.name === type) {
      updateDialogAction(MODAL_TYPE.NONE, {});
    }
  }, [type]);
  const onBack = findInAreas('lobbyDialogsOnBack', type);
  // 'ignored' keeps the dialog open and returns true, 'leavesSearch' closes it and returns false.
  // Any other value, also undefined, closes it and returns true.
  useBack(() => {
    if (onBack !== 'ignored') {
      close();
    }
    return onBack !== 'leavesSearch';
  });

  const Dialog = useLazyComponent(component);
  return Dialog ? <Dialog info={info} onClose={close} /> : <LoadingPlaceholder />;
}
