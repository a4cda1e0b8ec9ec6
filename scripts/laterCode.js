// The bundler puts all that several screens share into one file, which the page fetches before it
// starts, though the first screens use a tenth of it. Here the rest is cut into files of its own, so
// that a screen that needs little of it doesn't wait for the much that others need;
// `device/laterCode.web.ts` fetches them.
const { createHash } = require('node:crypto');

/** The start and the first screens. */
const FIRST_FILES = ['index', 'LoginScreen', 'HomeScreenDrawer', 'FreeGameLobby'];
/** How much of the rest a screen may need, in bytes, to be served by the first files of it. */
const HELPINGS = [50_000, 480_000, Number.POSITIVE_INFINITY];

/** A file's modules by number: the text of each, and what it needs as soon as it runs. */
function modulesOf({ source }) {
  const modules = new Map();
  for (const text of source.split(/\n(?=__d\()/)) {
    const define = (_run, id, { paths = {}, ...others } = {}) => {
      const needs = Object.values(others).filter((other) => !(other in paths));
      modules.set(id, { text, needs });
    };
    new Function('__d', '__r', text)(define, () => {});
  }
  return modules;
}

/** The shared modules that a file leads to, but for those that are there already. */
function neededBy(file, shared, present = new Set()) {
  const found = new Set();
  const add = ({ needs }) => {
    for (const id of needs) {
      if (shared.has(id) && !present.has(id) && !found.has(id)) {
        found.add(id);
        add(shared.get(id));
      }
    }
  };
  for (const module of modulesOf(file).values()) {
    add(module);
  }
  return found;
}

/** Named after what it holds, so that it can be kept for good. */
function fileWith(file, lines) {
  const source = lines.join('\n');
  const hash = createHash('md5').update(source).digest('hex');
  return { ...file, source, filename: file.filename.replace(/[0-9a-f]{32}/, hash) };
}

/** Answers the files of a built page with the shared one in several. */
function splitSharedCode(files) {
  const whole = files.find(({ filename }) => filename.includes('/__common-'));
  // Source maps would no longer fit.
  if (!whole || files.some(({ type }) => type === 'map')) {
    return files;
  }
  const shared = modulesOf(whole);
  const textsOf = (ids) => [...shared].filter(([id]) => ids.has(id)).map(([, { text }]) => text);

  const isFirst = ({ filename }) => FIRST_FILES.some((name) => filename.includes(`/${name}-`));
  const firstFiles = files.filter(isFirst);
  if (firstFiles.length < FIRST_FILES.length) {
    throw new Error(`A file of ${FIRST_FILES} is missing, which laterCode.js counts on`);
  }
  const present = new Set(firstFiles.flatMap((file) => [...neededBy(file, shared)]));
  const atOnce = textsOf(present);

  const others = files
    .filter((file) => file.metadata.isAsync && !isFirst(file))
    .map((screen) => {
      const needs = neededBy(screen, shared, present);
      return { path: `/${screen.filename}`, needs, size: textsOf(needs).join('').length };
    });
  const rest = HELPINGS.map((limit) => {
    const served = others.filter(({ size }) => size < limit).flatMap(({ needs }) => [...needs]);
    const ids = new Set(served.filter((id) => !present.has(id)));
    for (const id of ids) {
      present.add(id);
    }
    const filename = whole.filename.replace('__common', '__later');
    const metadata = { ...whole.metadata, isAsync: true };
    return fileWith({ ...whole, filename, metadata }, textsOf(ids));
  });
  const paths = {
    files: rest.map(({ filename }) => `/${filename}`),
    // By a screen's file: how many of those it needs.
    helpings: Object.fromEntries(
      others.map(({ path, size }) => [
        path,
        size && 1 + HELPINGS.findIndex((limit) => size < limit),
      ]),
    ),
  };
  const first = fileWith(whole, [`var __laterCode=${JSON.stringify(paths)};`, ...atOnce]);

  const requires = ({ metadata }) =>
    metadata.requires?.map((name) => (name === whole.filename ? first.filename : name));
  return [first, ...rest, ...files.filter((file) => file !== whole)].map((file) => ({
    ...file,
    metadata: { ...file.metadata, requires: requires(file) },
  }));
}

module.exports = { splitSharedCode };
