/** Delivers recorded frames in place of a connection. */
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

const turns: (() => void)[] = [];

/** Runs what waits for the next turn of the loop on demand, so that no idle time is measured. */
class Turns {
  readonly port1: { onmessage?: () => void } = {};
  readonly port2 = { postMessage: () => void turns.push(() => this.port1.onmessage?.()) };
}

export function finishTurns(): void {
  for (let turn = turns.shift(); turn; turn = turns.shift()) {
    turn();
  }
}

/** Before any module that keeps one of them is first used. */
export function installMocks(): void {
  Object.assign(window, { WebSocket: Replay, MessageChannel: Turns });
}
