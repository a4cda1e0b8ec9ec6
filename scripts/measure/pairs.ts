/** The same work in the app and in the least that could do it, measured right after each other. */
export interface Pair {
  app: number;
  floor: number;
}

function median(values: number[]): number {
  const sorted = values.toSorted((a, b) => a - b);
  return sorted[Math.floor(sorted.length / 2)] ?? Number.NaN;
}

/** Of several rounds, so that what else the machine did in one of them doesn't count. */
export const medianOf = (rounds: Pair[]): Pair => ({
  app: median(rounds.map(({ app }) => app)),
  floor: median(rounds.map(({ floor }) => floor)),
});
