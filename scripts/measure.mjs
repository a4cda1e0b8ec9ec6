// `npm run measure`: from a fresh checkout too.
import { installBrowser, installPackages, run } from './prepare.mjs';

await installPackages();
await installBrowser();
await run('tsx', ['scripts/measure/index.ts']);
