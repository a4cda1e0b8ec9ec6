import { configEntries, getConfig } from './remoteConfig';

export function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

/** The first item of a built-in list speaks for what the list may hold. */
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

/** A number may come as a text. */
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
 * Marks a field of a built-in record that a server switches off by leaving it out, or anything in it:
 * once the record around it was sent, only what was sent there counts.
 */
export function optional<Part extends object>(part: Part): AsSent<Part> | undefined {
  optionalParts.add(part);
  return part as AsSent<Part>;
}

/**
 * The built-in value with everything that was sent in its place, field by field; what is of another
 * type counts as missing. Fields that are not built in stay as they were sent.
 */
export function overBuiltIn<Value>(sent: unknown, builtIn: Value): Value {
  return merge(sent, builtIn, builtIn) as Value;
}

function merge(sent: unknown, builtIn: unknown, fallback: unknown): unknown {
  if (!isRecord(builtIn)) {
    const value = typeof builtIn === 'number' ? readNumber(sent) : sent;
    return isOfKind(value, builtIn) ? value : fallback;
  }
  if (!isRecord(sent)) {
    return fallback;
  }
  const known = Object.entries(builtIn).map(([name, value]) => {
    const isOptional = fallback === undefined || optionalParts.has(value as object);
    return [name, merge(sent[name], value, isOptional ? undefined : value)];
  });
  return { ...sent, ...Object.fromEntries(known) };
}

/** Reads what `readSent` has over what is built in. Worked out anew only when something else is sent. */
export function settingsReader<Value extends object>(
  builtIn: Value,
  readSent: () => unknown,
): () => Value {
  let last: { sent: unknown; settings: Value } = { sent: undefined, settings: builtIn };
  return () => {
    const sent = readSent();
    if (sent !== last.sent) {
      last = { sent, settings: overBuiltIn(sent, builtIn) };
    }
    return last.settings;
  };
}

/** The same for a key of the remote configuration, for whoever knows the built-in value himself. */
export function configReader<Value extends object>(name: string, builtIn: Value): () => Value {
  return settingsReader(builtIn, () => getConfig(name));
}

const builtInOf = (name: string) => configEntries.get(name)?.builtIn ?? {};

/** For the platform's screens: a key as it stands now, over the value that the app has brought for it. */
export const getSettings = <Value extends object>(name: string) =>
  overBuiltIn(getConfig(name), builtInOf(name)) as Partial<Value>;

/** The same for a key that counts whole: what was left out, or is of another type, isn't there. */
export const getWholeSettings = <Value extends object>(name: string) =>
  (merge(getConfig(name), builtInOf(name), undefined) ?? {}) as Partial<Value>;
