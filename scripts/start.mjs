// `npm start`: installs what is missing, builds the app, and serves it together with its backend.
import { build } from './build.mjs';
import { exitIfPortIsTaken, installPackages, run } from './prepare.mjs';

await exitIfPortIsTaken({ PORT: process.env.PORT ?? '8080' });
await installPackages();
const web = await build({ free: process.argv.includes('--free') });
await run('tsx', ['backend/main.ts'], { WEB: web });
