// `npm start`: from a fresh checkout to the running app.
import { build } from './build.mjs';
import { demandFreePorts, installPackages, run } from './prepare.mjs';

await demandFreePorts({ PORT: process.env.PORT ?? '8080' });
installPackages();
const web = build({ free: process.argv.includes('--free') });
run('npx', ['tsx', 'backend/main.ts'], { WEB: web });
