import { TimeSyncUtil } from '@app/connection/TimeSyncUtil';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { useEffect, useEffectEvent, useState } from 'react';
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

/** Returns the index of the colour for this number of seconds. */
function colorStepAt(secondsLeft: number, colorsTime: readonly number[]): number {
  return Math.max(
    0,
    colorsTime.findLastIndex((from) => secondsLeft <= from),
  );
}

const NO_STEPS: readonly number[] = [];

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
  colorsTime = NO_STEPS,
  colors,
  isHome,
  onUpdate,
}: Props) {
  const [step, setStep] = useState(() => colorStepAt(getCounterValue(timerEndTS), colorsTime));
  const update = useEffectEvent(() => {
    const secondsLeft = getCounterValue(timerEndTS);
    setStep(colorStepAt(secondsLeft, colorsTime));
    onUpdate(secondsLeft);
  });

  useEffect(() => {
    if (!isPlaying) {
      return;
    }
    const poll = setInterval(update, POLL_INTERVAL_MS);
    return () => clearInterval(poll);
  }, [isPlaying]);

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
