/*
 * Checks null removal on nested objects, lists and bare null.
 */
import { readJson } from './readJson';

test('readJson removes null values at every depth, and no other values', () => {
  const text = '{"a":null,"b":{"c":null,"d":0},"list":[null,{"e":null},"",[null,false]]}';
  const record = readJson<object>(text);
  // Unlike `toEqual`, `toStrictEqual` also rejects undefined keys and list holes.
  expect(record).toStrictEqual({ b: { d: 0 }, list: [{}, '', [false]] });
  expect(readJson('null')).toBeUndefined();
});
