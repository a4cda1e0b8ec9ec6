import { Reader, Writer } from 'protobufjs/minimal';

/**
 * Describes Protocol Buffers messages as plain objects, grouped by namespace, instead of .proto files.
 * `createCodec` builds an encoder and a decoder from them, with exact types.
 *
 * A field is written as `players: [3, 'BattlePlayer[]']`: field number 3, a list of `BattlePlayer`. Its
 * type is one of
 * - a scalar such as `int32` or `string`, or `map` (string to string);
 * - a message or enumeration of the same namespace, or `other.Name` from another namespace.
 *
 * `[]` after the type means a list. `?` means a partial message: the decoded object contains only the
 * fields that were sent, so that the app can merge them into the data it already has.
 */
export type Descriptor = Record<string, Package>;

interface Package {
  readonly enums: Record<string, Readonly<Record<string | number, string | number>>>;
  readonly messages: Record<string, Record<string, readonly [number: number, type: string]>>;
}

interface Scalars {
  int32: number;
  int64: number;
  float: number;
  double: number;
  bool: boolean;
  string: string;
  bytes: Uint8Array;
  map: Record<string, string>;
}

type FieldValue<D extends Descriptor, P extends keyof D, T> = T extends `${infer Item}[]`
  ? FieldValue<D, P, Item>[]
  : T extends `${infer Item}?`
    ? Partial<FieldValue<D, P, Item>>
    : T extends keyof Scalars
      ? Scalars[T]
      : T extends keyof D[P]['messages']
        ? MessageRecord<D, P, T>
        : T extends `${infer Other extends keyof D & string}.${infer Name}`
          ? FieldValue<D, Other, Name>
          : number;

type IsMessage<D extends Descriptor, P extends keyof D, T> = T extends
  | keyof D[P]['messages']
  | `${string}?`
  ? true
  : T extends `${infer Other extends keyof D & string}.${infer Name}`
    ? Name extends keyof D[Other]['messages']
      ? true
      : false
    : false;

type MessageRecord<D extends Descriptor, P extends keyof D, M extends keyof D[P]['messages']> = {
  [F in keyof D[P]['messages'][M]]: IsMessage<D, P, D[P]['messages'][M][F][1]> extends true
    ? FieldValue<D, P, D[P]['messages'][M][F][1]> | null
    : FieldValue<D, P, D[P]['messages'][M][F][1]>;
};

/** Full names of all messages, such as `namespace.Message`. */
export type MessageName<D extends Descriptor> = {
  [P in keyof D & string]: `${P}.${keyof D[P]['messages'] & string}`;
}[keyof D & string];

/**
 * Result of `decode`. All fields are present, except in partial messages. A missing inner message is
 * null.
 */
export type RecordOf<D extends Descriptor, N extends MessageName<D>> = {
  [P in keyof D & string]: N extends `${P}.${infer M extends keyof D[P]['messages'] & string}`
    ? MessageRecord<D, P, M>
    : never;
}[keyof D & string];

/** Input of `encode`. Every field is optional, at every depth. */
export type Draft<T> = T extends Uint8Array | string | number | boolean | null
  ? T
  : T extends readonly (infer Item)[]
    ? readonly Draft<Item>[]
    : { readonly [K in keyof T]?: Draft<T[K]> };

export interface Codec<D extends Descriptor> {
  /** Throws `ProtobufError` when a value doesn't fit its field. */
  encode<N extends MessageName<D>>(name: N, record: Draft<RecordOf<D, N>>): Uint8Array;
  /** Throws `ProtobufError` when the bytes are not a message of this type. */
  decode<N extends MessageName<D>>(name: N, bytes: Uint8Array): RecordOf<D, N>;
}

export class ProtobufError extends Error {
  override name = 'ProtobufError';
}

export function createCodec<const D extends Descriptor>(descriptor: D): Codec<D> {
  const messageOf = messagesOf(descriptor);
  return {
    encode(name, record) {
      const writer = Writer.create();
      writeMessage(writer, messageOf(name), record as Fields, name);
      // Copies the bytes, because the writer returns a view into a shared buffer.
      return new Uint8Array(writer.finish());
    },
    decode<N extends MessageName<D>>(name: N, bytes: Uint8Array) {
      try {
        return readMessage(Reader.create(bytes), messageOf(name)) as RecordOf<D, N>;
      } catch (error) {
        throw new ProtobufError(`${name}: ${error instanceof Error ? error.message : error}`);
      }
    },
  };
}

type Fields = Record<string, unknown>;

interface Field {
  name: string;
  id: number;
  isList: boolean;
  isPartial: boolean;
  kind: Scalar | 'map' | 'message';
  /**
   * Returns the description of the inner message. Called only when needed, as messages can contain each
   * other.
   */
  message: () => Message;
  /** All numbers of the enumeration. */
  numbers?: readonly unknown[];
}

interface Message {
  fields: readonly Field[];
  byId: ReadonlyMap<number, Field>;
}

type Scalar = keyof typeof SCALARS;

const VARINT = 0;
const DELIMITED = 2;

/** For each scalar: its wire type, its value when it is missing, and the check before it is written. */
const SCALARS = {
  int32: { wire: VARINT, empty: 0, fits: Number.isInteger },
  int64: { wire: VARINT, empty: 0, fits: Number.isInteger },
  float: { wire: 5, empty: 0, fits: isNumber },
  double: { wire: 1, empty: 0, fits: isNumber },
  bool: { wire: VARINT, empty: false, fits: (value: unknown) => typeof value === 'boolean' },
  string: { wire: DELIMITED, empty: '', fits: (value: unknown) => typeof value === 'string' },
  bytes: { wire: DELIMITED, empty: null, fits: ArrayBuffer.isView },
};

function isNumber(value: unknown): boolean {
  return typeof value === 'number';
}

/** Splits a full name at its last dot into namespace and name. */
function splitName(fullName: string): [path: string, name: string] {
  const end = fullName.lastIndexOf('.');
  return [fullName.slice(0, end), fullName.slice(end + 1)];
}

/** Returns a function that finds the description of a message, and builds it at the first use. */
function messagesOf(descriptor: Descriptor): (name: string) => Message {
  const messages = new Map<string, Message>();

  const messageOf = (fullName: string): Message => {
    let message = messages.get(fullName);
    if (!message) {
      const [path, name] = splitName(fullName);
      const entries = Object.entries(descriptor[path]?.messages[name] ?? {});
      const fields = entries.map(([field, [id, type]]) => describeField(path, field, id, type));
      message = { fields, byId: new Map(fields.map((field) => [field.id, field])) };
      messages.set(fullName, message);
    }
    return message;
  };

  function describeField(path: string, name: string, id: number, type: string): Field {
    const isList = type.endsWith('[]');
    const isPartial = type.endsWith('?');
    const item = type.replace(/\[\]$|\?$/, '');
    const fullName = item.includes('.') ? item : `${path}.${item}`;
    const [otherPath, otherName] = splitName(fullName);
    const table = descriptor[otherPath]?.enums[otherName];
    // An enumeration may also map its numbers back to names. Those names are ignored here.
    const numbers = table && Object.values(table).filter(isNumber);
    const isPlain = item in SCALARS || item === 'map';
    const kind = table ? 'int32' : isPlain ? (item as Scalar | 'map') : 'message';
    return { name, id, isList, isPartial, kind, numbers, message: () => messageOf(fullName) };
  }

  return messageOf;
}

function writeMessage(writer: Writer, { fields }: Message, record: Fields, path: string): void {
  for (const field of fields) {
    const value = record[field.name];
    if (value === undefined || value === null) {
      continue;
    }
    const fieldPath = `${path}.${field.name}`;
    if (field.isList && !Array.isArray(value)) {
      throw new ProtobufError(`${fieldPath}: expected a list`);
    }
    for (const item of field.isList ? (value as unknown[]) : [value]) {
      writeValue(writer, field, item, fieldPath);
    }
  }
}

function writeValue(writer: Writer, field: Field, value: unknown, fieldPath: string): void {
  const { id, kind, numbers } = field;
  if (kind === 'message' || kind === 'map') {
    if (typeof value !== 'object' || value === null) {
      throw new ProtobufError(`${fieldPath}: expected an object`);
    }
    if (kind === 'message') {
      writer.uint32((id << 3) | DELIMITED).fork();
      writeMessage(writer, field.message(), value as Fields, fieldPath);
      writer.ldelim();
      return;
    }
    for (const entry of Object.entries(value)) {
      writer.uint32((id << 3) | DELIMITED).fork();
      writeMessage(writer, MAP_ENTRY, entry as unknown as Fields, fieldPath);
      writer.ldelim();
    }
    return;
  }
  const { wire, fits } = SCALARS[kind];
  // A receiver may accept only the numbers that its enumeration lists (with proto2 syntax, for example).
  if (!fits(value) || (numbers && !numbers.includes(value))) {
    throw new ProtobufError(`${fieldPath}: invalid value ${value}`);
  }
  writer.uint32((id << 3) | wire);
  writer[kind](value as never);
}

function readMessage(reader: Reader, message: Message, isPartial = false): Fields {
  const record: Fields = {};
  for (const field of isPartial ? [] : message.fields) {
    record[field.name] = emptyValue(field);
  }
  while (reader.pos < reader.len) {
    const tag = reader.tag();
    const wire = tag & 7;
    const field = message.byId.get(tag >>> 3);
    if (!field) {
      reader.skipType(wire, 0, tag >>> 3);
    } else if (wire === DELIMITED && (field.kind === 'message' || field.kind === 'map')) {
      readInner(reader, field, record);
    } else {
      readScalars(reader, field, wire, record);
    }
  }
  return record;
}

function emptyValue({ isList, kind, numbers }: Field): unknown {
  if (isList) {
    return [];
  }
  if (kind === 'message') {
    return null;
  }
  if (kind === 'map') {
    return {};
  }
  return kind === 'bytes' ? new Uint8Array() : (numbers?.[0] ?? SCALARS[kind].empty);
}

function readInner(reader: Reader, field: Field, record: Fields): void {
  readDelimited(reader, () => {
    if (field.kind === 'map') {
      const { 0: key, 1: value } = readMessage(reader, MAP_ENTRY);
      record[field.name] ??= {};
      (record[field.name] as Fields)[String(key)] = value;
    } else {
      put(record, field, readMessage(reader, field.message(), field.isPartial));
    }
  });
}

function readScalars(reader: Reader, field: Field, wire: number, record: Fields): void {
  const { kind, name, isList } = field;
  const expected = kind in SCALARS ? SCALARS[kind as Scalar].wire : DELIMITED;
  if (wire === expected) {
    put(record, field, readScalar(reader, kind as Scalar));
  } else if (isList && wire === DELIMITED) {
    // A list of numbers may be packed into a single field.
    readDelimited(reader, () => {
      while (reader.pos < reader.len) {
        put(record, field, readScalar(reader, kind as Scalar));
      }
    });
  } else {
    // The bytes are damaged, or are a message of another type. If the field were skipped, they would
    // look like an empty message.
    throw new ProtobufError(`${name} has a wrong wire type`);
  }
}

function readScalar(reader: Reader, kind: Scalar): unknown {
  switch (kind) {
    case 'string':
      return reader.stringVerify();
    case 'int64':
      return Number(String(reader.int64()));
    default:
      return reader[kind]();
  }
}

function put(record: Fields, { name, isList }: Field, value: unknown): void {
  if (isList) {
    record[name] ??= [];
    (record[name] as unknown[]).push(value);
  } else {
    record[name] = value;
  }
}

/** Calls `read` for a value that starts with its length, and keeps it from reading beyond the end. */
function readDelimited(reader: Reader, read: () => void): void {
  const length = reader.size();
  const end = reader.len;
  if (reader.pos + length > end) {
    throw new ProtobufError('value is longer than its message');
  }
  reader.len = reader.pos + length;
  read();
  reader.len = end;
}

/**
 * Describes an entry of a `map`. Its fields are named 0 (the key) and 1 (the value), so that a pair from
 * `Object.entries` can be encoded as it is.
 */
const MAP_ENTRY = messagesOf({
  map: { enums: {}, messages: { Entry: { 0: [1, 'string'], 1: [2, 'string'] } } },
})('map.Entry');
