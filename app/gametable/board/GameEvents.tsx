import { mixpanelEvent } from '@app/config/analytics';
import { Logger } from '@app/connection/battleLog';
import { useAppSelector } from '@app/store/rootStore';
import { useEffect } from 'react';
import { MixpanelEvents } from '../events';
import { missedMovesOf } from '../player/serverVariables';

/** Renders nothing. Sends an analytics event each time the home player misses a move. */
export function GameEvents() {
  const movesMissed = useAppSelector(({ gameTable }) =>
    missedMovesOf(gameTable.userInfo.playerId, gameTable),
  );
  useEffect(() => {
    if (movesMissed > 0) {
      Logger.write('MOVES MISSED :', movesMissed);
      mixpanelEvent(MixpanelEvents.GAME_TABLE_MOVES_MISSED, { movesMissed });
    }
  }, [movesMissed]);
  return null;
}
