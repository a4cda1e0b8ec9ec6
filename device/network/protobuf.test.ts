/*
 * Tests the codec on a small descriptor with an enumeration, lists, a map and a message from
 * another namespace. A round trip checks the two directions against each other; hand-written bytes
 * check the wire format itself and input that must be refused.
 */
import { createCodec, ProtobufError } from './protobuf';

const codec = createCodec({
  chat: {
    enums: { Mood: { CALM: 1, LOUD: 2 } },
    messages: {
      Room: {
        id: [1, 'int64'],
        title: [2, 'string'],
        mood: [3, 'Mood'],
        lines: [4, 'Line[]'],
        last: [5, 'Line'],
        settings: [6, 'map'],
        open: [7, 'bool'],
        picture: [8, 'bytes'],
        sizes: [9, 'int32[]'],
      },
      Line: { text: [1, 'string'], author: [2, 'other.Person'] },
    },
  },
  other: { enums: {}, messages: { Person: { name: [1, 'string'], age: [2, 'int32'] } } },
});

const room = {
  id: 1_734_912_000_123,
  title: 'Grün',
  mood: 2,
  lines: [{ text: 'hello', author: { name: 'Asha', age: 0 } }, { text: '' }],
  settings: { sound: 'true' },
  open: false,
  picture: new Uint8Array([1, 2, 3]),
  sizes: [3, -1],
};

test('decode returns what encode wrote, with defaults for missing fields at every depth', () => {
  expect(codec.decode('chat.Room', codec.encode('chat.Room', room))).toStrictEqual({
    ...room,
    lines: [
      { text: 'hello', author: { name: 'Asha', age: 0 } },
      { text: '', author: null },
    ],
    last: null,
    picture: expect.objectContaining({ length: 3, 0: 1, 2: 3 }),
  });
  // No bytes still give a full record; `mood` is 1 because an enumeration defaults to its first
  // number.
  expect(codec.decode('chat.Room', new Uint8Array())).toStrictEqual({
    id: 0,
    title: '',
    mood: 1,
    lines: [],
    last: null,
    settings: {},
    open: false,
    picture: expect.objectContaining({ length: 0 }),
    sizes: [],
  });
});

test('encode writes fields that are set to their default, and rejects values of a wrong type', () => {
  // 16 is the tag of `age`: field number 2 shifted left by 3, plus wire type 0 for a varint.
  expect([...codec.encode('other.Person', { age: 0 })]).toEqual([16, 0]);
  expect(() => codec.encode('other.Person', { age: 1.5 })).toThrow(ProtobufError);
  expect(() => codec.encode('chat.Room', { mood: 7 })).toThrow(ProtobufError);
});

test('decode returns unknown numbers of an enumeration unchanged', () => {
  // Tag 24 is field 3 as a varint; `encode` would refuse the 9.
  expect(codec.decode('chat.Room', new Uint8Array([24, 9])).mood).toBe(9);
});

// Ten bytes hold all of `id` (a tag and six more), then the title's tag, its length 5 and one byte
// of text. Tag 34 starts an item of `lines`; in the fourth case its inner string claims nine bytes
// where one is left.
test.each([
  ['a message that ends inside a string', codec.encode('chat.Room', room).slice(0, 10)],
  ['a string instead of a number', [10, 1, 65]],
  ['a number instead of a string in an inner message', [34, 2, 8, 1]],
  ['a string that is longer than its message', [34, 2, 10, 9, 65]],
  ['invalid UTF-8', [18, 2, 0xc3, 0x28]],
  ['field number 0', [0, 1]],
])('decode rejects %s', (_, bytes) => {
  expect(() => codec.decode('chat.Room', Uint8Array.from(bytes))).toThrow(ProtobufError);
});
