import { cleverTapEvent, mixpanelEvent } from '@app/config/analytics';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { type LobbyDialogProps, updateDialogAction } from '@app/store/dialogs';
import { rootStore, useAppSelector } from '@app/store/rootStore';
import { onHardwareBack } from '@device/screen/hardwareBack';
import { find } from '@platform/core/area';
import { useOpenDialog } from '@platform/core/dialogOrder';
import { type Part, usePart } from '@platform/core/parts';
import { Arriving } from '@platform/ui/Arriving';
import { useCallback, useEffect } from 'react';
import { CleverTapEvents, MixpanelEvents } from '../events';

// Videos that must be seen: only their own buttons leave them.
const DEAF_TO_BACK: readonly string[] = [MODAL_TYPE.VIDEO_STEPS_FLOW, MODAL_TYPE.VIDEO_MODAL];
// The search behind them is over: back leaves it as well, or its radar would turn for ever.
const ENDS_OF_SEARCH: readonly string[] = [
  MODAL_TYPE.SEARCH_TIMEOUT,
  MODAL_TYPE.LEADERBOARD_SEARCH_TIMEOUT,
  MODAL_TYPE.CONTEST_SEARCH_TIMEOUT,
  MODAL_TYPE.LEADERBOARD_ENDED,
];

/** Shows the one lobby dialog that is open, above every screen. */
export function LobbyDialogHost() {
  const { name: type, info } = useAppSelector(({ modal }) => modal);

  // A dialog that ends late, as after an answer of the server, leaves the next one alone.
  const close = useCallback(() => {
    if (rootStore.getState().modal.name === type) {
      updateDialogAction(MODAL_TYPE.NONE, {});
    }
  }, [type]);

  useOpenDialog(type !== MODAL_TYPE.NONE);
  useEffect(() => {
    if (type === MODAL_TYPE.NONE) {
      return undefined;
    }
    const listener = onHardwareBack(() => {
      if (!DEAF_TO_BACK.includes(type)) {
        close();
      }
      return !ENDS_OF_SEARCH.includes(type);
    });
    return () => listener.remove();
  }, [type, close]);

  useEffect(() => {
    mixpanelEvent(MixpanelEvents.GAME_LOBBY_MODAL, { type });
    cleverTapEvent(CleverTapEvents.GAME_LOBBY_MODAL, { type });
  }, [type]);

  const part = find('lobbyDialogs', type) as Part<LobbyDialogProps> | undefined;
  const Dialog = usePart(part);
  if (!Dialog) {
    return part ? <Arriving /> : null;
  }
  return <Dialog info={info ?? {}} onClose={close} />;
}
