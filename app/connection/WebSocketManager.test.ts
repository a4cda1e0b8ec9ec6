/*
 * Drives the manager through a fake socket and fake timers, so that a test decides when a
 * connection opens, closes or hangs. The manager connects in its constructor, hence each test
 * starts with one socket that is still connecting. The results are the number of sockets created
 * and the order of the events that the handlers saw.
 */
import { WebSocketManager } from './WebSocketManager';

jest.mock('@app/config/analytics');

/** Fake WebSocket. The test opens and closes it in place of the server. */
class FakeSocket {
  static OPEN = 1;
  static all: FakeSocket[] = [];
  static get last(): FakeSocket {
    return FakeSocket.all[FakeSocket.all.length - 1] as FakeSocket;
  }
  readyState = 0;
  closedWith: (number | undefined)[] = [];
  sent: Uint8Array[] = [];
  onopen?: (event: object) => void;
  onclose?: (event: { code: number }) => void;
  constructor() {
    FakeSocket.all.push(this);
  }
  send(data: Uint8Array) {
    this.sent.push(data);
  }
  close(code?: number) {
    // Real sockets also throw for codes other than 1000 and 3000 to 4999, so passing on 1030
    // unchanged would fail here.
    if (code && code !== 1000 && code < 3000) {
      throw new Error(`Close code ${code} is not allowed`);
    }
    this.closedWith.push(code);
  }
  open() {
    this.readyState = FakeSocket.OPEN;
    this.onopen?.({});
  }
  closeFromServer(code: number) {
    this.readyState = 3;
    this.onclose?.({ code });
  }
}

let manager: WebSocketManager;
let events: unknown[];

beforeEach(() => {
  jest.useFakeTimers();
  Object.assign(globalThis, { WebSocket: FakeSocket });
  FakeSocket.all = [];
  events = [];
  manager = new WebSocketManager('GAME_LOBBY', 'ws://server', { write: jest.fn() }, 5000);
  manager.onOpen(() => events.push('open'));
  manager.onClose(({ code }) => events.push(code));
});

afterEach(() => manager.cleanup());

test('a closed connection is replaced after 1 s, and data sent in between is dropped', () => {
  FakeSocket.last.open();
  FakeSocket.last.closeFromServer(1006);
  manager.send(new Uint8Array([1]));
  jest.advanceTimersByTime(999);
  expect(FakeSocket.all).toHaveLength(1);
  jest.advanceTimersByTime(1);
  FakeSocket.last.open();
  manager.send(new Uint8Array([2]));
  expect(FakeSocket.all.map(({ sent }) => sent.length)).toEqual([0, 1]);
  expect(events).toEqual(['open', 1006, 'open']);
});

test('an attempt that hangs for 5 s is replaced, unless the close handler calls cleanup', () => {
  jest.advanceTimersByTime(5000);
  expect([FakeSocket.all.length, events]).toEqual([2, [1060]]);
  // The second attempt times out at 10 s. Its handler then clears the manager's socket, so no
  // third attempt starts.
  manager.onClose(() => manager.cleanup());
  jest.advanceTimersByTime(60_000);
  expect(FakeSocket.all).toHaveLength(2);
});

test('an interval of 0 does not replace an attempt before it can succeed', () => {
  manager.cleanup();
  manager = new WebSocketManager('GAME_LOBBY', 'ws://server', { write: jest.fn() }, 0);
  jest.advanceTimersByTime(4000);
  // One socket is from `beforeEach`, the other from this manager, whose default interval has not
  // yet run out.
  expect(FakeSocket.all).toHaveLength(2);
});

test('close code 1030 is sent as 4030, and no new connection follows', () => {
  FakeSocket.last.open();
  manager.close(1030);
  expect(FakeSocket.last.closedWith).toEqual([4030]);
  FakeSocket.last.closeFromServer(4030);
  jest.advanceTimersByTime(60_000);
  manager.closeAndStartNew();
  // The close ran `cleanup`, which removed the close handler before its turn and makes
  // `closeAndStartNew` do nothing.
  expect([FakeSocket.all.length, events]).toEqual([1, ['open']]);
});

test('a pending reconnection does not replace a newer connection', () => {
  FakeSocket.last.closeFromServer(1006);
  // Cancels the reconnection due after 1 s, which would otherwise abandon the open socket.
  manager.closeAndStartNew();
  FakeSocket.last.open();
  jest.advanceTimersByTime(60_000);
  expect(FakeSocket.all).toHaveLength(2);
});
