// `npm test`: everything that must hold before a change lands, from a fresh checkout too.
import { build } from './build.mjs';
import { installBrowser, installPackages, run } from './prepare.mjs';

installPackages();
installBrowser();

const steps = {
  types: () => run('npm', ['run', '--silent', 'types']),
  lint: () => {
    run('npx', ['biome', 'ci', '--max-diagnostics=60', '.']);
    run('node', ['scripts/floors.mjs']);
  },
  'unit tests, phone walks': () => run('npx', ['jest', '--silent']),
  'android bundle': () => build({ android: true }),
  'browser bundles': () => {
    build();
    build({ free: true });
  },
  'browser walks': () => run('npx', ['tsx', 'e2e/run.ts']),
};

for (const [name, step] of Object.entries(steps)) {
  const start = Date.now();
  console.log(`\n== ${name}`);
  try {
    step();
  } catch {
    console.error(`\n${name}: failed`);
    process.exit(1);
  }
  console.log(`== ${name}: ${Math.round((Date.now() - start) / 1000)} s`);
}
