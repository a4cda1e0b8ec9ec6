import { createHash } from 'node:crypto';
import { strToU8, zipSync } from 'fflate';
import type { Context, Hono } from 'hono';
import { stream } from 'hono/streaming';
import { expo } from '../../app.json';
import { version } from '../../package.json';
import { adjust, onControl } from '../control';
import { upgradeConfig } from '../paidApp';

/** Size of a package; a real one is twenty times as large. */
const PACKAGE_BYTES = 3_000_000;
const CHUNKS = 60;

/**
 * Returns a newer version, by adding a day to the build date at its end. Its other numbers stay, because apps
 * compare versions as strings, where "7.10" comes before "7.9".
 */
export const versionAfter = (earlier: string) =>
  earlier.replace(/\d+$/, (day) => String(Number(day) + 1));

export const NEXT_VERSION = versionAfter(version);

const settings = {
  version: NEXT_VERSION,
  /** Duration of a download in milliseconds. */
  duration: 2500,
  /** How many of the next downloads end halfway. */
  cuts: 0,
  /** How many of the next downloads have one wrong byte. */
  damaged: 0,
};

/** App packages by name: the paid app from the website, and the paid app that the free build offers. */
const apps: Record<string, { package: string; name: string }> = {
  'rara-tarvine': { package: expo.android.package, name: expo.name },
  'rara-pro': { package: upgradeConfig.appId, name: `${expo.name} Pro` },
};

const built = new Map<string, Uint8Array>();

/** Builds a package once per version: its bytes must stay the same, because their MD5 digest is published. */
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
        'classes.dex': new Uint8Array(PACKAGE_BYTES).map((_, index) => (index * index) >> 7),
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
    sent[PACKAGE_BYTES / 2] = (sent[PACKAGE_BYTES / 2] ?? 0) ^ 1;
  }
  context.header('Content-Type', 'application/vnd.android.package-archive');
  context.header('Content-Length', String(sent.length));
  const { incoming } = context.env as { incoming: { socket: { destroy(): void } } };
  const step = Math.ceil(sent.length / CHUNKS);
  return stream(context, async (out) => {
    for (let start = 0; start < sent.length && !out.aborted; start += step) {
      if (isCut && start > sent.length / 2) {
        incoming.socket.destroy();
        return;
      }
      await out.write(sent.subarray(start, start + step));
      await out.sleep(settings.duration / CHUNKS);
    }
  });
}

onControl(
  'package',
  `{version, duration, cuts, damaged}: settings of the newest app package. Returns all of them.
duration: time of a download in milliseconds.
cuts, damaged: how many of the next downloads end halfway, or have one wrong byte.`,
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
