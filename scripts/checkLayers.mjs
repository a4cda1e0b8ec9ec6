// `node scripts/checkLayers.mjs`: checks that each folder imports only from lower layers, and that the
// app starts without its animation library.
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

/** Runs about 300 modules when it is imported, which would delay the first screen. */
const ANIMATION_LIBRARY = 'react-native-reanimated';

const IMPORTS = /(?:\bfrom|\bimport|\b(?:import|require)\()\s*'([^']+)'/g;
/** Imports that run the other module at once. Biome writes imports of types as `import type`. */
const STATIC_IMPORTS = /^(?:import|export) (?!type )(?:[\w*{][^'=;()]*\bfrom )?'([^']+)'/gm;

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

const importsOf = (file, pattern) =>
  [...readFileSync(file, 'utf8').matchAll(pattern)].map(([, imported]) => pathOf(file, imported));

const wrongLayers = files.flatMap((file) =>
  importsOf(file, IMPORTS)
    .filter((path) => !isAllowed(folderOf(file), path))
    .map((path) => `${file} must not import ${path}, which isn't in a lower layer.`),
);

/** Files by the path that imports them: `x` stands for `x.ts`, `x.web.ts` and `x/index.ts`. */
const filesByPath = new Map();
for (const file of files) {
  const path = file.replace(/(\/index)?(\.\w+)?\.tsx?$/, '');
  filesByPath.set(path, [...(filesByPath.get(path) ?? []), file]);
}

/** For each file that runs before the first screen, the files through which `index.ts` imports it. */
const startFiles = new Map([['index.ts', []]]);
const lateImports = [];
// The loop also visits the files that it adds.
for (const [file, importers] of startFiles) {
  for (const path of importsOf(file, STATIC_IMPORTS)) {
    if (path === ANIMATION_LIBRARY) {
      const chain = [...importers, file].join(' > ');
      lateImports.push(`${path} must not be imported before the first screen: ${chain}`);
    }
    for (const imported of filesByPath.get(path) ?? []) {
      if (!startFiles.has(imported)) {
        startFiles.set(imported, [...importers, file]);
      }
    }
  }
}

const wrong = [...wrongLayers, ...lateImports];
if (wrong.length > 0) {
  console.error(wrong.join('\n'));
  process.exit(1);
}
