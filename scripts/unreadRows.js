// Our tables are whole, whether or not a screen here reads each row: the platform and the identity
// kit serve other apps too. Players don't wait for what nobody reads: the bundles leave out rows of
// `export const TABLE = {…} as const` that no code names as `TABLE.row`, and exported functions and
// tables whose name stands nowhere else. A name counts wherever it stands, in comments too, so that
// rather too much is kept.
const { createHash } = require('node:crypto');
const { readdirSync, readFileSync } = require('node:fs');
const path = require('node:path');

const ROOT = path.join(__dirname, '..');
const FOLDERS = ['app', 'platform', 'kyc', 'device'];
/** In development only, and shows whole tables. */
const GALLERY = path.join('app', 'shell', 'gallery');

const EXPORTED = /^export (?:async )?(?:const|function\*?) (\w+)/gm;
const IMPORTED = /^import (type )?\{[^}]*\} from /gm;
const DECLARED = /\b(typeof|const|function\*?) \w+/g;
const KEYS = /(?<=(^|[{,])\s*)\w+:/gm;
/** A file that holds whole modules reaches their names behind a dot. */
const HOLDS_MODULES = /\* as |\b(import|require)\(/;
const NAMES = /(?<![\w$'])([A-Za-z_$][\w$]*)(?=(?:\s*\??\.(\w+))?)/g;
const NAMES_BEFORE_DOTS = new RegExp(`(?<![^.]\\.)${NAMES.source}`, 'g');

function* sourcesBelow(folder) {
  for (const entry of readdirSync(folder, { withFileTypes: true })) {
    const file = path.join(folder, entry.name);
    if (entry.isDirectory()) {
      yield* file.endsWith(GALLERY) ? [] : sourcesBelow(file);
    } else if (/(?<!\.test)\.tsx?$/.test(file)) {
      yield readFileSync(file, 'utf8');
    }
  }
}

/** By name of what is exported: the rows that are read of it, or `true` where it is used as a whole. */
function readsIn(sources) {
  const reads = new Map();
  for (const [, name] of sources.flatMap((source) => [...source.matchAll(EXPORTED)])) {
    reads.set(name, new Set());
  }
  for (const source of sources) {
    const text = source
      .replace(IMPORTED, (line) => (/\bas\b/.test(line) ? line : ''))
      .replace(DECLARED, '')
      .replace(KEYS, '');
    for (const [, name, row] of text.matchAll(
      HOLDS_MODULES.test(text) ? NAMES : NAMES_BEFORE_DOTS,
    )) {
      const known = reads.get(name);
      if (known) {
        reads.set(name, row && known !== true ? known.add(row) : true);
      }
    }
  }
  return reads;
}

let ownReads;

function readsOfApp() {
  ownReads ??= readsIn([
    readFileSync(path.join(ROOT, 'index.ts'), 'utf8'),
    ...FOLDERS.flatMap((folder) => [...sourcesBelow(path.join(ROOT, folder))]),
  ]);
  return ownReads;
}

/** Changes with what is read, and with it the translation of every table. */
function readsVersion() {
  const rows = [...readsOfApp()].map(([name, read]) => [name, read === true || [...read].sort()]);
  return createHash('md5').update(JSON.stringify(rows.sort())).digest('hex');
}

function leaveOutUnread({ types: t }, { reads = readsOfApp() }) {
  const isTable = (value) =>
    t.isTSAsExpression(value) &&
    t.isObjectExpression(value.expression) &&
    t.isTSTypeReference(value.typeAnnotation) &&
    value.typeAnnotation.typeName.name === 'const';
  const isRead = ({ type, declaration }) => {
    if (type !== 'ExportNamedDeclaration' || !declaration) {
      return true;
    }
    const name = t.isFunctionDeclaration(declaration)
      ? declaration.id.name
      : declaration.declarations?.length === 1 &&
        isTable(declaration.declarations[0].init) &&
        declaration.declarations[0].id.name;
    return reads.get(name)?.size !== 0;
  };
  return {
    visitor: {
      Program(program, { filename }) {
        if (!FOLDERS.some((folder) => filename.startsWith(path.join(ROOT, folder)))) {
          return;
        }
        const { body } = program.node;
        program.node.body = body.filter(isRead);
        for (const { declaration } of program.node.body) {
          for (const { id, init } of declaration?.declarations ?? []) {
            const rows = reads.get(id.name);
            if (isTable(init) && rows?.size) {
              const table = init.expression;
              table.properties = table.properties.filter(
                ({ key, computed }) => !key || computed || rows.has(key.name ?? String(key.value)),
              );
            }
          }
        }
        // What only they needed is not imported either.
        program.scope.crawl();
      },
    },
  };
}

module.exports = { leaveOutUnread, readsIn, readsVersion };
