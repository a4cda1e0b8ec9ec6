import { fork } from 'node:child_process';
import { readdirSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { basename, join } from 'node:path';
import { type House, openHouse } from './kit';

/** A walk drives the app in a real browser, as a person would. */
export interface Walk {
  name: string;
  /** The builds that it runs against; the paid one unless said otherwise. */
  builds?: Build[];
  run(house: House): Promise<void>;
}

type Build = 'web' | 'free';

/** Holds the folders `web` and `free`. */
const BUILDS = process.env.BUILDS ?? 'dist';
/** Milliseconds for a walk that waits for one thing after the other, and all of them come late. */
const LONGEST = 240_000;

async function walksOf(file: string): Promise<Walk[]> {
  const { walks } = (await import(join(__dirname, file))) as { walks: Walk[] };
  return walks;
}

/** One walk in this process, which has a backend of its own. */
async function runOne(file: string, name: string, build: Build): Promise<void> {
  const walk = (await walksOf(file)).find((candidate) => candidate.name === name);
  if (!walk) {
    throw new Error(`${file} has no walk "${name}"`);
  }
  const house = await openHouse(join(BUILDS, build));
  const tooLong = new Promise<void>((_, fail) => {
    setTimeout(() => fail(new Error('It took too long.')), LONGEST);
  });
  try {
    await Promise.race([walk.run(house), tooLong]);
  } catch (error) {
    console.error((error as Error).stack);
    process.exitCode = 1;
    await house.takePictures(`failed-${basename(file, '.walk.ts')}-${name.slice(0, 40)}`);
  } finally {
    await house.close();
  }
  process.exit();
}

interface Job {
  file: string;
  name: string;
  build: Build;
  /** Looks at what was booked. */
  isAboutMoney: boolean;
}

function runInProcess({ file, name, build }: Job): Promise<boolean> {
  const start = Date.now();
  const child = fork(__filename, [file, name, build], { stdio: 'pipe' });
  let output = '';
  for (const stream of [child.stdout, child.stderr]) {
    stream?.on('data', (text) => {
      output += text;
    });
  }
  return new Promise((done) => {
    // Only then all of the output is here.
    child.on('close', (code) => {
      const took = `${((Date.now() - start) / 1000).toFixed(1)} s`;
      console.log(`${code === 0 ? 'ok  ' : 'FAIL'} ${name} (${build}, ${took})`);
      if (code !== 0) {
        console.log(output);
      }
      done(code === 0);
    });
  });
}

/** More failures than this are no matter of a busy machine. */
const MOST_REPEATED = 4;
/**
 * Walks about other things than money, which may fail once on a busy machine, unless one looks at what
 * was booked all the same. What fails once elsewhere is a race that may cost a player his fee or his prize.
 */
const FORGIVEN = [
  'account',
  'documents',
  'identity',
  'lobby',
  'outside',
  'place',
  'signIn',
  'talk',
  'update',
];

/** `npx tsx e2e/run.ts [PART OF A NAME]`; one alone: `… FILE.walk.ts "WHOLE NAME" web|free` */
async function runAll(wanted = ''): Promise<void> {
  const jobs: Job[] = [];
  for (const file of readdirSync(__dirname).filter((name) => name.endsWith('.walk.ts'))) {
    for (const { name, builds = ['web' as const], run } of await walksOf(file)) {
      if (`${file} ${name}`.includes(wanted)) {
        const isAboutMoney = /\b(booked|bookings|gain)\b/.test(String(run));
        jobs.push(...builds.map((build) => ({ file, name, build, isAboutMoney })));
      }
    }
  }
  const total = jobs.length;
  if (total === 0) {
    throw new Error(`No walk has "${wanted}" in its name`);
  }
  const missed: Job[] = [];
  const work = async () => {
    for (let job = jobs.shift(); job; job = jobs.shift()) {
      if (!(await runInProcess(job))) {
        missed.push(job);
      }
    }
  };
  const workers = Math.max(1, Math.floor(availableParallelism() / 2));
  await Promise.all(Array.from({ length: workers }, work));

  let failed = missed.length;
  const repeated = missed.filter(
    ({ file, isAboutMoney }) => !isAboutMoney && FORGIVEN.includes(basename(file, '.walk.ts')),
  );
  if (repeated.length > 0 && failed <= MOST_REPEATED) {
    console.log('Once more, each with the machine to itself:');
    for (const job of repeated) {
      failed -= Number(await runInProcess(job));
    }
  }
  console.log(`${total - failed} passed, ${missed.length - failed} of them late, ${failed} failed`);
  process.exit(failed ? 1 : 0);
}

const [first, name, build] = process.argv.slice(2);
if (name && build) {
  void runOne(first ?? '', name, build as Build);
} else {
  void runAll(first);
}
