/**
 * Merges settings from the server with the defaults that are built into the app, field by field. A
 * field that is missing or has the wrong type takes its default, so the code that reads it needs no
 * checks.
 */
import { configEntries, getConfig } from './remoteConfig';

export function isJsonObject(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

/** Compares the types of two values. The first item of a built-in list stands for all its items. */
function isOfKind(sent: unknown, builtIn: unknown): boolean {
  if (Array.isArray(sent) && Array.isArray(builtIn)) {
    return builtIn.length === 0 || sent.every((item) => isOfKind(item, builtIn[0]));
  }
  return (
    sent !== null &&
    typeof sent === typeof builtIn &&
    Array.isArray(sent) === Array.isArray(builtIn)
  );
}

/** Servers may send a number as a string. */
function readNumber(sent: unknown): unknown {
  return typeof sent === 'string' && sent.trim() && !Number.isNaN(Number(sent))
    ? Number(sent)
    : sent;
}

type AsSent<Value> = Value extends string | number | boolean | readonly unknown[]
  ? Value
  : { [Name in keyof Value]?: AsSent<Value[Name]> };

const optionalParts = new WeakSet<object>();

/**
 * Marks an object, or list, inside the defaults that a server can switch off by leaving it out. Its
 * default applies only while the server hasn't sent the object around it. After that, only the
 * fields that the server has sent exist.
 */
export function optional<Part extends object>(part: Part): AsSent<Part> | undefined {
  optionalParts.add(part);
  return part as AsSent<Part>;
}

/**
 * Returns the built-in value with the fields that the server has sent. A field of the wrong type
 * counts as missing. Fields that the built-in value doesn't have are kept as they were sent.
 */
export function mergeWithDefaults<Value>(sent: unknown, builtIn: Value): Value {
  return merge(sent, builtIn, builtIn) as Value;
}

function merge(sent: unknown, builtIn: unknown, fallback: unknown): unknown {
  if (!isJsonObject(builtIn)) {
    const value = typeof builtIn === 'number' ? readNumber(sent) : sent;
    return isOfKind(value, builtIn) ? value : fallback;
  }
  if (!isJsonObject(sent)) {
    return fallback;
  }
  const known = Object.entries(builtIn).map(([name, value]) => {
    const isOptional = fallback === undefined || optionalParts.has(value as object);
    return [name, merge(sent[name], value, isOptional ? undefined : value)];
  });
  return { ...sent, ...Object.fromEntries(known) };
}

/**
 * Returns a function that reads the merged settings. The function returns the same object until
 * `readSent` returns another value.
 */
export function settingsReader<Value extends object>(
  builtIn: Value,
  readSent: () => unknown,
): () => Value {
  let latest: { sent: unknown; settings: Value } = { sent: undefined, settings: builtIn };
  return () => {
    const sent = readSent();
    if (sent !== latest.sent) {
      latest = { sent, settings: mergeWithDefaults(sent, builtIn) };
    }
    return latest.settings;
  };
}

/**
 * Returns a function that reads a key of the remote configuration, merged with the given defaults.
 */
export function configReader<Value extends object>(name: string, builtIn: Value): () => Value {
  return settingsReader(builtIn, () => getConfig(name));
}

const builtInOf = (name: string) => configEntries.get(name)?.builtIn ?? {};

/**
 * Returns the current settings of a key, merged with the defaults that the app has registered for
 * it.
 */
export const getSettings = <Value extends object>(name: string) =>
  mergeWithDefaults(getConfig(name), builtInOf(name)) as Partial<Value>;

/**
 * Like `getSettings`, but without defaults: a field that is missing or has the wrong type is
 * undefined.
 */
export const getWholeSettings = <Value extends object>(name: string) =>
  (merge(getConfig(name), builtInOf(name), undefined) ?? {}) as Partial<Value>;
