/*
 * Runs a short sequence of hints chosen by the game mode, while the store says that the
 * introduction is shown. A timer moves from the first step to the last, and each step mounts the
 * component that draws or triggers its hint. The last step has no timer and ends when the whole
 * sequence is unmounted.
 */
import { GAME_MODE } from '@app/protocol/table/vocabulary';
import { useAppSelector, useShallowSelector } from '@app/store/rootStore';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { updateTable } from '@app/store/table/updateTable';
import { useEffect, useState } from 'react';
import { FixedTurnsFtux } from './FixedTurnsFtux';
import { HomeYard } from './HomeYard';

interface Step {
  show: 'HIGHLIGHT_FIXED_TURNS' | 'HIGHLIGHT_USER_PROFILE' | 'HIGHLIGHT_USER_PAWNS';
  /** Milliseconds. Without a duration the step stays until the game starts. */
  duration?: number;
}

const LAST_STEP: Step = { show: 'HIGHLIGHT_USER_PAWNS' };
const STEPS_FOR_TIMED_GAME: readonly Step[] = [
  { show: 'HIGHLIGHT_USER_PROFILE', duration: 2000 },
  LAST_STEP,
];
const STEPS_FOR_FIXED_TURNS: readonly Step[] = [
  { show: 'HIGHLIGHT_FIXED_TURNS', duration: 3000 },
  LAST_STEP,
];

/** Introduces the table to a new player, step by step, during the countdown before the game. */
export function GameFtux() {
  // Hiding unmounts `FtuxSteps`, which clears its timer and resets the index, so a later showing
  // begins with the first step again.
  const isShown = useAppSelector(({ gameTable }) => gameTable.showPreGameFtux);
  return isShown ? <FtuxSteps /> : null;
}

function FtuxSteps() {
  // A mode that is missing, 0 or not a number counts as time-based.
  const { gameMode, maxMovesPerPlayer } = useShallowSelector(({ gameTable: { gameConfig } }) => ({
    gameMode: Number(gameConfig.gameMode) || GAME_MODE.TIME_BASED,
    maxMovesPerPlayer: Number(gameConfig.maxMovesPerPlayer) || 0,
  }));
  const steps = gameMode === GAME_MODE.TURN_BASED ? STEPS_FOR_FIXED_TURNS : STEPS_FOR_TIMED_GAME;
  const [index, setIndex] = useState(0);
  // In a timed game, index 0 lasts 2000 ms and index 1 is `LAST_STEP`. That step has no duration,
  // so the effect sets no timer and the index stays at 1.
  const { show, duration } = steps[index] ?? LAST_STEP;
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

/** Renders nothing. Highlights the home player's pawns on the board. */
function HighlightedPawns() {
  useEffect(() => {
    const playerId = gameTableVariables.HomePlayerId;
    updateTable('HIGHLIGHT_PAWNS', { highlightPawns: { playerId } });
    // Without this cleanup, the highlight would stay in the store after the introduction.
    return () => updateTable('HIGHLIGHT_PAWNS', { highlightPawns: null });
  }, []);
  return null;
}
