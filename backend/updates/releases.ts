import { createHash } from 'node:crypto';
import { existsSync, readFileSync } from 'node:fs';
import { extname, join, resolve, sep } from 'node:path';
import type { Context, Hono } from 'hono';
import { version } from '../../package.json';
import { startsOf } from '../announcements';
import { typeOf } from '../builtApp';
import { onControl } from '../control';
import { isForPhones, phoneManifest } from './phoneManifest';

/** New code of the app, as it reaches players without a new installation. */
interface PublishedRelease {
  label: string;
  /** Silent, mandatory, and what the player reads. */
  description: object;
  /** Of a hundred players, so many are offered it. */
  share: number;
  /** From which start of a player's app on he is offered it. */
  starts: number;
  /** Folder of a built app; without one it is the app that the backend serves. */
  folder?: string;
  /** On phones, whether it is for the free build. */
  free: boolean;
  /** Texts that differ from those of the folder, for a new release without a new build. */
  texts: Record<string, string>;
  /** It ends in an error as soon as it starts. */
  broken: boolean;
  /** So many downloads of its files end halfway. */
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
  `{label, description, share, starts, texts, folder, free, broken, cuts}: publishes new code that the
app takes without a new installation, with the description {silent, mandatory, popup: {title, highlights,
message}}. {texts: {"All Battles": "Battles"}} changes the one it has; a folder holds another build, which
phones take when it was made with --android, and {free: true} with --free besides. A broken one doesn't start.`,
  (options) => {
    const { folder } = options;
    if (folder !== undefined && !existsSync(String(folder))) {
      throw new Error(`No such folder: ${folder}`);
    }
    return publishRelease(options);
  },
);
onControl('withdrawReleases', 'Takes back all that "release" has published.', () => {
  releases.clear();
});

/** The same players are in a share however often they ask. */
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

/** The only app on phones that takes it; a browser takes what isn't for phones. */
const runtimeOf = ({ folder, free }: PublishedRelease) =>
  isForPhones(folder) ? `${version}${free ? '-free' : ''}` : undefined;

function newestRelease(
  context: Context,
  deviceId = '',
  runtime?: string,
): PublishedRelease | undefined {
  const starts = startsOf(context);
  return [...releases.values()]
    .reverse()
    .find((one) => runtimeOf(one) === runtime && isInShare(one, deviceId) && starts >= one.starts);
}

function read({ label, folder = builtApp, texts, broken }: PublishedRelease, path: string) {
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
  // Its files are told from those of other releases by their folder.
  const code = content.toString().replaceAll(/"\/(?=_expo\/|assets\/)/g, `"/releases/${label}/`);
  return Buffer.from(
    Object.entries(texts).reduce((changed, [from, to]) => changed.replaceAll(from, to), code),
  );
}

const SCRIPT = /<script src="\/([^"]+)"/g;

function pageOf({ folder = builtApp }: PublishedRelease): string {
  return readFileSync(join(folder, 'index.html'), 'utf8');
}

/** What runs at the start; the code of single screens comes when they open. */
function filesOf(release: PublishedRelease) {
  return [...pageOf(release).matchAll(SCRIPT)].map(([, path = '']) => {
    const content = read(release, path) ?? Buffer.alloc(0);
    return {
      address: `/releases/${release.label}/${path}`,
      size: content.length,
      sha256: createHash('sha256').update(content).digest('hex'),
    };
  });
}

/** The app's page with the code of a release; none when it was taken back. */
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
    const address = new URL(`/releases/${release.label}`, req.url).href;
    return context.json({ ...phoneManifest(release, release.folder, address), runtimeVersion });
  });
  app.get('/releases/:label/:path{.+}', (context) => {
    const { label, path } = context.req.param();
    const release = releases.get(label);
    const content = release && read(release, path);
    if (!content) {
      return context.notFound();
    }
    const isCut = release.cuts > 0;
    release.cuts -= isCut ? 1 : 0;
    // Half of it, and the digest tells.
    const sent = isCut ? content.subarray(0, content.length / 2) : content;
    return context.body(new Uint8Array(sent), 200, {
      'Content-Type': typeOf(path),
      'Cache-Control': isCut ? 'no-store' : 'public, max-age=31536000, immutable',
    });
  });
}
