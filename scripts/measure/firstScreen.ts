import { spawn } from 'node:child_process';
import { cpSync, mkdtempSync, readFileSync, writeFileSync } from 'node:fs';
import { rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { onControl } from '../../backend/control';
import { startBackend } from '../../backend/server';
import { findBrowser } from '../prepare.mjs';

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

/** Opens the page itself, signed in or not, from the same place each time. */
const DOOR = `<!DOCTYPE html><script>
  const mobile = new URLSearchParams(location.search).get('mobile');
  (async () => {
    if (mobile) {
      const body = JSON.stringify({ mobile });
      const reply = await fetch('/control-sign-in', { method: 'POST', body });
      localStorage.setItem('preference:USER_ID', (await reply.json()).userId);
    }
    setTimeout(() => location.replace('/'), 300);
  })();
</script>`;

export interface Page {
  url: string;
  /** Milliseconds from opening the page until its main control can be pressed. */
  open(): Promise<number>;
}

/**
 * Each opening has a fresh browser of its own, without a debugger: an attached one makes the
 * engine read long scripts twice.
 */
export async function servePage(web: string, label: string, mobile = ''): Promise<Page> {
  const folder = mkdtempSync(join(tmpdir(), 'page-'));
  cpSync(web, folder, { recursive: true });
  const index = readFileSync(join(folder, 'index.html'), 'utf8');
  writeFileSync(join(folder, 'index.html'), index.replace('<head>', `<head>${watch(label)}`));
  writeFileSync(join(folder, 'door.html'), DOOR);
  const { url } = await startBackend({ port: 0, web: folder });
  return {
    url,
    async open() {
      const profile = mkdtempSync(join(tmpdir(), 'profile-'));
      const usable = new Promise<number>((done) => {
        onControl('usable', ({ after }) => done(Number(after)));
      });
      const browser = spawn(
        findBrowser() ?? 'chromium',
        [
          '--headless=new',
          '--no-sandbox',
          '--no-first-run',
          '--window-size=412,915',
          `--user-data-dir=${profile}`,
          `${url}/door.html?mobile=${mobile}`,
        ],
        { stdio: 'ignore' },
      );
      const closed = new Promise((done) => browser.once('exit', done));
      const after = await usable;
      browser.kill();
      await closed;
      await rm(profile, { recursive: true, force: true, maxRetries: 10 });
      return after;
    },
  };
}
