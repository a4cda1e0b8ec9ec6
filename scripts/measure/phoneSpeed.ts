import type { Page } from 'playwright-core';

/**
 * Milliseconds for the calculation below on a middling phone. Published comparisons give such a
 * phone about half the speed of a current server's core, which takes 1.8.
 */
const ON_PHONE = 3.5;
/** By then the engine has compiled what it will. */
const WARM_UP = 50;
/** So short that most of them run through undisturbed. */
const RUNS = 101;

/** Of what the app does all day: records are made, written, read, sorted and found again. */
const CALCULATION = `() => {
  const made = Array.from({ length: 3000 }, (_, id) => ({ id: (id * 7919) % 3001, at: [id, id + 1] }));
  const read = JSON.parse(JSON.stringify(made)).sort((one, two) => one.id - two.id);
  const found = new Map(read.map((record) => ['n' + record.id, record]));
  return made.reduce((sum, { id }) => sum + found.get('n' + id).at[1], 0);
}`;

/** How many times the processor has to be slowed to be as fast as a middling phone's. */
export async function slowdownToPhone(page: Page): Promise<number> {
  const times = await page.evaluate<number[]>(`Array.from({ length: ${WARM_UP + RUNS} }, () => {
    const start = performance.now();
    (${CALCULATION})();
    return performance.now() - start;
  }).slice(${WARM_UP})`);
  const median = times.sort((one, two) => one - two)[(RUNS - 1) / 2] ?? ON_PHONE;
  return ON_PHONE / median;
}
