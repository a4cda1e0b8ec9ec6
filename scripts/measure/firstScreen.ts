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

/** Tells the backend when a control with this label can first be pressed. */
const watch = (label: string) => `<script>
  requestAnimationFrame(function look() {
    for (const control of document.querySelectorAll('[aria-label^="${label}"]')) {
      const { left, top, width, height } = control.getBoundingClientRect();
      const onTop = document.elementFromPoint(left + width / 2, top + height / 2);
      if (width && control.contains(onTop)) {
        const body = JSON.stringify({ after: performance.now() });
        fetch('/control/usable', { method: 'POST', body });
        return;
      }
    }
    requestAnimationFrame(look);
  });
</script>`;

/** Signs a player in where one is named, and goes on to the page itself. */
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
  /** Folder of the built page. */
  web: string;
  /** Start of the label of its main control. */
  label: string;
  /** Who is signed in. */
  mobile?: string;
}

/** Serves the page with the watch and the door added. */
async function servePage(folder: string, { web, label }: Page) {
  cpSync(web, folder, { recursive: true });
  const index = join(folder, 'index.html');
  writeFileSync(index, readFileSync(index, 'utf8').replace('<head>', `<head>${watch(label)}`));
  writeFileSync(join(folder, 'sign-in.html'), SIGN_IN_PAGE);
  return startBackend({ port: 0, web: folder });
}

/** Slows the processor for each page that the browser opens, and asks it for nothing else. */
function slowDown({ stdio }: ChildProcess, rate: number): void {
  const [, , , orders, news] = stdio;
  const order = (message: object) =>
    (orders as Writable).write(`${JSON.stringify({ id: 1, ...message })}\0`);
  news?.on('data', (text) => {
    for (const [, sessionId] of String(text).matchAll(/attachedToTarget.*?"sessionId":"(\w+)"/g)) {
      order({ sessionId, method: 'Emulation.setCPUThrottlingRate', params: { rate } });
    }
  });
  const params = { autoAttach: true, waitForDebuggerOnStart: false, flatten: true };
  order({ method: 'Target.setAutoAttach', params });
}

/**
 * Opens the page in a fresh browser and answers the milliseconds until its control can be pressed.
 * No debugger looks at its scripts: the engine would read them twice.
 */
async function open(
  url: string,
  { mobile = '' }: Page,
  profile: string,
  slowdown: number,
): Promise<number> {
  const usable = new Promise<number>((done) => {
    onControl('usable', '{after}: the page can be used.', ({ after }) => done(Number(after)));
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

/** Milliseconds until each page can be used, in every round right after the bare one. */
export async function measureOpening<Name extends string>(
  bare: Page,
  pages: Record<Name, Page>,
  slowdown: number,
): Promise<Record<Name, Pair[]>> {
  const folder = mkdtempSync(join(tmpdir(), 'measure-'));
  const profile = join(folder, 'profile');
  const floor = await servePage(join(folder, 'bare'), bare);
  const sites = await Promise.all(
    Object.entries<Page>(pages).map(async ([name, page]) => {
      const { url, close } = await servePage(join(folder, name), page);
      return { name, page, url, close, rounds: [] as Pair[] };
    }),
  );
  for (let round = 0; round < ROUNDS; round += 1) {
    const least = await open(floor.url, bare, profile, slowdown);
    for (const { url, page, rounds } of sites) {
      rounds.push({ floor: least, app: await open(url, page, profile, slowdown) });
    }
  }
  await Promise.all([floor, ...sites].map(({ close }) => close()));
  await rm(folder, { recursive: true, force: true });
  return Object.fromEntries(sites.map(({ name, rounds }) => [name, rounds])) as Record<
    Name,
    Pair[]
  >;
}
