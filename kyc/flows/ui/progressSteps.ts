export const STEP_MS = 10;
const WAITING_AT = 90;

interface ProgressSteps {
  /** How often the bar moves on after its first step. */
  last: number;
  /** In per cent, after so many steps. */
  widthAt: (step: number) => number;
  textAt: (step: number) => string | undefined;
}

/** The bar runs by its own clock, a point a step, and waits short of the end. */
export function stepsFor(texts: readonly string[]): ProgressSteps {
  const share = Math.floor(100 / texts.length) + 1;
  return {
    last: texts.length ? texts.length * share - 1 : 0,
    widthAt: (step) => (step === 0 ? 10 : Math.min(step + 1, WAITING_AT)),
    // Once the bar stands still, so does the text.
    textAt: (step) => texts[Math.floor(Math.min(step, WAITING_AT - 1) / share)],
  };
}
