// `npm run measure`: from a fresh checkout too.
import { installBrowser, installPackages, run } from './prepare.mjs';

installPackages();
installBrowser();
run('npx', ['tsx', 'scripts/measure/index.ts']);
