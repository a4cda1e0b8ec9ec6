// Builds the app, unless the folder already contains a build of the same files and settings.
//   node scripts/build.mjs [--free] [--dev] [--android] [--out FOLDER]
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { runQuietly, withLock } from './prepare.mjs';

const SOURCES = ['app', 'platform', 'kyc', 'device', 'public'];
const FILES = [
  'index.ts',
  'app.json',
  'app.config.js',
  'package-lock.json',
  'tsconfig.json',
  'metro.config.js',
  'babel.config.js',
  'scripts/build.mjs',
];

/**
 * Compiles exports to plain values instead of getters, which makes browser bundles 10 % smaller and
 * faster to start. Not tested on phones.
 */
export const PLAIN_EXPORTS = { EXPO_UNSTABLE_LIVE_BINDINGS: '0' };

function* filesBelow(folder) {
  for (const entry of readdirSync(folder, { withFileTypes: true })) {
    const path = join(folder, entry.name);
    if (entry.isDirectory()) {
      yield* filesBelow(path);
    } else if (!/\.test\.tsx?$/.test(entry.name)) {
      yield path;
    }
  }
}

function fingerprint(kind, sources) {
  // The bundle contains the values of these variables.
  const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
  const hash = createHash('sha256').update(`${kind} ${JSON.stringify(settings)}`);
  for (const path of [...FILES, ...sources.flatMap((folder) => [...filesBelow(folder)])].sort()) {
    const { mtimeMs, size } = statSync(path);
    hash.update(`${path} ${size} ${mtimeMs}\n`);
  }
  return hash.digest('hex');
}

/**
 * Returns whether a folder contains a current build (`isCurrent`). If not, build it and then call
 * `keep()`, which saves a fingerprint of the sources in the folder.
 * @param {string} kind options of the build, as text
 * @param {string[]} ownSources source folders besides those of the app
 */
export function stampOf(folder, kind, ownSources = []) {
  const stamp = join(folder, '.fingerprint');
  const current = fingerprint(kind, [...SOURCES, ...ownSources]);
  return {
    isCurrent: existsSync(stamp) && readFileSync(stamp, 'utf8') === current,
    keep: () => writeFileSync(stamp, current),
  };
}

/**
 * Builds the app if necessary, and returns the folder with the bundle.
 * @param {{ free?: boolean; dev?: boolean; android?: boolean; out?: string }} options
 */
export function build({ free = false, dev = false, android = false, out } = {}) {
  const platform = android ? 'android' : 'web';
  const folder = out ?? join('dist', android ? 'android' : free ? 'free' : 'web');
  return withLock(folder, async () => {
    const stamp = stampOf(folder, `${platform} ${free} ${dev}`);
    if (!stamp.isCurrent) {
      console.log(`Building ${folder}…`);
      const args = ['export', '--platform', platform, '--output-dir', folder];
      const appEnv = free ? 'FREE_PROD' : (process.env.EXPO_PUBLIC_APP_ENV ?? 'PRIMARY_PROD');
      const env = { EXPO_PUBLIC_APP_ENV: appEnv, CI: '1', ...(!android && PLAIN_EXPORTS) };
      await runQuietly('expo', [...args, ...(dev ? ['--dev'] : [])], env);
      stamp.keep();
    }
    return folder;
  });
}

if (import.meta.url === pathToFileURL(process.argv[1]).href) {
  const args = process.argv.slice(2);
  const out = args.includes('--out') ? args[args.indexOf('--out') + 1] : undefined;
  const has = (flag) => args.includes(flag);
  void build({ free: has('--free'), dev: has('--dev'), android: has('--android'), out });
}
