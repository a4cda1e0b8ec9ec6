import { type Field, type Message, Reader, Root, Type } from 'protobufjs/light';

/**
 * Messages by namespace, in a short form: `players: [3, 'BattlePlayer[]']` is field number 3, a
 * list. A type is a scalar, `map` (text to text), or a message or enumeration of the same
 * namespace; one of another namespace carries that namespace's name and a point.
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
  : T extends keyof Scalars
    ? Scalars[T]
    : T extends keyof D[P]['messages']
      ? MessageRecord<D, P, T>
      : T extends `${infer Other extends keyof D & string}.${infer Name}`
        ? FieldValue<D, Other, Name>
        : number;

type IsMessage<D extends Descriptor, P extends keyof D, T> = T extends keyof D[P]['messages']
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

/** Full names of all messages: namespace, point, name. */
export type MessageName<D extends Descriptor> = {
  [P in keyof D & string]: `${P}.${keyof D[P]['messages'] & string}`;
}[keyof D & string];

/** What `decode` answers for a message: every field there, an absent inner message as null. */
export type RecordOf<D extends Descriptor, N extends MessageName<D>> = {
  [P in keyof D & string]: N extends `${P}.${infer M extends keyof D[P]['messages'] & string}`
    ? MessageRecord<D, P, M>
    : never;
}[keyof D & string];

/** What `encode` takes: any part of the record, at every depth. */
export type Draft<T> = T extends Uint8Array | string | number | boolean | null
  ? T
  : T extends readonly (infer Item)[]
    ? readonly Draft<Item>[]
    : { readonly [K in keyof T]?: Draft<T[K]> };

export interface Codec<D extends Descriptor> {
  /** Throws `ProtobufError` when a value doesn't fit its field. */
  encode<N extends MessageName<D>>(name: N, record: Draft<RecordOf<D, N>>): Uint8Array;
  /** Throws `ProtobufError` when the bytes can't be such a message. */
  decode<N extends MessageName<D>>(name: N, bytes: Uint8Array): RecordOf<D, N>;
}

export class ProtobufError extends Error {
  override name = 'ProtobufError';
}

export function createCodec<const D extends Descriptor>(descriptor: D): Codec<D> {
  // Enumerations are closed in the older edition and open in the newer one: we send only listed
  // numbers, but a newer peer may send others.
  const writing = typesOf(descriptor, 'proto2');
  const reading = typesOf(descriptor, '2023');

  return {
    encode(name, record) {
      const type = writing(name);
      const problem = type.verify(record);
      if (problem) {
        throw new ProtobufError(`${name}: ${problem}`);
      }
      // A copy, since the writer's own result is a view into a shared pool.
      return new Uint8Array(type.encode(type.fromObject(record)).finish());
    },
    decode<N extends MessageName<D>>(name: N, bytes: Uint8Array) {
      const type = reading(name);
      try {
        const reader = Reader.create(bytes);
        reader.discardUnknown = false;
        const message = type.decode(reader);
        refuseMisread(type, message);
        return type.toObject(message, { defaults: true, longs: Number }) as RecordOf<D, N>;
      } catch (error) {
        throw new ProtobufError(`${name}: ${error instanceof Error ? error.message : error}`);
      }
    },
  };
}

/** Builds a message's type, and those that it refers to, when it is first asked for. */
function typesOf(descriptor: Descriptor, edition: string): (name: string) => Type {
  const root = new Root();
  const types = new Map<string, Type>();
  const included = new Set<string>();

  const include = (fullName: string): void => {
    const end = fullName.lastIndexOf('.');
    const [path, name] = [fullName.slice(0, end), fullName.slice(end + 1)];
    const table = descriptor[path]?.enums[name];
    const fields = descriptor[path]?.messages[name];
    if (included.has(fullName) || !(table || fields)) {
      return;
    }
    included.add(fullName);
    if (table) {
      root.define(path, { [name]: { edition, values: onlyNumbers(table) } });
      return;
    }
    const entries = Object.entries(fields ?? {});
    for (const [, [, type]] of entries) {
      const other = type.replace('[]', '');
      include(other.includes('.') ? other : `${path}.${other}`);
    }
    const described = entries.map(([field, [id, type]]) => [
      field,
      { edition, ...describeField(id, type) },
    ]);
    root.define(path, { [name]: { fields: Object.fromEntries(described) } });
  };

  return (name) => {
    let type = types.get(name);
    if (!type) {
      include(name);
      type = root.lookupType(name);
      types.set(name, type);
    }
    return type;
  };
}

function describeField(id: number, type: string) {
  if (type === 'map') {
    return { id, keyType: 'string', type: 'string' };
  }
  return type.endsWith('[]') ? { id, rule: 'repeated', type: type.slice(0, -2) } : { id, type };
}

/** Two-way tables serve as enumerations too: their way back is left out. */
function onlyNumbers(table: Readonly<Record<string | number, string | number>>) {
  const numbers: Record<string, number> = {};
  for (const [name, value] of Object.entries(table)) {
    if (typeof value === 'number') {
      numbers[name] = value;
    }
  }
  return numbers;
}

/**
 * The library skips a known field that arrives in another wire type, as if it were absent. For us
 * that means damaged or foreign bytes, which must not pass for an empty message.
 */
function refuseMisread(type: Type, message: Message & { $unknowns?: Uint8Array[] }) {
  for (const skipped of message.$unknowns ?? []) {
    const field = type.fieldsById[readFieldNumber(skipped)];
    if (field) {
      throw new ProtobufError(`${field.name} has a wrong wire type`);
    }
  }
  for (const field of type.fieldsArray) {
    if (field.resolvedType instanceof Type) {
      for (const inner of innerMessages(field, message)) {
        refuseMisread(field.resolvedType, inner);
      }
    }
  }
}

function readFieldNumber(bytes: Uint8Array) {
  return Reader.create(bytes).uint32() >>> 3;
}

function innerMessages(field: Field, message: Message): Message[] {
  const value: unknown = Reflect.get(message, field.name);
  return Array.isArray(value) ? value : value ? [value as Message] : [];
}
