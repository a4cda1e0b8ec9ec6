import { kindOf, searchOn } from '@app/battles/cards/battleState';
import { mixpanelEvent } from '@app/config/analytics';
import { useIsTileHeldBack } from '@app/navigation/restrictedRoutes';
import { MessageType } from '@app/protocol/lobby/vocabulary';
import { LOBBY_ACTIONS } from '@app/store/actions';
import { gameLobbyVariables } from '@app/store/gameLobbyVariables';
import { useAppSelector, useShallowSelector } from '@app/store/rootStore';
import { execVibration } from '@app/store/vibration';
import { normalize } from '@platform/core/screen';
import { sendAction } from '@platform/core/store';
import { FloatingTile } from '@platform/promotions/tile/FloatingTile';
import { useEffect, useState } from 'react';
import { MixpanelEvents } from '../events';
import { ContestTile } from './ContestTile';

const SIZE = { width: normalize(162), height: normalize(236) };
const VIBRATION = 200;

const dropTile = () => sendAction(LOBBY_ACTIONS.SET_TEMPLATE_ID_FOR_WIDGET, '');

/** The contest that the server points at floats above the lobby for as long as it can be joined. */
export default function FloatingContestWidget() {
  const battleId = useAppSelector(({ cashGame }) => cashGame.activeTemplateIdForWidget);
  const { tile, isInstant, isOtherWaiting } = useShallowSelector((state) => ({
    tile: state.cashGame.battles[battleId],
    isInstant: kindOf(state, Number(battleId)).isInstant,
    // Who waits there himself has paid for it: to him the offer would read as a second payment.
    isOtherWaiting:
      Boolean(state.cashGame.battlesStatus[battleId]?.value) &&
      !searchOn(state, Number(battleId)).searchActiveOnCurrentTemplate,
  }));
  const isHeldBack = useIsTileHeldBack();
  const [isOpen, setOpen] = useState(false);
  const canBeJoined = Boolean(tile) && (isInstant ? isOtherWaiting : isOpen);

  // One that was named before this code was here can't be joined either until its timer has looked.
  useEffect(() => {
    if (canBeJoined) {
      return () => {
        dropTile();
        // The next one's timer says so itself.
        setOpen(false);
      };
    }
  }, [canBeJoined]);

  const reportAppearance = () => {
    gameLobbyVariables.lobbyConnection?.sendMessage(MessageType.CONTEST_FLOATING_TILE_SEEN);
    mixpanelEvent(MixpanelEvents.CONTEST_WIDGET_SHOWN, { isInstant, battleId });
    execVibration(VIBRATION);
  };
  const close = () => {
    mixpanelEvent(MixpanelEvents.CONTEST_WIDGET_CLOSED);
    dropTile();
  };
  return (
    <FloatingTile
      {...SIZE}
      subject={canBeJoined ? battleId : undefined}
      isHeldBack={isHeldBack}
      onAppear={reportAppearance}
    >
      {(isShown) =>
        tile && (
          <ContestTile
            tile={tile}
            isInstant={isInstant}
            isVisible={isShown}
            onClose={close}
            onStartSearch={dropTile}
            onTimerStart={() => setOpen(true)}
            onTimerEnd={() => setOpen(false)}
          />
        )
      }
    </FloatingTile>
  );
}
