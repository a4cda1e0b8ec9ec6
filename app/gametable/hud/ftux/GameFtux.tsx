import { GAME_MODE } from '@app/protocol/table/vocabulary';
import { useAppSelector, useShallowSelector } from '@app/store/rootStore';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { updateTable } from '@app/store/table/updateTable';
import { useEffect, useState } from 'react';
import { FixedTurnsFtux } from './FixedTurnsFtux';
import { HomeYard } from './HomeYard';

interface Step {
  show: 'HIGHLIGHT_FIXED_TURNS' | 'HIGHLIGHT_USER_PROFILE' | 'HIGHLIGHT_USER_PAWNS';
  /** Without one it stays until the game starts. */
  duration?: number;
}

const LAST: Step = { show: 'HIGHLIGHT_USER_PAWNS' };
const TIMED: readonly Step[] = [{ show: 'HIGHLIGHT_USER_PROFILE', duration: 2000 }, LAST];
const IN_TURNS: readonly Step[] = [{ show: 'HIGHLIGHT_FIXED_TURNS', duration: 3000 }, LAST];

/** Shows a new player round the table while the countdown runs. */
export function GameFtux() {
  const isShown = useAppSelector(({ gameTable }) => gameTable.showPreGameFtux);
  return isShown ? <FtuxSteps /> : null;
}

function FtuxSteps() {
  const { gameMode, maxMovesPerPlayer } = useShallowSelector(({ gameTable: { gameConfig } }) => ({
    gameMode: Number(gameConfig.gameMode) || GAME_MODE.TIME_BASED,
    maxMovesPerPlayer: Number(gameConfig.maxMovesPerPlayer) || 0,
  }));
  const steps = gameMode === GAME_MODE.TURN_BASED ? IN_TURNS : TIMED;
  const [index, setIndex] = useState(0);
  const { show, duration } = steps[index] ?? LAST;
  useEffect(() => {
    if (duration) {
      const next = setTimeout(() => setIndex(index + 1), duration);
      return () => clearTimeout(next);
    }
  }, [index, duration]);
  switch (show) {
    case 'HIGHLIGHT_FIXED_TURNS':
      return <FixedTurnsFtux maxMovesPerPlayer={maxMovesPerPlayer} />;
    case 'HIGHLIGHT_USER_PROFILE':
      return <HomeYard />;
    default:
      return <HighlightedPawns />;
  }
}

/** The pawns light up by themselves. */
function HighlightedPawns() {
  useEffect(() => {
    const playerId = gameTableVariables.HomePlayerId;
    updateTable('HIGHLIGHT_PAWNS', { highlightPawns: { playerId } });
    return () => updateTable('HIGHLIGHT_PAWNS', { highlightPawns: null });
  }, []);
  return null;
}
