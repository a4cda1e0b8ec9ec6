import { backendOrigin } from '../network/backendOrigin';

/**
 * Stands behind the layers for outside services: their calls go to the backend's collector, where
 * development and tests read them. Callers leave out every secret.
 */
interface Call {
  channel: string;
  call: string;
  args: unknown[];
}

const GATHERING_TIME = 200;
const MAX_BATCH = 200;
const MAX_KEPT = 2000;

const waiting: Call[] = [];
let isSending = false;

export function collect(channel: string, call: string, ...args: unknown[]): void {
  // As they are now: the caller may go on changing its records.
  waiting.push({ channel, call, args: copy(args) });
  waiting.splice(0, waiting.length - MAX_KEPT);
  if (!isSending) {
    isSending = true;
    setTimeout(send, GATHERING_TIME);
  }
}

function copy(args: unknown[]): unknown[] {
  try {
    return JSON.parse(JSON.stringify(args));
  } catch {
    return ['(not to be written as JSON)'];
  }
}

/** One request at a time, so that the calls arrive in order. */
async function send(): Promise<void> {
  const batch = waiting.slice(0, MAX_BATCH);
  const isTaken = await post(batch);
  const last = batch.at(-1);
  if (isTaken && last) {
    // By the last one, since the oldest may have been dropped meanwhile.
    waiting.splice(0, waiting.indexOf(last) + 1);
  }
  if (isTaken && waiting.length > 0) {
    setTimeout(send, GATHERING_TIME);
  } else {
    // What was refused waits for the next call.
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
    // A backend without a collector would be sent the same calls for ever.
    return response.ok || response.status === 404;
  } catch {
    return false;
  }
}
