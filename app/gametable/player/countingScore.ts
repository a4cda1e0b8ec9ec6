import { rootStore } from '@app/store/rootStore';
import { ANIMATION_TIMINGS } from '@app/store/table/hops';
import { monotonicNow } from '@device/tools/monotonic';
import { useEffect, useRef, useState } from 'react';
import { dieRollOf } from './serverVariables';

/**
 * Returns for how many milliseconds the shown score counts up or down: until the moved pawn has
 * arrived. If the score falls, a pawn was killed, and the time of its way back is added.
 */
export function countDuration(from: number, to: number, dieRoll: number): number {
  const { PAWN_MOVEMENT, PAWN_KILLED } = ANIMATION_TIMINGS;
  return PAWN_MOVEMENT * dieRoll + (to < from ? PAWN_KILLED : 0);
}

/** The score to show after `elapsed` milliseconds, in whole points. */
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
 * Returns the score to show. It counts up or down to a new `score`, but jumps to it after a full
 * state from the server, which has a new `gameStateNumber`.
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
    const isNewState = last.current.gameStateNumber !== gameStateNumber;
    last.current.gameStateNumber = gameStateNumber;
    const duration = isNewState ? 0 : countDuration(from, score, currentDieRoll());
    if (from === score || duration === 0) {
      show(score);
      return;
    }
    const start = monotonicNow();
    const timer = setInterval(
      () => {
        const value = countedScore(from, score, monotonicNow() - start, duration);
        show(value);
        if (value === score) {
          clearInterval(timer);
        }
      },
      duration / Math.abs(score - from),
    );
    return () => clearInterval(timer);
  }, [score, gameStateNumber]);
  return shown;
}
