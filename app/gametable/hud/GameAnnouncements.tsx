import { rootStore, useShallowSelector } from '@app/store/rootStore';
import type { GameTableState } from '@app/store/table/types';
import { secondsUntil } from '@app/ui/secondsUntil';
import { announce } from '@device/screen/announce';
import { useEffect, useEffectEvent, useRef } from 'react';
import { colourNameOf } from '../pawns/pictures';
import { LIVES, livesText } from '../player/seating';
import {
  dieRollOf,
  extraTimeEndOf,
  isDiceRevealed,
  isGamePaused,
  missedMovesOf,
} from '../player/serverVariables';

/** Returns the ids of all pawns that were killed and have not moved since then, as one string. */
const killedPawnsOf = ({ pawns }: GameTableState): string =>
  Object.keys(pawns)
    .filter((id) => pawns[id]?.isKilled)
    .join(' ');

/** Returns less than the whole extra time if the app was restarted in the meantime. */
function extraSecondsLeft(): number {
  const { gameTable } = rootStore.getState();
  const end = extraTimeEndOf(gameTable);
  const seconds = end ? secondsUntil(end) : (gameTable.turnInfo.extraTime ?? 0) / 1000;
  return Math.max(0, Math.round(seconds));
}

/**
 * Renders nothing. Makes the screen reader say whose turn it is, what was rolled, which pawn was sent
 * back, and when the home player is about to lose a life or has lost one.
 */
export function GameAnnouncements(): null {
  const { name, isOwn, turnId, roll, isOwnExtraTime, extraTime, lives, killed } =
    useShallowSelector(({ gameTable }) => {
      const { turnInfo, userInfo, players } = gameTable;
      const isOwnTurn = turnInfo.playerId === userInfo.playerId;
      return {
        name: players[turnInfo.playerId ?? 0]?.name ?? 'Opponent',
        isOwn: isOwnTurn,
        turnId: turnInfo.turnId ?? 0,
        roll: isDiceRevealed(gameTable) ? dieRollOf(gameTable) : 0,
        isOwnExtraTime: isOwnTurn && isGamePaused(gameTable),
        extraTime: turnInfo.extraTime ?? 0,
        lives: LIVES - missedMovesOf(userInfo.playerId, gameTable),
        killed: killedPawnsOf(gameTable),
      };
    });
  const announceTurn = useEffectEvent(() => announce(isOwn ? 'Your turn' : `${name}’s turn`));
  const announceRoll = useEffectEvent(() => announce(`${isOwn ? 'You' : name} rolled ${roll}`));
  const announceExtraTime = useEffectEvent(() =>
    announce(extraTime ? `Extra time: ${extraSecondsLeft()} seconds` : 'Extra time'),
  );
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
  useEffect(() => {
    if (isOwnExtraTime) {
      announceExtraTime();
    }
  }, [isOwnExtraTime]);
  const knownLives = useRef(LIVES);
  useEffect(() => {
    if (lives < knownLives.current) {
      announce(livesText(lives));
    }
    knownLives.current = lives;
  }, [lives]);
  const knownKilled = useRef(killed);
  useEffect(() => {
    const known = knownKilled.current.split(' ');
    knownKilled.current = killed;
    const { pawns, userInfo, players } = rootStore.getState().gameTable;
    for (const id of killed.split(' ')) {
      const owner = pawns[id]?.owner;
      if (owner !== undefined && !known.includes(id)) {
        const whose =
          owner === userInfo.playerId ? 'Your' : `${players[owner]?.name ?? 'Opponent'}’s`;
        announce(`${whose} ${colourNameOf(id)} pawn ${id.slice(1)} was sent back`);
      }
    }
  }, [killed]);
  return null;
}
