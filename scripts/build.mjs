// Builds the app, unless nothing has changed since the last time.
//   node scripts/build.mjs [--free] [--dev] [--android] [--out FOLDER]
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { alone, runQuietly } from './prepare.mjs';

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
 * For browsers: exports as plain values instead of getters, a tenth less code and a start that much
 * sooner. On phones it is untried.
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
  // Settings of the build are written into the bundle.
  const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
  const hash = createHash('sha256').update(`${kind} ${JSON.stringify(settings)}`);
  for (const path of [...FILES, ...sources.flatMap((folder) => [...filesBelow(folder)])].sort()) {
    const { mtimeMs, size } = statSync(path);
    hash.update(`${path} ${size} ${mtimeMs}\n`);
  }
  return hash.digest('hex');
}

/**
 * Whether a folder was made from the same files before; if not, `keep` notes once it is.
 * @param {string} kind what else the result depends on
 * @param {string[]} ownSources folders besides those of the app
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
 * Answers the folder with the bundle.
 * @param {{ free?: boolean; dev?: boolean; android?: boolean; out?: string }} options
 */
export function build({ free = false, dev = false, android = false, out } = {}) {
  const platform = android ? 'android' : 'web';
  const folder = out ?? join('dist', android ? 'android' : free ? 'free' : 'web');
  return alone(folder, async () => {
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
