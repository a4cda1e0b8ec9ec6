/**
 * Measures how long the app's pages load, without a debugger for JavaScript:
 * - Each page is served from a copy whose HTML contains an extra script. This script sends the time
 *   to the backend as soon as the main control can be pressed.
 * - The browser starts with an empty profile, on a page that signs the player in and then opens the
 *   app.
 * - The only use of Chromium's debugging protocol is to slow the processor down.
 */
import { type ChildProcess, spawn } from 'node:child_process';
import { cpSync, mkdtempSync, readFileSync, writeFileSync } from 'node:fs';
import { rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Writable } from 'node:stream';
import { onControl } from '../../backend/control';
import { startBackend } from '../../backend/server';
import { findBrowser } from '../prepare.mjs';
import type { Pair } from './pairs';

const ROUNDS = 7;

/** Returns a script that sends the time at which a control with this label can first be pressed. */
const readyScript = (label: string) => `<script>
  requestAnimationFrame(function check() {
    for (const control of document.querySelectorAll('[aria-label^="${label}"]')) {
      const { left, top, width, height } = control.getBoundingClientRect();
      const onTop = document.elementFromPoint(left + width / 2, top + height / 2);
      if (width && control.contains(onTop)) {
        const body = JSON.stringify({ after: performance.now() });
        fetch('/control/usable', { method: 'POST', body });
        return;
      }
    }
    requestAnimationFrame(check);
  });
</script>`;

/** Signs in the player whose number is in the URL, if any, and then opens the measured page. */
const SIGN_IN_PAGE = `<!DOCTYPE html><script>
  const mobile = new URLSearchParams(location.search).get('mobile');
  (async () => {
    if (mobile) {
      const body = JSON.stringify({ mobile });
      const reply = await fetch('/control/signIn', { method: 'POST', body });
      localStorage.setItem('preference:USER_ID', (await reply.json()).userId);
    }
    setTimeout(() => location.replace('/'), 300);
  })();
</script>`;

interface Page {
  /** Folder with the build of the page. */
  web: string;
  /** How the label of the main control begins. */
  label: string;
  /** Phone number of the player who is signed in. */
  mobile?: string;
}

/** Serves a copy of the page, with the script and the sign-in page from above. */
async function servePage(folder: string, { web, label }: Page) {
  cpSync(web, folder, { recursive: true });
  const index = join(folder, 'index.html');
  writeFileSync(
    index,
    readFileSync(index, 'utf8').replace('<head>', `<head>${readyScript(label)}`),
  );
  writeFileSync(join(folder, 'sign-in.html'), SIGN_IN_PAGE);
  return startBackend({ port: 0, web: folder });
}

/**
 * Slows the processor down for each page that the browser opens. Commands of the debugging protocol
 * go through the pipe 3, and events come from the pipe 4.
 */
function slowDown({ stdio }: ChildProcess, rate: number): void {
  const [, , , input, output] = stdio;
  const sendCommand = (message: object) =>
    (input as Writable).write(`${JSON.stringify({ id: 1, ...message })}\0`);
  output?.on('data', (text) => {
    for (const [, sessionId] of String(text).matchAll(/attachedToTarget.*?"sessionId":"(\w+)"/g)) {
      sendCommand({ sessionId, method: 'Emulation.setCPUThrottlingRate', params: { rate } });
    }
  });
  const params = { autoAttach: true, waitForDebuggerOnStart: false, flatten: true };
  sendCommand({ method: 'Target.setAutoAttach', params });
}

/**
 * Opens the page in a new browser, and returns the milliseconds until its main control can be
 * pressed. Playwright isn't used here, because with its debugger the engine would parse each script
 * twice.
 */
async function open(
  url: string,
  { mobile = '' }: Page,
  profile: string,
  slowdown: number,
): Promise<number> {
  const usable = new Promise<number>((done) => {
    onControl(
      'usable',
      '{after}: called by a measured page when its main control can be pressed.',
      ({ after }) => done(Number(after)),
    );
  });
  const flags = ['--headless=new', '--no-sandbox', '--no-first-run', '--window-size=412,915'];
  const browser = spawn(
    findBrowser() ?? 'chromium',
    [
      ...flags,
      '--remote-debugging-pipe',
      `--user-data-dir=${profile}`,
      `${url}/sign-in.html?mobile=${mobile}`,
    ],
    { stdio: ['ignore', 'ignore', 'ignore', 'pipe', 'pipe'] },
  );
  slowDown(browser, slowdown);
  const closed = new Promise((done) => browser.once('exit', done));
  const after = await usable;
  browser.kill();
  await closed;
  await rm(profile, { recursive: true, force: true, maxRetries: 10 });
  return after;
}

/**
 * Measures the loading times of the pages in several rounds. Each round starts with the bare page.
 */
export async function measureOpening<Name extends string>(
  bare: Page,
  pages: Record<Name, Page>,
  slowdown: number,
): Promise<Record<Name, Pair[]>> {
  const folder = mkdtempSync(join(tmpdir(), 'measure-'));
  const profile = join(folder, 'profile');
  const barePage = await servePage(join(folder, 'bare'), bare);
  const servers = await Promise.all(
    Object.entries<Page>(pages).map(async ([name, page]) => {
      const { url, close } = await servePage(join(folder, name), page);
      return { name, page, url, close, rounds: [] as Pair[] };
    }),
  );
  for (let round = 0; round < ROUNDS; round += 1) {
    const baseline = await open(barePage.url, bare, profile, slowdown);
    for (const { url, page, rounds } of servers) {
      rounds.push({ baseline: baseline, app: await open(url, page, profile, slowdown) });
    }
  }
  await Promise.all([barePage, ...servers].map(({ close }) => close()));
  await rm(folder, { recursive: true, force: true });
  return Object.fromEntries(servers.map(({ name, rounds }) => [name, rounds])) as Record<
    Name,
    Pair[]
  >;
}
