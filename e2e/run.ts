import { fork } from 'node:child_process';
import { readdirSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { basename, join } from 'node:path';
import { openTestEnvironment, type TestEnvironment } from './testEnvironment';

/** A test drives the app in a real browser, as a person would. */
export interface EndToEndTest {
  name: string;
  /** The builds that it runs against; the paid one unless said otherwise. */
  builds?: Build[];
  run(environment: TestEnvironment): Promise<void>;
}

type Build = 'web' | 'free';

/** Holds the folders `web` and `free`. */
const BUILDS = process.env.BUILDS ?? 'dist';
/** Milliseconds for a test that waits for one thing after the other, and all of them come late. */
const LONGEST = 240_000;

async function testsOf(file: string): Promise<EndToEndTest[]> {
  const { tests } = (await import(join(__dirname, file))) as { tests: EndToEndTest[] };
  return tests;
}

/** One test in this process, which has a backend of its own. */
async function runOne(file: string, name: string, build: Build): Promise<void> {
  const test = (await testsOf(file)).find((candidate) => candidate.name === name);
  if (!test) {
    throw new Error(`${file} has no test "${name}"`);
  }
  const environment = await openTestEnvironment(join(BUILDS, build));
  const tooLong = new Promise<void>((_, fail) => {
    setTimeout(() => fail(new Error('It took too long.')), LONGEST);
  });
  try {
    await Promise.race([test.run(environment), tooLong]);
  } catch (error) {
    console.error((error as Error).stack);
    process.exitCode = 1;
    await environment.takePictures(`failed-${basename(file, '.e2e.ts')}-${name.slice(0, 40)}`);
  } finally {
    await environment.close();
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
const MAX_REPEATED = 4;
/**
 * Tests about other things than money, which may fail once on a busy machine, unless one looks at what
 * was booked all the same. What fails once elsewhere is a race that may cost a player his fee or his prize.
 */
const FORGIVEN = [
  'account',
  'documents',
  'emojis',
  'identity',
  'links',
  'lobby',
  'location',
  'signIn',
  'update',
];

/** `npx tsx e2e/run.ts [PART OF A NAME]`; one alone: `… FILE.e2e.ts "WHOLE NAME" web|free` */
async function runAll(wanted = ''): Promise<void> {
  const jobs: Job[] = [];
  for (const file of readdirSync(__dirname).filter((name) => name.endsWith('.e2e.ts'))) {
    for (const { name, builds = ['web' as const], run } of await testsOf(file)) {
      if (`${file} ${name}`.includes(wanted)) {
        const isAboutMoney = /\b(expectWalletChanges|walletChanges|walletTotal)\b/.test(
          String(run),
        );
        jobs.push(...builds.map((build) => ({ file, name, build, isAboutMoney })));
      }
    }
  }
  const total = jobs.length;
  if (total === 0) {
    throw new Error(`No test has "${wanted}" in its name`);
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
    ({ file, isAboutMoney }) => !isAboutMoney && FORGIVEN.includes(basename(file, '.e2e.ts')),
  );
  if (repeated.length > 0 && failed <= MAX_REPEATED) {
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
