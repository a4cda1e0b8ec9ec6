/*
 * Takes in the calls that apps report by POST, and lets control commands list or clear them. Both
 * sides share one log, so a listing shows only reports that were accepted.
 */
import type { Hono } from 'hono';
import { isNone, onControl } from './control';
import { RecentLog } from './recentLog';

/**
 * A call that the app made to an external service, such as analytics, as reported by its device
 * layer.
 */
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
    // Unreadable JSON becomes null, which isCall rejects, so it gets the same 400 as a malformed
    // call.
    const sent: unknown = await context.req.json().catch(() => null);
    const calls = Array.isArray(sent) ? sent : [sent];
    // One malformed call rejects the whole batch before anything is stored. An empty array passes
    // and gets 204.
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
  '{channel}: returns the calls to external services that apps have reported, of one channel or all.',
  ({ channel }) => collected.values.filter((call) => isNone(channel) || call.channel === channel),
);
onControl('forgetCollected', 'Clears the list that "collected" returns.', () => collected.clear());
