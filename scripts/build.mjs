// Builds the app, unless nothing has changed since the last time.
//   node scripts/build.mjs [--free] [--dev] [--android] [--out FOLDER]
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { run } from './prepare.mjs';

const SOURCES = ['app', 'platform', 'kyc', 'device', 'public'];
const FILES = ['index.ts', 'app.json', 'package-lock.json', 'metro.config.js', 'babel.config.js'];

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

function fingerprint(kind) {
  const hash = createHash('sha256').update(kind);
  for (const path of [...FILES, ...SOURCES.flatMap((folder) => [...filesBelow(folder)])].sort()) {
    const { mtimeMs, size } = statSync(path);
    hash.update(`${path} ${size} ${mtimeMs}\n`);
  }
  return hash.digest('hex');
}

export function build({ free = false, dev = false, android = false, out } = {}) {
  const platform = android ? 'android' : 'web';
  const folder = out ?? join('dist', android ? 'android' : free ? 'free' : 'web');
  const stamp = join(folder, '.fingerprint');
  const current = fingerprint(`${platform} ${free} ${dev}`);
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === current) {
    return folder;
  }
  const args = ['expo', 'export', '--platform', platform, '--output-dir', folder];
  // The value is written into the code, so what was translated for the other build does not serve.
  run('npx', [...args, ...(dev ? ['--dev'] : [])], {
    EXPO_PUBLIC_APP_ENV: free ? 'FREE_PROD' : 'PRIMARY_PROD',
    CI: '1',
  });
  writeFileSync(stamp, current);
  return folder;
}

if (import.meta.url === pathToFileURL(process.argv[1]).href) {
  const args = process.argv.slice(2);
  const out = args.includes('--out') ? args[args.indexOf('--out') + 1] : undefined;
  const has = (flag) => args.includes(flag);
  build({ free: has('--free'), dev: has('--dev'), android: has('--android'), out });
}
