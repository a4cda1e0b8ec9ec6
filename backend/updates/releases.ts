/**
 * Over-the-air updates: new code that the app downloads without a new installation.
 *
 * - In a browser, the app asks `/releases/newest`, downloads the scripts listed there and sets the cookie
 *   `release`. At the next load the backend answers with the page of that release (`releasePage`).
 * - On a phone, expo-updates asks `/releases/manifest`. It accepts only releases for its own runtime version:
 *   the version of the app, with "-free" added in the free build.
 */

import { createHash } from 'node:crypto';
import { existsSync, readFileSync } from 'node:fs';
import { extname, join, resolve, sep } from 'node:path';
import type { Context, Hono } from 'hono';
import { version } from '../../package.json';
import { appStartsOf } from '../announcements';
import { typeOf } from '../builtApp';
import { onControl } from '../control';
import { isForPhones, phoneManifest } from './phoneManifest';

interface PublishedRelease {
  label: string;
  /** Tells the app whether the update is silent or mandatory, and what its dialog says. */
  description: object;
  /** Percentage of the devices that are offered the release. */
  share: number;
  /**
   * How often a player must have launched the app since the first game before the release is
   * offered. With 0 it is always offered.
   */
  starts: number;
  /** Folder of a built app. By default the release contains the app that the backend serves. */
  folder?: string;
  /** Whether a release for phones is for the free build. */
  free: boolean;
  /** Texts to replace in the code, so that a release for browsers can differ without a new build. */
  texts: Record<string, string>;
  /** Whether a release for browsers throws an error as soon as it starts. */
  broken: boolean;
  /** How many of the next downloads of the release's files end halfway. */
  cuts: number;
  publishedAt: Date;
}

const releases = new Map<string, PublishedRelease>();
let builtApp = 'dist/web';

export function publishRelease(options: Partial<PublishedRelease>): string {
  const label = options.label ?? `v${63 + releases.size}`;
  releases.delete(label);
  releases.set(label, {
    description: {},
    share: 100,
    starts: 0,
    free: false,
    texts: {},
    broken: false,
    cuts: 0,
    publishedAt: new Date(),
    ...options,
    label,
  });
  return label;
}

onControl(
  'release',
  `{label, description, share, starts, texts, folder, free, broken, cuts}: publishes a release: new code that
the app downloads without a new installation. Returns its label.
description: {silent, mandatory, popup: {title, highlights, message}}.
share: percentage of devices that are offered the release.
starts: from which start of the app on it is offered, counted since the player's first game.
texts: texts to replace in the code, such as {"All Battles": "Battles"}. Only in browsers.
folder: build to publish instead of the served one. Phones need one that was made with --android.
free: for phones with the free build, if the folder was made with --free as well.
broken: the code throws an error when it starts. Only in browsers.
cuts: how many of the next file downloads end halfway.`,
  (options) => {
    const { folder } = options;
    if (folder !== undefined && !existsSync(String(folder))) {
      throw new Error(`No such folder: ${folder}`);
    }
    return publishRelease(options);
  },
);
onControl(
  'withdrawReleases',
  'Withdraws all releases, including the one that `npm start` offers.',
  () => {
    releases.clear();
  },
);

/**
 * Whether the device belongs to the share that is offered the release. Decided by a hash, so the
 * result is always the same for this device and release.
 */
function isInShare({ label, share }: PublishedRelease, deviceId: string): boolean {
  return (
    createHash('md5')
      .update(label + deviceId)
      .digest()
      .readUInt16BE() %
      100 <
    share
  );
}

/** The runtime version of phones that accept the release; undefined for a release for browsers. */
const runtimeOf = ({ folder, free }: PublishedRelease) =>
  isForPhones(folder) ? `${version}${free ? '-free' : ''}` : undefined;

function newestRelease(
  context: Context,
  deviceId = '',
  runtime?: string,
): PublishedRelease | undefined {
  const starts = appStartsOf(context);
  return [...releases.values()]
    .reverse()
    .find((one) => runtimeOf(one) === runtime && isInShare(one, deviceId) && starts >= one.starts);
}

function readReleaseFile(
  { label, folder = builtApp, texts, broken }: PublishedRelease,
  path: string,
) {
  const root = resolve(folder);
  const name = join(root, path);
  if (!name.startsWith(root + sep)) {
    return undefined;
  }
  const content = readFileSync(name);
  if (extname(path) !== '.js') {
    return content;
  }
  if (broken && path.includes('/index-')) {
    return Buffer.from('throw new Error("This release is broken");');
  }
  // Makes the code load its other files from this release.
  const code = content.toString().replaceAll(/"\/(?=_expo\/|assets\/)/g, `"/releases/${label}/`);
  return Buffer.from(
    Object.entries(texts).reduce((changed, [from, to]) => changed.replaceAll(from, to), code),
  );
}

const SCRIPT = /<script src="\/([^"]+)"/g;

function pageOf({ folder = builtApp }: PublishedRelease): string {
  return readFileSync(join(folder, 'index.html'), 'utf8');
}

/** Lists the scripts that run at the start. The code of single screens is loaded when they open. */
function filesOf(release: PublishedRelease) {
  return [...pageOf(release).matchAll(SCRIPT)].map(([, path = '']) => {
    const content = readReleaseFile(release, path) ?? Buffer.alloc(0);
    return {
      address: `/releases/${release.label}/${path}`,
      size: content.length,
      sha256: createHash('sha256').update(content).digest('hex'),
    };
  });
}

/** Returns the app's page with the scripts of a release, or undefined if the release was withdrawn. */
export function releasePage(label = ''): string | undefined {
  const release = releases.get(label);
  return (
    release &&
    pageOf(release)
      .replace('<html', `<html data-release="${label}"`)
      .replaceAll(SCRIPT, `<script src="/releases/${label}/$1"`)
  );
}

export function releaseRoutes(app: Hono, web?: string): void {
  builtApp = web ?? builtApp;
  app.get('/releases/newest', (context) => {
    const release = newestRelease(context, context.req.query('deviceId'));
    if (!release) {
      return context.json(null);
    }
    const files = filesOf(release);
    return context.json({
      label: release.label,
      appVersion: version,
      description: JSON.stringify(release.description),
      packageSize: files.reduce((sum, { size }) => sum + size, 0),
      isMandatory: false,
      files,
    });
  });
  app.get('/releases/manifest', (context) => {
    const { req } = context;
    const runtimeVersion = req.header('Expo-Runtime-Version') ?? '';
    const release = newestRelease(context, req.header('EAS-Client-ID'), runtimeVersion);
    context.header('Expo-Protocol-Version', '1');
    if (!release?.folder) {
      return context.body(null, 204);
    }
    const baseUrl = new URL(`/releases/${release.label}`, req.url).href;
    return context.json({ ...phoneManifest(release, release.folder, baseUrl), runtimeVersion });
  });
  app.get('/releases/:label/:path{.+}', (context) => {
    const { label, path } = context.req.param();
    const release = releases.get(label);
    const content = release && readReleaseFile(release, path);
    if (!content) {
      return context.notFound();
    }
    const isCut = release.cuts > 0;
    release.cuts -= isCut ? 1 : 0;
    // The app notices the missing half by the digest.
    const sent = isCut ? content.subarray(0, content.length / 2) : content;
    return context.body(new Uint8Array(sent), 200, {
      'Content-Type': typeOf(path),
      'Cache-Control': isCut ? 'no-store' : 'public, max-age=31536000, immutable',
    });
  });
}
