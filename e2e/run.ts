/**
 * Runs the browser tests, each in a process of its own with its own backend and browser:
 *
 *   npx tsx e2e/run.ts [PART OF A FILE NAME OR TEST NAME]
 *   npx tsx e2e/run.ts FILE.e2e.ts "WHOLE TEST NAME" web|free
 *
 * On a busy machine a test may fail although the app is right. So failed tests are repeated once,
 * one at a time, if all of this is true:
 * - At most MAX_REPEATED tests have failed.
 * - The test's file is in REPEATED_FILES.
 * - The test's own code calls no function that reads the wallet.
 *
 * All others must pass at the first attempt, because a rare failure there may be a
 * race that costs players money.
 */
import { fork } from 'node:child_process';
import { existsSync, readdirSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { basename, join } from 'node:path';
import { openTestEnvironment, type TestEnvironment } from './testEnvironment';

/** A test that uses the app in a real browser, as a player would. */
export interface EndToEndTest {
  name: string;
  /** The builds to test. Without this only the paid one, which is in the folder `web`. */
  builds?: Build[];
  /** Replaces TEST_TIMEOUT_MS for a test that needs more time. */
  timeoutMs?: number;
  run(environment: TestEnvironment): Promise<void>;
}

type Build = 'web' | 'free';

/** Folder that contains the builds `web` and `free`. */
const BUILDS = process.env.BUILDS ?? 'dist';
/** Longer than TIMEOUT_MS, which limits a single step of a test. */
const TEST_TIMEOUT_MS = 240_000;

async function testsOf(file: string): Promise<EndToEndTest[]> {
  const { tests } = (await import(join(__dirname, file))) as { tests: EndToEndTest[] };
  return tests;
}

/** Longer than the app collects its reports before it sends them. */
const REPORT_DELAY_MS = 500;

/**
 * Lets the test fail if the app has reported a screen that could not be opened: then a button or
 * link does nothing.
 */
async function checkNavigation({ control }: TestEnvironment): Promise<void> {
  await new Promise((done) => setTimeout(done, REPORT_DELAY_MS));
  type Call = { args: { message?: string; from?: string }[] };
  const calls = await control<Call[]>('collected', { channel: 'crashReports' });
  for (const { message, from } of calls.flatMap(({ args }) => args)) {
    if (from === 'navigation') {
      console.error(message);
      process.exitCode = 1;
    }
  }
}

/** Runs one test in this process, and exits with code 1 if it fails. */
async function runOne(file: string, name: string, build: Build): Promise<void> {
  const test = (await testsOf(file)).find((candidate) => candidate.name === name);
  if (!test) {
    throw new Error(`${file} has no test "${name}"`);
  }
  const environment = await openTestEnvironment(join(BUILDS, build));
  const { timeoutMs = TEST_TIMEOUT_MS } = test;
  const timeout = new Promise<void>((_, fail) => {
    const message = `The test took longer than ${timeoutMs / 1000} s`;
    setTimeout(() => fail(new Error(message)), timeoutMs);
  });
  try {
    await Promise.race([test.run(environment), timeout]);
  } catch (error) {
    console.error((error as Error).stack);
    process.exitCode = 1;
    await environment.takePictures(`failed-${basename(file, '.e2e.ts')}-${name.slice(0, 40)}`);
  } finally {
    await checkNavigation(environment);
    await environment.close();
  }
  process.exit();
}

interface Job {
  file: string;
  name: string;
  build: Build;
  /** Whether the test reads the wallet, and so must pass at the first attempt. */
  readsWallet: boolean;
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
    // Unlike "exit", "close" means that all output has arrived.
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

/** If more tests fail, the reason is hardly a busy machine. */
const MAX_REPEATED = 4;
/**
 * Names of test files, without ".e2e.ts", in which a test may fail once. None of them is about
 * money.
 */
const REPEATED_FILES = [
  'account',
  'display',
  'documents',
  'emojis',
  'identity',
  'links',
  'lobby',
  'location',
  'lostRequests',
  'returns',
  'signIn',
  'update',
];

/** Runs all tests whose file name or name contains the text, several at a time. */
async function runAll(searchText = ''): Promise<void> {
  const jobs: Job[] = [];
  for (const file of readdirSync(__dirname).filter((name) => name.endsWith('.e2e.ts'))) {
    for (const { name, builds = ['web' as const], run } of await testsOf(file)) {
      if (`${file} ${name}`.includes(searchText)) {
        const readsWallet = /\b(expectWalletChanges|walletChanges|walletTotal)\b/.test(String(run));
        jobs.push(...builds.map((build) => ({ file, name, build, readsWallet })));
      }
    }
  }
  const total = jobs.length;
  if (total === 0) {
    throw new Error(`No file name or test name contains "${searchText}"`);
  }
  for (const build of new Set(jobs.map((job) => job.build))) {
    if (!existsSync(join(BUILDS, build))) {
      const option = build === 'free' ? ' --free' : '';
      throw new Error(`${join(BUILDS, build)} is missing: run "node scripts/build.mjs${option}"`);
    }
  }
  const failedJobs: Job[] = [];
  const runJobs = async () => {
    for (let job = jobs.shift(); job; job = jobs.shift()) {
      if (!(await runInProcess(job))) {
        failedJobs.push(job);
      }
    }
  };
  const workers = Math.max(1, Math.floor(availableParallelism() / 2));
  await Promise.all(Array.from({ length: workers }, runJobs));

  let failed = failedJobs.length;
  const repeated = failedJobs.filter(
    ({ file, readsWallet }) => !readsWallet && REPEATED_FILES.includes(basename(file, '.e2e.ts')),
  );
  if (repeated.length > 0 && failed <= MAX_REPEATED) {
    console.log('Repeating failed tests, one at a time:');
    for (const job of repeated) {
      failed -= Number(await runInProcess(job));
    }
  }
  console.log(
    `${total - failed} passed, ${failedJobs.length - failed} of them at the second attempt, ${failed} failed`,
  );
  process.exit(failed ? 1 : 0);
}

const [first, name, build] = process.argv.slice(2);
if (name && build) {
  void runOne(first ?? '', name, build as Build);
} else {
  void runAll(first);
}
