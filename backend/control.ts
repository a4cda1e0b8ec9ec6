import type { Context, Hono, MiddlewareHandler } from 'hono';
import { moveClock, now } from './clock';

/** Takes the JSON record that came with the call; what it returns is the answer. */
type Run = (options: Record<string, unknown>, context: Context) => unknown;

const commands = new Map<string, { help: string; run: Run }>();

/**
 * Adds something that a developer or a test may ask of the backend, each area from its own file.
 * `GET /control` shows the `help`: which record the command takes, and what for.
 */
export function onControl(name: string, help: string, run: Run): void {
  commands.set(name, { help, run });
}

/** For commands that take new settings. One that doesn't exist is a slip that nobody should miss. */
export function adjust<Settings extends object>(settings: Settings, changes: object): Settings {
  const unknown = Object.keys(changes).filter((name) => !(name in settings));
  if (unknown.length > 0) {
    throw new Error(`No such setting: ${unknown.join(', ')}`);
  }
  return Object.assign(settings, changes);
}

interface Fault {
  path: string;
  times: number;
  status: number;
  body?: unknown;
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
  ({ path = '', times = 1, status = 500, body, delay = 0, late, drop }) => {
    faults.push({
      path: String(path),
      times: Number(times),
      status: Number(status),
      body,
      delay: Number(delay),
      late: late === true,
      drop: drop === true,
    });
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
  ({ move = 0 }) => {
    moveClock(Number(move));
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
  return new Response(JSON.stringify(fault.body ?? { error: 'asked for' }), {
    status: fault.status,
    headers,
  });
};

export function controlRoutes(app: Hono): void {
  app.get('/control', (context) => context.text(listCommands()));
  app.post('/control/:name', async (context) => {
    const command = commands.get(context.req.param('name'));
    if (!command) {
      return context.json({ error: 'No such command: GET /control lists them' }, 404);
    }
    const options = await context.req.json().catch(() => ({}));
    try {
      return context.json((await command.run(options, context)) ?? null);
    } catch (error) {
      console.error(error);
      return context.json({ error: String(error) }, 400);
    }
  });
}

function listCommands(): string {
  const list = [...commands].sort(([a], [b]) => a.localeCompare(b));
  const texts = list.map(([name, { help }]) => `${name}\n  ${help.replaceAll('\n', '\n  ')}\n`);
  return ['POST /control/NAME with a JSON record:\n', ...texts].join('\n');
}
