import type { Hono, MiddlewareHandler } from 'hono';
import { moveClock, now } from './now';

/** What a developer or a test may ask of the backend: `POST /control/NAME` with a JSON record. */
type Command = (options: Record<string, unknown>) => unknown;

const commands = new Map<string, Command>();

/** Each area adds its own commands, from its own file. */
export function onControl(name: string, command: Command): void {
  commands.set(name, command);
}

interface Fault {
  /** Start of the path after the first "/", for example `api/user/session`. */
  path: string;
  times: number;
  /** HTTP status; 500 unless asked otherwise, since others mean things to the app. */
  status: number;
  /** Answered in place of the error page. */
  body?: unknown;
  delay: number;
  /** Only late: after the delay the call goes on as usual. */
  late: boolean;
  /** The connection is cut without an answer. */
  drop: boolean;
}

let faults: Fault[] = [];

onControl('fail', (options) => {
  faults.push({
    path: String(options.path ?? ''),
    times: Number(options.times ?? 1),
    status: Number(options.status ?? 500),
    body: options.body,
    delay: Number(options.delay ?? 0),
    late: options.late === true,
    drop: options.drop === true,
  });
});
onControl('heal', () => {
  faults = [];
});
onControl('clock', ({ move }) => {
  moveClock(Number(move ?? 0));
  return now();
});
onControl('commands', () => [...commands.keys()]);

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
  await new Promise((resolve) => setTimeout(resolve, fault.delay));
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
  app.post('/control/:name', async (context) => {
    const command = commands.get(context.req.param('name'));
    if (!command) {
      return context.json({ error: `Known commands: ${[...commands.keys()].join(', ')}` }, 404);
    }
    const options = await context.req.json().catch(() => ({}));
    return context.json((await command(options)) ?? null);
  });
}
