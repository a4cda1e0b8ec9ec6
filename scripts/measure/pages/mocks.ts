/**
 * Replaces `WebSocket`. The measurement calls `onmessage` of the last one with recorded messages.
 */
export class Replay {
  static readonly OPEN = 1;
  static last: Replay | undefined;
  readonly readyState = Replay.OPEN;
  onmessage?: (event: { data: ArrayBuffer }) => void;
  constructor() {
    Replay.last = this;
  }
  send() {}
  close() {}
}

const tasks: (() => void)[] = [];

/**
 * Replaces `MessageChannel`, by which the app puts work off until its next task. This one runs the
 * work when `runPendingTasks` is called, so that no idle time is measured.
 */
class TaskChannel {
  readonly port1: { onmessage?: () => void } = {};
  readonly port2 = { postMessage: () => void tasks.push(() => this.port1.onmessage?.()) };
}

export function runPendingTasks(): void {
  for (let task = tasks.shift(); task; task = tasks.shift()) {
    task();
  }
}

/**
 * Call this before the first use of any app code. Modules load at their first use, and the module
 * that needs a channel creates it then.
 */
export function installMocks(): void {
  Object.assign(window, { WebSocket: Replay, MessageChannel: TaskChannel });
}
