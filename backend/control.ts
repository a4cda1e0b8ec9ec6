import type { Context, Hono, MiddlewareHandler } from 'hono';
import { moveClock, now } from './clock';

/**
 * Runs a command. `options` is the JSON body of the request, and the returned value becomes the
 * reply.
 */
type Command = (options: Record<string, unknown>, context: Context) => unknown;

const commands = new Map<string, { help: string; run: Command }>();

/**
 * Adds a command with which developers and tests read or change the state of the backend. `GET
 * /control` lists all commands with their `help`, and a POST to `/control/NAME` runs one.
 *
 * The help text begins with the names of the options, as in "{mobile, state}". Other options are
 * refused, unless the list ends in "...". If `run` throws, the request fails with status 400 and
 * the error's message.
 */
export function onControl(name: string, help: string, run: Command): void {
  commands.set(name, { help, run });
}

/** Throws if an object has other keys than the known ones, so that a typo is noticed. */
export function refuseUnknown(record: object, known: readonly string[]): void {
  const unknown = Object.keys(record).filter((name) => !known.includes(name));
  if (unknown.length > 0) {
    throw new Error(
      `Unknown option: ${unknown.join(', ')}. Known options: ${known.join(', ') || 'none'}`,
    );
  }
}

/** Returns whether an option was left out. null means the same. */
export const isNone = (option: unknown): option is null | undefined =>
  option === undefined || option === null;

/**
 * Returns whether a value may replace a setting: both need the same type. null is always allowed,
 * and a setting that is null takes everything but strings.
 */
const hasSameType = (old: unknown, next: unknown): boolean =>
  next === null || (old === null ? typeof next !== 'string' : typeof next === typeof old);

/**
 * Copies the given options into `settings`, and returns `settings`. Throws on unknown names and
 * wrong types.
 */
export function adjust<Settings extends object>(settings: Settings, changes: object): Settings {
  refuseUnknown(changes, Object.keys(settings));
  for (const [name, old] of Object.entries(settings)) {
    const next = (changes as Record<string, unknown>)[name];
    if (next !== undefined && !hasSameType(old, next)) {
      const example = JSON.stringify({ [name]: old });
      throw new Error(`Wrong type for ${name}: ${JSON.stringify(next)}. Example: ${example}`);
    }
  }
  return Object.assign(settings, changes);
}

interface Fault {
  path: string;
  times: number;
  status: number;
  body: unknown;
  delay: number;
  late: boolean;
  drop: boolean;
}

let faults: Fault[] = [];
/** One function for each request that `fail` delays. Calling it ends the delay. */
const delayedRequests = new Set<() => void>();

function delayRequest(ms: number): Promise<void> {
  return new Promise((done) => {
    const end = () => {
      clearTimeout(timer);
      delayedRequests.delete(end);
      done();
    };
    const timer = setTimeout(end, ms);
    delayedRequests.add(end);
  });
}

onControl(
  'fail',
  `{path, times, status, body, delay, late, drop}: makes the next request fail whose path starts with {path},
such as "api/user/session", or as many requests as {times} says. The reply has this HTTP status (500) and
body, and comes after the delay in milliseconds. {late: true} delays the request and then handles it as
usual. {drop: true} closes the connection instead of a reply.`,
  ({ body = { error: 'asked for' }, ...options }) => {
    const defaults = { path: '', times: 1, status: 500, delay: 0, late: false, drop: false };
    const fault = adjust(defaults, options);
    if (!(fault.status >= 200 && fault.status < 600)) {
      throw new Error(`Not an HTTP status from 200 to 599: ${fault.status}`);
    }
    faults.push({ ...fault, body, path: fault.path.replace(/^\/+/, '') });
  },
);
onControl('heal', 'Undoes "fail". Requests that it still delays continue at once.', () => {
  faults = [];
  for (const end of delayedRequests) {
    end();
  }
});
onControl(
  'clock',
  '{move}: moves the backend’s clock forward by so many milliseconds, and returns its time.',
  (options) => {
    moveClock(adjust({ move: 0 }, options).move);
    return now();
  },
);

export const faultInjection: MiddlewareHandler = async (context, next) => {
  const path = context.req.path.replace(/^\/+/, '');
  const fault = path.startsWith('control')
    ? undefined
    : faults.find((f) => path.startsWith(f.path));
  if (!fault) {
    return next();
  }
  fault.times -= 1;
  if (fault.times <= 0) {
    faults = faults.filter((f) => f !== fault);
  }
  await delayRequest(fault.delay);
  if (fault.late) {
    return next();
  }
  if (fault.drop) {
    const { incoming } = context.env as { incoming: { socket: { destroy(): void } } };
    incoming.socket.destroy();
    return context.body(null);
  }
  const headers = { 'Content-Type': 'application/json' };
  return new Response(JSON.stringify(fault.body), { status: fault.status, headers });
};

/** Reads the JSON body of a command. No body means no options. */
async function readOptions({ req }: Context): Promise<Record<string, unknown>> {
  const text = await req.text();
  try {
    const options: unknown = JSON.parse(text || '{}');
    if (typeof options === 'object' && options !== null && !Array.isArray(options)) {
      return { ...options };
    }
  } catch {
    // Invalid JSON is reported by the error below.
  }
  throw new Error(`Not a JSON object such as {"mobile": "9876543210"}: ${text}`);
}

/** Throws if an option is not named at the beginning of the help text. */
function checkOptionNames(options: object, help: string): void {
  const [, names = ''] = /^\{([^}]*)\}/.exec(help) ?? [];
  if (!names.includes('...')) {
    refuseUnknown(options, names.match(/\w+/g) ?? []);
  }
}

export function controlRoutes(app: Hono): void {
  app.get('/control', (context) => context.text(listCommands()));
  app.post('/control/:name', async (context) => {
    const command = commands.get(context.req.param('name'));
    if (!command) {
      return context.json({ error: 'No such command: GET /control lists them' }, 404);
    }
    try {
      const options = await readOptions(context);
      checkOptionNames(options, command.help);
      return context.json((await command.run(options, context)) ?? null);
    } catch (error) {
      console.error(error);
      return context.json({ error: error instanceof Error ? error.message : String(error) }, 400);
    }
  });
}

const INTRODUCTION = `POST /control/NAME runs a command. Its options are sent as a JSON object.
This list leaves out the quotation marks around their names: {late: true} is sent as {"late": true}.`;

function listCommands(): string {
  const list = [...commands].sort(([a], [b]) => a.localeCompare(b));
  const texts = list.map(([name, { help }]) => `${name}\n  ${help.replaceAll('\n', '\n  ')}\n`);
  return [`${INTRODUCTION}\n`, ...texts].join('\n');
}
