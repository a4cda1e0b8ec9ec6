/**
 * Sends the calls to external services (analytics, payments, crash reports …) to the backend's
 * collector, where developers and tests can read them. The SDKs of these services can't be used here.
 *
 * Calls are sent in order: they wait in a list, and only one request runs at a time. If a request
 * fails, its calls stay in the list and are sent again with the next call. If more than `MAX_KEPT`
 * calls wait, the oldest are dropped. The calls must not contain secrets.
 */
import { backendOrigin } from '../network/backendOrigin';

interface Call {
  channel: string;
  call: string;
  args: unknown[];
}

const BATCH_DELAY_MS = 200;
const MAX_BATCH = 200;
const MAX_KEPT = 2000;

const waiting: Call[] = [];
let isSending = false;

export function collect(channel: string, call: string, ...args: unknown[]): void {
  // Copies the arguments, because the caller may change them later.
  waiting.push({ channel, call, args: copy(args) });
  waiting.splice(0, waiting.length - MAX_KEPT);
  if (!isSending) {
    isSending = true;
    setTimeout(send, BATCH_DELAY_MS);
  }
}

function copy(args: unknown[]): unknown[] {
  try {
    return JSON.parse(JSON.stringify(args));
  } catch {
    return ['(not to be written as JSON)'];
  }
}

async function send(): Promise<void> {
  const batch = waiting.slice(0, MAX_BATCH);
  const isSent = await post(batch);
  const last = batch.at(-1);
  if (isSent && last) {
    // Removes all calls up to the last one sent. Counting them would be wrong if `collect` has dropped old
    // calls in the meantime.
    waiting.splice(0, waiting.indexOf(last) + 1);
  }
  if (isSent && waiting.length > 0) {
    setTimeout(send, BATCH_DELAY_MS);
  } else {
    // After a failure the calls wait until `collect` is called again.
    isSending = false;
  }
}

async function post(batch: Call[]): Promise<boolean> {
  try {
    const response = await fetch(`${backendOrigin}/collector`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(batch),
      keepalive: true,
    });
    // 404 counts as sent: a backend without a collector would get the same calls for ever.
    return response.ok || response.status === 404;
  } catch {
    return false;
  }
}
