/** A value of the app and its baseline, measured in the same run. */
export interface Pair {
  app: number;
  /** The value to compare with, for example the loading time of a bare page. */
  baseline: number;
}

function median(values: number[]): number {
  const sorted = values.toSorted((a, b) => a - b);
  return sorted[Math.floor(sorted.length / 2)] ?? Number.NaN;
}

/** Returns the medians, so that a round in which the machine was busy doesn't count. */
export const medianOf = (rounds: Pair[]): Pair => ({
  app: median(rounds.map(({ app }) => app)),
  baseline: median(rounds.map(({ baseline }) => baseline)),
});
