// `npm start`: from a fresh checkout to the running app.
import { build } from './build.mjs';
import { installPackages, run } from './prepare.mjs';

installPackages();
const web = build({ free: process.argv.includes('--free') });
run('npx', ['tsx', 'backend/main.ts'], { WEB: web });
