import type { Context, Hono, MiddlewareHandler } from 'hono';
import { moveClock, now } from './clock';

/** Takes the JSON record that came with the call; what it returns is the answer. */
type Run = (options: Record<string, unknown>, context: Context) => unknown;

const commands = new Map<string, { help: string; run: Run }>();

/**
 * Adds something that a developer or a test may ask of the backend, each area from its own file.
 * `GET /control` shows the `help`: which record the command takes, and what for. What that record
 * doesn't name is refused, unless it ends in "...". A command that throws is answered with 400.
 */
export function onControl(name: string, help: string, run: Run): void {
  commands.set(name, { help, run });
}

/** A name that doesn't exist is a slip that nobody should miss. */
export function refuseUnknown(record: object, known: readonly string[]): void {
  const unknown = Object.keys(record).filter((name) => !known.includes(name));
  if (unknown.length > 0) {
    throw new Error(`Unknown: ${unknown.join(', ')}. Known: ${known.join(', ') || 'nothing'}`);
  }
}

/** Whoever leaves an option out may as well send null. */
export const isNone = (option: unknown): option is null | undefined =>
  option === undefined || option === null;

/** Text only takes the place of text, and so on; null stands for none. */
const fits = (old: unknown, next: unknown): boolean =>
  next === null || (old === null ? typeof next !== 'string' : typeof next === typeof old);

/** For commands that take new settings, or options in place of these. */
export function adjust<Settings extends object>(settings: Settings, changes: object): Settings {
  refuseUnknown(changes, Object.keys(settings));
  for (const [name, old] of Object.entries(settings)) {
    const next = (changes as Record<string, unknown>)[name];
    if (next !== undefined && !fits(old, next)) {
      const example = JSON.stringify({ [name]: old });
      throw new Error(`${name} can't be ${JSON.stringify(next)}, rather as in ${example}`);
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
/** Each ends the wait of one delayed call. */
const waits = new Set<() => void>();

function wait(ms: number): Promise<void> {
  return new Promise((done) => {
    const end = () => {
      clearTimeout(timer);
      waits.delete(end);
      done();
    };
    const timer = setTimeout(end, ms);
    waits.add(end);
  });
}

onControl(
  'fail',
  `{path, times, status, body, delay, late, drop}: the next call, or as many, whose path begins so,
as in "api/user/session", gets this HTTP status (500) and body after the delay in milliseconds.
{late: true} only delays it, {drop: true} cuts the connection.`,
  ({ body = { error: 'asked for' }, ...options }) => {
    const usual = { path: '', times: 1, status: 500, delay: 0, late: false, drop: false };
    const fault = adjust(usual, options);
    if (!(fault.status >= 200 && fault.status < 600)) {
      throw new Error(`No such status: ${fault.status}`);
    }
    faults.push({ ...fault, body, path: fault.path.replace(/^\/+/, '') });
  },
);
onControl('heal', 'Ends all that "fail" began; what it delays goes on at once.', () => {
  faults = [];
  for (const end of waits) {
    end();
  }
});
onControl(
  'clock',
  '{move}: moves the clock on by so many milliseconds; answers its time.',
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
  await wait(fault.delay);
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

/** No body is an empty record. */
async function readOptions({ req }: Context): Promise<Record<string, unknown>> {
  const text = await req.text();
  try {
    const options: unknown = JSON.parse(text || '{}');
    if (typeof options === 'object' && options !== null && !Array.isArray(options)) {
      return { ...options };
    }
  } catch {
    // Said below.
  }
  throw new Error(`Not a JSON record, as in {"mobile": "9876543210"}: ${text}`);
}

/** The help begins with them. */
function checkNames(options: object, help: string): void {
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
      checkNames(options, command.help);
      return context.json((await command.run(options, context)) ?? null);
    } catch (error) {
      console.error(error);
      return context.json({ error: error instanceof Error ? error.message : String(error) }, 400);
    }
  });
}

const USE = `POST /control/NAME with a JSON record. Here its names stand without the quotation marks
that JSON wants: {late: true} is sent as {"late": true}.`;

function listCommands(): string {
  const list = [...commands].sort(([a], [b]) => a.localeCompare(b));
  const texts = list.map(([name, { help }]) => `${name}\n  ${help.replaceAll('\n', '\n  ')}\n`);
  return [`${USE}\n`, ...texts].join('\n');
}
