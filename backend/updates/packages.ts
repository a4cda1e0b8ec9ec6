import { createHash } from 'node:crypto';
import { strToU8, zipSync } from 'fflate';
import type { Context, Hono } from 'hono';
import { stream } from 'hono/streaming';
import { expo } from '../../app.json';
import { version } from '../../package.json';
import { adjust, onControl } from '../control';
import { upgradeConfig } from '../paidApp';

/** Bytes of a package; a real one is twenty times as large. */
const SIZE = 3_000_000;
const PIECES = 60;

/** That of the day after. Apps compare versions as texts, where 7.10 comes before 7.9. */
export const versionAfter = (earlier: string) =>
  earlier.replace(/\d+$/, (day) => String(Number(day) + 1));

export const NEXT_VERSION = versionAfter(version);

const settings = {
  version: NEXT_VERSION,
  /** Milliseconds that a download takes. */
  duration: 2500,
  /** So many downloads end halfway. */
  cuts: 0,
  /** So many have a damaged byte in the middle. */
  damaged: 0,
};

/** App packages by their names: the paid app as the website has it, and for players of the free one. */
const apps: Record<string, { package: string; name: string }> = {
  'rara-tarvine': { package: expo.android.package, name: expo.name },
  'rara-pro': { package: upgradeConfig.appId, name: `${expo.name} Pro` },
};

const built = new Map<string, Uint8Array>();

/** The same bytes each time, for their digest is published. */
function packageOf(name: string): Uint8Array | undefined {
  const app = apps[name];
  if (!app) {
    return undefined;
  }
  const key = `${name} ${settings.version}`;
  const content =
    built.get(key) ??
    zipSync(
      {
        'manifest.json': strToU8(JSON.stringify({ ...app, version: settings.version })),
        'classes.dex': new Uint8Array(SIZE).map((_, index) => (index * index) >> 7),
      },
      { level: 0, mtime: '2026-01-01' },
    );
  built.set(key, content);
  return content;
}

function sendSlowly(context: Context, content: Uint8Array) {
  const isCut = settings.cuts > 0;
  settings.cuts -= isCut ? 1 : 0;
  const sent = new Uint8Array(content);
  if (settings.damaged > 0) {
    settings.damaged -= 1;
    sent[SIZE / 2] = (sent[SIZE / 2] ?? 0) ^ 1;
  }
  context.header('Content-Type', 'application/vnd.android.package-archive');
  context.header('Content-Length', String(sent.length));
  const { incoming } = context.env as { incoming: { socket: { destroy(): void } } };
  const step = Math.ceil(sent.length / PIECES);
  return stream(context, async (out) => {
    for (let start = 0; start < sent.length && !out.aborted; start += step) {
      if (isCut && start > sent.length / 2) {
        incoming.socket.destroy();
        return;
      }
      await out.write(sent.subarray(start, start + step));
      await out.sleep(settings.duration / PIECES);
    }
  });
}

onControl(
  'package',
  `{version, duration, cuts, damaged}: the app's newest package. So many next downloads end halfway, or
come with one wrong byte; each takes the duration in milliseconds. Answers what holds now.`,
  (changes) => adjust(settings, changes),
);

export function packageRoutes(app: Hono): void {
  app.get('/app-download/:name/md5.txt', (context) => {
    const content = packageOf(context.req.param('name'));
    return content
      ? context.text(`${createHash('md5').update(content).digest('hex')}\n`)
      : context.notFound();
  });
  app.get('/app-download/:name/:file{.+\\.apk}', (context) => {
    const content = packageOf(context.req.param('name'));
    return content ? sendSlowly(context, content) : context.notFound();
  });
}
