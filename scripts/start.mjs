// `npm start`: from a fresh checkout to the running app.
import { build } from './build.mjs';
import { demandFreePorts, installPackages, run } from './prepare.mjs';

await demandFreePorts({ PORT: process.env.PORT ?? '8080' });
await installPackages();
const web = await build({ free: process.argv.includes('--free') });
await run('tsx', ['backend/main.ts'], { WEB: web });
