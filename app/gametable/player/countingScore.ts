import { rootStore } from '@app/store/rootStore';
import { ANIMATION_TIMINGS } from '@app/store/table/hops';
import { monotonicNow } from '@device/tools/monotonic';
import { useEffect, useRef, useState } from 'react';
import { dieRollOf } from './serverVariables';

/** Milliseconds of a count: it ends as the pawn arrives, or as the killed one is back. */
export function countDuration(from: number, to: number, dieRoll: number): number {
  const { PAWN_MOVEMENT, PAWN_KILLED } = ANIMATION_TIMINGS;
  return PAWN_MOVEMENT * dieRoll + (to < from ? PAWN_KILLED : 0);
}

/** What shows after a time: whole points, one by one. */
export function countedScore(from: number, to: number, elapsed: number, duration: number): number {
  if (elapsed >= duration) {
    return to;
  }
  return from + Math.trunc(((to - from) * elapsed) / duration);
}

function currentDieRoll(): number {
  return dieRollOf(rootStore.getState().gameTable);
}

/**
 * Counts towards a new score. A new state of the whole table, told by its number, is shown at once.
 */
export function useCountingScore(score: number, gameStateNumber: number): number {
  const [shown, setShown] = useState(score);
  const last = useRef({ shown: score, gameStateNumber });

  useEffect(() => {
    const show = (value: number) => {
      last.current.shown = value;
      setShown(value);
    };
    const from = last.current.shown;
    const isNewTable = last.current.gameStateNumber !== gameStateNumber;
    last.current.gameStateNumber = gameStateNumber;
    const duration = isNewTable ? 0 : countDuration(from, score, currentDieRoll());
    if (from === score || duration === 0) {
      show(score);
      return;
    }
    const start = monotonicNow();
    const count = setInterval(
      () => {
        const value = countedScore(from, score, monotonicNow() - start, duration);
        show(value);
        if (value === score) {
          clearInterval(count);
        }
      },
      duration / Math.abs(score - from),
    );
    return () => clearInterval(count);
  }, [score, gameStateNumber]);
  return shown;
}
