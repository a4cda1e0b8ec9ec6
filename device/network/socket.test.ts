/*
 * Runs `openSocket` on React Native's own WebSocket class, above a mock of the native module. The
 * mock's `connect` only records the ID, and `openOnPhone` later emits the open event, so the test
 * decides when the connection opens.
 */
import { DeviceEventEmitter } from 'react-native';
import { openSocket } from './socket';

/**
 * Jest lifts the mock's factory above the imports and lets it use outer variables only if their
 * names begin with `mock`.
 */
const mockOpen = new Set<number>();
const mockClosed: number[] = [];
let mockLast = 0;
// Like the phone's module, `close` ignores connections that are not open yet.
jest.mock('react-native/Libraries/WebSocket/NativeWebSocketModule', () => ({
  __esModule: true,
  default: {
    connect(_url: string, _protocols: null, _options: object, id: number) {
      mockLast = id;
    },
    close(code: number, _reason: string, id: number) {
      if (mockOpen.delete(id)) {
        mockClosed.push(code);
      }
    },
  },
}));

function openOnPhone(id: number): void {
  mockOpen.add(id);
  DeviceEventEmitter.emit('websocketOpen', { id, protocol: '' });
}

test('a connection abandoned before it opens is closed once it opens, and calls no handler', () => {
  const { default: WebSocket } = jest.requireActual('react-native/Libraries/WebSocket/WebSocket');
  Object.assign(globalThis, { WebSocket });
  const handler = jest.fn();
  const socket = openSocket('ws://table', {
    open: handler,
    message: handler,
    close: handler,
    error: handler,
  });
  // The first code wins: 1030 is sent as 1030 + 3000 = 4030.
  socket.close(1030);
  socket.abandon();
  openOnPhone(mockLast);
  expect([mockClosed, mockOpen.size, handler.mock.calls]).toEqual([[4030], 0, []]);
});
