import { TimeSyncUtil } from '@app/connection/TimeSyncUtil';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { CircularProgressBar } from './CircularProgressBar';

const POLL = 400;

function timeLeft(endTs: number): number {
  return Math.max(TimeSyncUtil.calculateDiff(endTs), 0);
}

/** Whole seconds until a moment on the server's clock. */
function getCounterValue(endTs: number): number {
  return Math.ceil(timeLeft(endTs) / 1000);
}

interface Props {
  /** On the server's clock. */
  timerEndTS: number;
  totalTurnTime: number;
  isPlaying: boolean;
  /** Radius of the ring. */
  size: number;
  /** From how many seconds left each colour shows; one colour needs none. */
  colorsTime?: readonly number[];
  colors: { readonly progress: readonly string[]; readonly shadow: readonly string[] };
  isHome: boolean;
  onUpdate: (secondsLeft: number) => void;
}

export function ProfileTimerView({
  timerEndTS,
  totalTurnTime,
  isPlaying,
  size,
  colorsTime = [],
  colors,
  isHome,
  onUpdate,
}: Props) {
  const [step, setStep] = useState(0);
  const nextStepAt = colorsTime[step + 1];
  // The poll goes on while its listener changes with every draw.
  const listener = useRef(onUpdate);
  listener.current = onUpdate;

  useEffect(() => {
    if (!isPlaying) {
      return;
    }
    const poll = setInterval(() => {
      const secondsLeft = getCounterValue(timerEndTS);
      if (nextStepAt !== undefined && secondsLeft <= nextStepAt) {
        // Not one more than before: on a slow phone two polls may come between two draws.
        setStep(step + 1);
      }
      listener.current(secondsLeft);
    }, POLL);
    return () => clearInterval(poll);
  }, [timerEndTS, isPlaying, step, nextStepAt]);

  // Two even rings, the outer one fainter where they don't lie on each other.
  const glow = isHome && {
    boxShadow: [2.5, 5].map((width) => ({
      offsetX: 0,
      offsetY: 0,
      spreadDistance: normalize(width),
      color: colors.shadow[step],
    })),
  };
  return (
    <View style={[{ borderRadius: size }, glow]}>
      <CircularProgressBar
        startValue={timeLeft(timerEndTS)}
        maxValue={totalTurnTime}
        isPlaying={isPlaying}
        radius={size}
        strokeWidth={normalize(isHome ? 4 : 3)}
        color={colors.progress[step] ?? COLORS.White}
        trackColor={COLORS.Black}
      />
    </View>
  );
}
