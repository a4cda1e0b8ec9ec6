import { mixpanelEvent } from '@app/config/analytics';
import { Logger } from '@app/connection/battleLog';
import { useAppSelector } from '@app/store/rootStore';
import { useEffect } from 'react';
import { MixpanelEvents } from '../events';

/** Reports the moves that the home player has missed. */
export function GameEvents() {
  const movesMissed = useAppSelector(({ gameTable: { players, userInfo } }) =>
    Number(players[userInfo.playerId ?? 0]?.servVars?.missMoves ?? 0),
  );
  useEffect(() => {
    if (movesMissed > 0) {
      Logger.write('MOVES MISSED :', movesMissed);
      mixpanelEvent(MixpanelEvents.GAME_TABLE_MOVES_MISSED, { movesMissed });
    }
  }, [movesMissed]);
  return null;
}
