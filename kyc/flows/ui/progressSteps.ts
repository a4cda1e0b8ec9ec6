export const STEP_MS = 10;
const MAX_WIDTH = 90;

interface ProgressSteps {
  /** Number of the last step. The first one is 0. */
  last: number;
  /** Width of the bar in per cent. */
  widthAt: (step: number) => number;
  textAt: (step: number) => string | undefined;
}

/**
 * Simulates progress, because the server doesn't report any. The bar shows 10 % before the first
 * step, then starts again at 2 %, grows by 1 % per step, and waits at 90 % for the result. Each text
 * is shown for the same number of steps, until the bar stops. With seven or more texts, the last
 * ones are never shown.
 */
export function stepsFor(texts: readonly string[]): ProgressSteps {
  const stepsPerText = Math.floor(100 / texts.length) + 1;
  return {
    last: texts.length ? texts.length * stepsPerText - 1 : 0,
    widthAt: (step) => (step === 0 ? 10 : Math.min(step + 1, MAX_WIDTH)),
    // The text stops changing when the bar stops.
    textAt: (step) => texts[Math.floor(Math.min(step, MAX_WIDTH - 1) / stepsPerText)],
  };
}
