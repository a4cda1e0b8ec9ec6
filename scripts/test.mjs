// `npm test`: installs what is missing, and runs all checks that a change has to pass.
import { build } from './build.mjs';
import { installBrowser, installPackages, run } from './prepare.mjs';

await installPackages();
await installBrowser();

/**
 * Functions, so that nothing starts before the loop below calls it. They run one at a time in this
 * order.
 */
const steps = {
  types: () => run('npm', ['run', '--silent', 'types']),
  lint: async () => {
    await run('biome', ['ci', '--max-diagnostics=60', '.']);
    await run('node', ['scripts/checkLayers.mjs']);
  },
  'unit tests, phone end-to-end tests': () => run('jest', ['--silent']),
  'android bundle': () => build({ android: true }),
  'browser bundles': async () => {
    await build();
    await build({ free: true });
  },
  'browser end-to-end tests': () => run('tsx', ['e2e/run.ts']),
};

for (const [name, step] of Object.entries(steps)) {
  const start = Date.now();
  console.log(`\n== ${name}`);
  const printFailure = () => console.error(`\n${name}: failed`);
  // A failing step isn't caught, so it ends the process and the later steps don't run. This
  // listener then names the step; after a success it is removed, or it would print at the end.
  process.once('exit', printFailure);
  await step();
  process.off('exit', printFailure);
  console.log(`== ${name}: ${Math.round((Date.now() - start) / 1000)} s`);
}
