/*
 * Runs the plugin on a small module and checks which exports and table rows are left. Each case
 * supplies the code of one reader; its reads, found by `readsIn`, decide what the plugin keeps
 * when Babel transforms the module.
 */
import { join } from 'node:path';
import { transformSync } from '@babel/core';
import { leaveOutUnread, readsIn } from './unreadRows';

const SOURCE = `
import { helper } from './helper';
export const COLORS = { red: 1, 'dark-red': 2, blue: 3 } as const;
export const SIZES = { small: 1 };
export function paint() { return helper(); }
`;

/**
 * `SOURCE` goes into `readsIn` too, because only names exported there are counted. The file name
 * lies below `app`, since the plugin leaves files outside its folders as they are.
 */
function bundled(reader: string): string {
  const { code } =
    transformSync(SOURCE, {
      filename: join(__dirname, '../app/tools.ts'),
      babelrc: false,
      configFile: false,
      presets: ['babel-preset-expo'],
      caller: { name: 'metro', supportsStaticESM: true } as never,
      plugins: [[leaveOutUnread, { reads: readsIn([SOURCE, reader]) }]],
    }) ?? {};
  return code ?? '';
}

const ROWS = ['red:', "'dark-red'", 'blue:'];

test.each([
  ['a row by its name', 'use(COLORS.red);', ['red:']],
  ['a row on the next line', 'use(COLORS\n  .blue);', ['blue:']],
  ['a table as a whole', 'Object.keys(COLORS)', ROWS],
  ['a copy of it', 'const all = { ...COLORS };', ROWS],
  ['a row by a variable', 'COLORS[name]', ROWS],
  ['a renamed import', "import { COLORS as C } from './tools';", ROWS],
  [
    'a module',
    "import * as all from './tools';\nuse(all.COLORS.red, all.paint);",
    ['red:', 'paint'],
  ],
  ['a module that comes later', "import('./tools').then((all) => all.paint())", ['paint']],
  ['only a type', 'type Color = keyof typeof COLORS;', []],
])('bundles have what is read, and nothing else: %s', (_case, reader, kept) => {
  const code = bundled(reader);
  // The filter keeps the order of `ROWS`, with `paint` last, so `kept` must be in that order too.
  expect([...ROWS, 'paint'].filter((name) => code.includes(name))).toEqual(kept);
  // What only a function needs goes with it.
  expect(code.includes('helper')).toBe(kept.includes('paint'));
  // `SIZES` lacks `as const`, so it stays whole although no reader names it.
  expect(code).toContain('small');
});
