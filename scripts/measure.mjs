// `npm run measure`: installs what is missing, and runs the measurements in `scripts/measure`.
import { installBrowser, installPackages, run } from './prepare.mjs';

await installPackages();
await installBrowser();
await run('tsx', ['scripts/measure/index.ts']);
