// `node scripts/checkLayers.mjs`: checks that each folder imports only from lower layers.
import { execFileSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { posix } from 'node:path';

/**
 * The layers, from top to bottom. Folders in the same layer must not import each other: they open
 * each other's screens by route and dialogs by kind, dispatch actions, or share code in a lower
 * layer. `platform/*` stands for all folders of `platform` that aren't listed.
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
  const [top, area] = path.split('/');
  return top === 'app' || top === 'platform' ? `${top}/${area}` : top;
}

function layerOf(folder) {
  const layer = LAYERS.findIndex((folders) => folders.includes(folder));
  return layer < 0 && folder.startsWith('platform/')
    ? LAYERS.findIndex(([first]) => first === 'platform/*')
    : layer;
}

function pathOf(file, imported) {
  return imported.startsWith('.')
    ? posix.join(posix.dirname(file), imported)
    : imported.replace(/^@(?=(app|platform|kyc|device)\/)/, '');
}

/** Every folder may import npm packages, and files in the project's root folder. */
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
    .map((path) => `${file} must not import ${path}, which isn't in a lower layer.`),
);
if (wrong.length > 0) {
  console.error(wrong.join('\n'));
  process.exit(1);
}
