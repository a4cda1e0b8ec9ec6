// The bundler puts all that several screens share into one file, which the page fetches before it
// starts, though the first screens use a tenth of it. Here the rest is cut into files of its own, so
// that a screen that needs little of it doesn't wait for the much that others need;
// `device/network/laterCode.web.ts` fetches them.
const { createHash } = require('node:crypto');

/** The start and the first screens. */
const FIRST_FILES = ['index', 'LoginScreen', 'HomeScreenDrawer', 'FreeGameLobby'];
/** How much of the rest a screen may need, in bytes, to be served by the first files of it. */
const HELPINGS = [50_000, 480_000, Number.POSITIVE_INFINITY];

/** Named after what it holds, so that it can be kept for good. */
function fileWith(file, lines) {
  const source = lines.join('\n');
  const hash = createHash('md5').update(source).digest('hex');
  return { ...file, source, filename: file.filename.replace(/[0-9a-f]{32}/, hash) };
}

/**
 * Answers the files of a built page with the shared one in several.
 * @param {Map} modules all of the app's, by path, as the bundler knows them
 * @param {(path: string) => number} numberOf a module's place among all
 */
function splitSharedCode(files, modules, numberOf) {
  const whole = files.find(({ filename }) => filename.includes('/__common-'));
  // Source maps would no longer fit.
  if (!whole || files.some(({ type }) => type === 'map')) {
    return files;
  }
  const isFirst = ({ filename }) => FIRST_FILES.some((name) => filename.includes(`/${name}-`));
  const firstFiles = files.filter(isFirst);
  const paths = [...whole.metadata.modulePaths].sort((one, next) => numberOf(one) - numberOf(next));
  const texts = whole.source.split(/\n(?=__d\()/);
  if (firstFiles.length < FIRST_FILES.length || texts.length !== paths.length) {
    console.log(
      'laterCode.js no longer knows the bundler’s files: pages fetch all shared code first.',
    );
    return files;
  }
  const shared = new Map(paths.map((path, place) => [path, texts[place]]));
  const textsOf = (chosen) =>
    paths.filter((path) => chosen.has(path)).map((path) => shared.get(path));

  /** The shared modules that a file leads to as soon as it runs, but for those that are there. */
  const neededBy = ({ metadata }, present = new Set()) => {
    const found = new Set();
    const follow = (path) => {
      for (const { absolutePath: next } of modules.get(path)?.dependencies.values() ?? []) {
        if (shared.has(next) && !present.has(next) && !found.has(next)) {
          found.add(next);
          follow(next);
        }
      }
    };
    metadata.modulePaths.forEach(follow);
    return found;
  };

  const present = new Set(firstFiles.flatMap((file) => [...neededBy(file)]));
  const atOnce = textsOf(present);

  const others = files
    .filter((file) => file.metadata.isAsync && !isFirst(file))
    .map((screen) => {
      const needs = neededBy(screen, present);
      return { path: `/${screen.filename}`, needs, size: textsOf(needs).join('').length };
    });
  const rest = HELPINGS.map((limit) => {
    const served = others.filter(({ size }) => size < limit).flatMap(({ needs }) => [...needs]);
    const chosen = new Set(served.filter((path) => !present.has(path)));
    for (const path of chosen) {
      present.add(path);
    }
    const filename = whole.filename.replace('__common', '__later');
    const metadata = { ...whole.metadata, isAsync: true };
    return fileWith({ ...whole, filename, metadata }, textsOf(chosen));
  });
  const laterCode = {
    files: rest.map(({ filename }) => `/${filename}`),
    // By a screen's file: how many of those it needs.
    helpings: Object.fromEntries(
      others.map(({ path, size }) => [
        path,
        size && 1 + HELPINGS.findIndex((limit) => size < limit),
      ]),
    ),
  };
  const first = fileWith(whole, [`var __laterCode=${JSON.stringify(laterCode)};`, ...atOnce]);

  const requires = ({ metadata }) =>
    metadata.requires?.map((name) => (name === whole.filename ? first.filename : name));
  return [first, ...rest, ...files.filter((file) => file !== whole)].map((file) => ({
    ...file,
    metadata: { ...file.metadata, requires: requires(file) },
  }));
}

module.exports = { splitSharedCode };
