import { TimeSyncUtil } from '@app/connection/TimeSyncUtil';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { CircularProgressBar } from './CircularProgressBar';

const POLL_INTERVAL_MS = 400;

function timeLeft(endTs: number): number {
  return Math.max(TimeSyncUtil.calculateDiff(endTs), 0);
}

/** Returns the whole seconds until a time on the server's clock. */
function getCounterValue(endTs: number): number {
  return Math.ceil(timeLeft(endTs) / 1000);
}

interface Props {
  /** Time at which the ring is empty, on the server's clock. */
  timerEndTS: number;
  totalTurnTime: number;
  isPlaying: boolean;
  /** Radius of the ring. */
  size: number;
  /** For each colour, the seconds left at which it appears. Not needed for a single colour. */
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
  // In a ref, so that a new callback doesn't restart the interval.
  const listener = useRef(onUpdate);
  listener.current = onUpdate;

  useEffect(() => {
    if (!isPlaying) {
      return;
    }
    const poll = setInterval(() => {
      const secondsLeft = getCounterValue(timerEndTS);
      if (nextStepAt !== undefined && secondsLeft <= nextStepAt) {
        // `(current) => current + 1` would skip a step if a slow phone runs this twice before it renders.
        setStep(step + 1);
      }
      listener.current(secondsLeft);
    }, POLL_INTERVAL_MS);
    return () => clearInterval(poll);
  }, [timerEndTS, isPlaying, step, nextStepAt]);

  // Two transparent shadows of different widths. Near the ring they overlap and look stronger.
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
