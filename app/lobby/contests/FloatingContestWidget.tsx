import { kindOf, searchStateOf } from '@app/battles/cards/battleState';
import { useIsContestOpen } from '@app/battles/timers/ContestTimer';
import { mixpanelEvent } from '@app/config/analytics';
import { useIsTileHidden } from '@app/navigation/restrictedRoutes';
import { MessageType } from '@app/protocol/lobby/vocabulary';
import { LOBBY_ACTIONS } from '@app/store/actions';
import { lobbyHolder } from '@app/store/lobbyConnection';
import { rootStore, useAppSelector, useShallowSelector } from '@app/store/rootStore';
import { execVibration } from '@app/store/vibration';
import { normalize } from '@platform/core/screen';
import { sendAction } from '@platform/core/store';
import { FloatingTile } from '@platform/promotions/tile/FloatingTile';
import { useEffect } from 'react';
import { MixpanelEvents } from '../events';
import { ContestTile } from './ContestTile';

const SIZE = { width: normalize(162), height: normalize(236) };
const VIBRATION_MS = 200;

const removeTile = () => sendAction(LOBBY_ACTIONS.SET_TEMPLATE_ID_FOR_WIDGET, '');

/**
 * Tile above the lobby that promotes the contest selected by the server, while the player can join
 * it.
 */
export default function FloatingContestWidget() {
  const battleId = useAppSelector(({ cashGame }) => cashGame.activeTemplateIdForWidget);
  const { tile, isInstant, isOtherWaiting } = useShallowSelector((state) => ({
    tile: state.cashGame.battles[battleId],
    isInstant: kindOf(state, Number(battleId)).isInstant,
    // Only if another player is waiting. A player who waits in this contest has already paid, and
    // could take the tile for a request to pay again.
    isOtherWaiting:
      Boolean(state.cashGame.battlesStatus[battleId]?.value) &&
      !searchStateOf(state, Number(battleId)).searchActiveOnCurrentTemplate,
  }));
  const isHeldBack = useIsTileHidden();
  const isOpen = useIsContestOpen(Number(battleId));
  const canBeJoined = Boolean(tile) && (isInstant ? isOtherWaiting : isOpen);

  // Removes the tile when the contest can't be joined any more, but not before it could be joined,
  // because the server may promote a contest shortly before it opens. By then the server may also have
  // promoted another contest, which has to stay.
  useEffect(() => {
    if (canBeJoined) {
      return () => {
        if (rootStore.getState().cashGame.activeTemplateIdForWidget === battleId) {
          removeTile();
        }
      };
    }
  }, [canBeJoined, battleId]);

  const handleAppear = () => {
    lobbyHolder.lobbyConnection?.sendMessage(MessageType.CONTEST_FLOATING_TILE_SEEN);
    mixpanelEvent(MixpanelEvents.CONTEST_WIDGET_SHOWN, { isInstant, battleId });
    execVibration(VIBRATION_MS);
  };
  const close = () => {
    mixpanelEvent(MixpanelEvents.CONTEST_WIDGET_CLOSED);
    removeTile();
  };
  return (
    <FloatingTile
      {...SIZE}
      subject={canBeJoined ? battleId : undefined}
      isHeldBack={isHeldBack}
      onAppear={handleAppear}
    >
      {(isShown) =>
        tile && (
          <ContestTile
            tile={tile}
            isInstant={isInstant}
            isVisible={isShown}
            onClose={close}
            onStartSearch={removeTile}
          />
        )
      }
    </FloatingTile>
  );
}
