import type { Page } from 'playwright-core';

/**
 * Estimated time of the calculation below on a mid-range phone. In published benchmarks such a
 * phone has about half the speed of a current server's processor core, which takes 1.8 ms.
 */
const PHONE_MS = 3.5;
/** Number of runs before the measurement, until the JavaScript engine has optimised the code. */
const WARM_UP_RUNS = 50;
/** Many short runs, so that other programs disturb only a few of them. */
const RUNS = 101;

/** Does what the app does most: creates, encodes, decodes, sorts and finds objects. */
const CALCULATION = `() => {
  const made = Array.from({ length: 3000 }, (_, id) => ({ id: (id * 7919) % 3001, at: [id, id + 1] }));
  const read = JSON.parse(JSON.stringify(made)).sort((one, two) => one.id - two.id);
  const found = new Map(read.map((record) => ['n' + record.id, record]));
  return made.reduce((sum, { id }) => sum + found.get('n' + id).at[1], 0);
}`;

/** Returns how many times this machine's processor is faster than that of a mid-range phone. */
export async function slowdownToPhone(page: Page): Promise<number> {
  const times = await page.evaluate<
    number[]
  >(`Array.from({ length: ${WARM_UP_RUNS + RUNS} }, () => {
    const start = performance.now();
    (${CALCULATION})();
    return performance.now() - start;
  }).slice(${WARM_UP_RUNS})`);
  const median = times.sort((one, two) => one - two)[(RUNS - 1) / 2] ?? PHONE_MS;
  return PHONE_MS / median;
}
