const waiting: (() => void)[] = [];
const channel = new MessageChannel();
channel.port1.onmessage = () => waiting.shift()?.();

/**
 * Runs a function after the current code. Uses a message instead of a timer, because browsers delay the
 * timers of hidden windows by a second or more.
 */
export function runInNextTask(run: () => void): void {
  waiting.push(run);
  channel.port2.postMessage(null);
}
