// `node scripts/checkLayers.mjs`: whether every folder imports only from those that stand below it.
import { execFileSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { posix } from 'node:path';

/**
 * The house from the top. Folders of one line don't know each other: they meet by route, by kind
 * of dialog, by action, or on a floor below. `platform/*` is every area of it that has no line.
 */
const LAYERS = [
  ['app/shell'],
  ['app/matchmaking'],
  ['app/lobby', 'app/league', 'app/gametable'],
  ['app/battles'],
  ['app/server'],
  ['app/ui'],
  ['app/connection'],
  ['app/navigation'],
  ['app/store'],
  ['app/protocol'],
  ['app/config'],
  ['app/assets'],
  ['app/utils'],
  ['platform/index.ts'],
  ['platform/shell'],
  ['platform/*'],
  ['platform/promotions'],
  ['platform/kyc'],
  ['platform/ui'],
  ['platform/services'],
  ['platform/config'],
  ['platform/core'],
  ['kyc'],
  ['device'],
];

const IMPORTS = /(?:\bfrom|\bimport|\b(?:import|require)\()\s*'([^']+)'/g;

function folderOf(path) {
  const [house, room] = path.split('/');
  return house === 'app' || house === 'platform' ? `${house}/${room}` : house;
}

function layerOf(folder) {
  const floor = LAYERS.findIndex((folders) => folders.includes(folder));
  return floor < 0 && folder.startsWith('platform/')
    ? LAYERS.findIndex(([first]) => first === 'platform/*')
    : floor;
}

function pathOf(file, imported) {
  return imported.startsWith('.')
    ? posix.join(posix.dirname(file), imported)
    : imported.replace(/^@(?=(app|platform|kyc|device)\/)/, '');
}

/** Packages and the files beside our folders are there for everybody. */
function isAllowed(from, path) {
  const to = folderOf(path);
  return from === to || !path.includes('/') || !existsSync(to) || layerOf(to) > layerOf(from);
}

const files = execFileSync(
  'git',
  ['ls-files', '-co', '--exclude-standard', 'app', 'platform', 'kyc', 'device'],
  { encoding: 'utf8' },
)
  .split('\n')
  .filter((file) => /\.tsx?$/.test(file) && !/\.test\.tsx?$/.test(file) && existsSync(file));

const wrong = files.flatMap((file) =>
  [...readFileSync(file, 'utf8').matchAll(IMPORTS)]
    .map(([, imported]) => pathOf(file, imported))
    .filter((path) => !isAllowed(folderOf(file), path))
    .map((path) => `${file} imports ${path}, which doesn't stand below it.`),
);
if (wrong.length > 0) {
  console.error(wrong.join('\n'));
  process.exit(1);
}
