import type { Hono } from 'hono';
import { isNone, onControl } from './control';
import { RecentLog } from './recentLog';

/** One call that the app made to an outside service, as its device layer reports it. */
interface CollectedCall {
  channel: string;
  call: string;
  args: unknown[];
}

const collected = new RecentLog<CollectedCall>();

function isCall(value: unknown): value is CollectedCall {
  const call = value as Partial<CollectedCall> | null;
  return typeof call?.channel === 'string' && typeof call.call === 'string';
}

export function collectorRoutes(app: Hono): void {
  app.post('/collector', async (context) => {
    const sent: unknown = await context.req.json().catch(() => null);
    const calls = Array.isArray(sent) ? sent : [sent];
    if (!calls.every(isCall)) {
      return context.body(null, 400);
    }
    for (const call of calls) {
      collected.add(call);
    }
    return context.body(null, 204);
  });
}

onControl(
  'collected',
  '{channel}: the calls to outside services that the app has reported, of one channel or all.',
  ({ channel }) => collected.values.filter((call) => isNone(channel) || call.channel === channel),
);
onControl('forgetCollected', 'Empties the list of "collected".', () => collected.clear());
