// The bundler puts all that several screens share into one file, which the page fetches before it
// starts, though the first screens use a tenth of it. The rest moves to a file of its own here, which
// `device/laterCode.web.ts` fetches with the first screen that needs it.
const { createHash } = require('node:crypto');

const FIRST_SCREENS = ['LoginScreen', 'HomeScreenDrawer', 'FreeGameLobby'];

/** A file's modules by number: the text of each, and what it needs as soon as it runs. */
function modulesOf({ source }) {
  const modules = new Map();
  for (const text of source.split(/\n(?=__d\()/)) {
    const define = (_run, id, { paths = {}, ...others } = {}) => {
      const needs = Object.values(others).filter((other) => !(other in paths));
      modules.set(id, { text, needs });
    };
    new Function('__d', text)(define);
  }
  return modules;
}

/** All of the shared modules that the screens lead to. */
function sharedBy(screens, modules) {
  const found = new Set();
  const add = ({ needs }) => {
    for (const id of needs) {
      if (modules.has(id) && !found.has(id)) {
        found.add(id);
        add(modules.get(id));
      }
    }
  };
  for (const screen of screens) {
    for (const module of modulesOf(screen).values()) {
      add(module);
    }
  }
  return found;
}

/** Named after what it holds, so that it can be kept for good. */
function fileWith(file, lines) {
  const source = lines.join('\n');
  const hash = createHash('md5').update(source).digest('hex');
  return { ...file, source, filename: file.filename.replace(/[0-9a-f]{32}/, hash) };
}

/** Answers the files of a built page with the shared one in two. */
function splitSharedCode(files) {
  const shared = files.find(({ filename }) => filename.includes('/__common-'));
  if (!shared) {
    return files;
  }
  const firstScreens = FIRST_SCREENS.map((name) => {
    const screen = files.find(({ filename }) => filename.includes(`/${name}-`));
    if (!screen) {
      throw new Error(`There is no file of ${name}, which laterCode.js counts on`);
    }
    return screen;
  });

  const modules = modulesOf(shared);
  const atOnce = sharedBy(firstScreens, modules);
  const textOf = (isAtOnce) =>
    [...modules].filter(([id]) => atOnce.has(id) === isAtOnce).map(([, { text }]) => text);
  const later = {
    ...shared,
    filename: shared.filename.replace('__common', '__later'),
    metadata: { ...shared.metadata, isAsync: true },
  };
  const rest = fileWith(later, textOf(false));
  const paths = {
    later: `/${rest.filename}`,
    firstScreens: firstScreens.map(({ filename }) => `/${filename}`),
  };
  const first = fileWith(shared, [`var __laterCode=${JSON.stringify(paths)};`, ...textOf(true)]);

  const requires = ({ metadata }) =>
    metadata.requires?.map((name) => (name === shared.filename ? first.filename : name));
  return [first, rest, ...files.filter((file) => file !== shared)].map((file) => ({
    ...file,
    metadata: { ...file.metadata, requires: requires(file) },
  }));
}

module.exports = { splitSharedCode };
