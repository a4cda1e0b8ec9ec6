import { useShallowSelector } from '@app/store/rootStore';
import { announce } from '@device/screen/announce';
import { useEffect, useEffectEvent } from 'react';
import { dieRollOf, isDiceRevealed } from '../player/serverVariables';

/** Renders nothing. Makes the screen reader say whose turn it is, and what was rolled. */
export function GameAnnouncements(): null {
  const { name, isOwn, turnId, roll } = useShallowSelector(({ gameTable }) => {
    const { turnInfo, userInfo, players } = gameTable;
    return {
      name: players[turnInfo.playerId ?? 0]?.name ?? 'Opponent',
      isOwn: turnInfo.playerId === userInfo.playerId,
      turnId: turnInfo.turnId ?? 0,
      roll: isDiceRevealed(gameTable) ? dieRollOf(gameTable) : 0,
    };
  });
  const announceTurn = useEffectEvent(() => announce(isOwn ? 'Your turn' : `${name}’s turn`));
  const announceRoll = useEffectEvent(() => announce(`${isOwn ? 'You' : name} rolled ${roll}`));
  useEffect(() => {
    if (turnId) {
      announceTurn();
    }
  }, [turnId]);
  useEffect(() => {
    if (roll) {
      announceRoll();
    }
  }, [roll]);
  return null;
}
