const waiting: (() => void)[] = [];
const channel = new MessageChannel();
channel.port1.onmessage = () => waiting.shift()?.();

/** Timers of hidden windows fire once a second at most; messages are not held up. */
export function runInNextTask(run: () => void): void {
  waiting.push(run);
  channel.port2.postMessage(null);
}
