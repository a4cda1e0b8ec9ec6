import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { type House, openHouse } from './kit';

/** A walk drives the app in a real browser, as a person would. */
export interface Walk {
  name: string;
  /** The builds that it runs against; the paid one unless said otherwise. */
  builds?: ('web' | 'free')[];
  run(house: House): Promise<void>;
}

const wanted = process.argv[2] ?? '';

async function main() {
  const files = readdirSync(__dirname).filter((file) => file.endsWith('.walk.ts'));
  let failed = 0;
  let passed = 0;
  for (const file of files.sort()) {
    const { walks } = (await import(join(__dirname, file))) as { walks: Walk[] };
    for (const walk of walks.filter((w) => `${file} ${w.name}`.includes(wanted))) {
      for (const build of walk.builds ?? ['web']) {
        const house = await openHouse(join('dist', build));
        const start = Date.now();
        try {
          await walk.run(house);
          passed += 1;
          console.log(`ok   ${walk.name} (${build}, ${Date.now() - start} ms)`);
        } catch (error) {
          failed += 1;
          console.error(`FAIL ${walk.name} (${build})\n${(error as Error).stack}`);
        } finally {
          await house.close();
        }
      }
    }
  }
  console.log(`${passed} passed, ${failed} failed`);
  process.exit(failed ? 1 : 0);
}

main();
