import { DeviceEventEmitter } from 'react-native';
import { openSocket } from './socket';

const mockOpen = new Set<number>();
const mockClosed: number[] = [];
let mockLast = 0;
// The phone's module knows a connection once it is open, and takes no notice of an earlier end.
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

test('a connection given up before it opens is closed when it does, and nobody hears of it', () => {
  const { default: WebSocket } = jest.requireActual('react-native/Libraries/WebSocket/WebSocket');
  Object.assign(globalThis, { WebSocket });
  const heard = jest.fn();
  const socket = openSocket('ws://table', {
    open: heard,
    message: heard,
    close: heard,
    error: heard,
  });
  socket.close(1030);
  socket.abandon();
  openOnPhone(mockLast);
  expect([mockClosed, mockOpen.size, heard.mock.calls]).toEqual([[4030], 0, []]);
});
