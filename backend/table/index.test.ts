import { decodeWSMessage, encodeWSMessage } from '@app/gametable/protocol/frames';
import { CLIENT_MSG_TYPE } from '@app/protocol/table/messageTypes';
import { WebSocket } from 'ws';
import { type Backend, startBackend } from '../server';
import { openTable } from './index';

let backend: Backend;

beforeAll(async () => {
  backend = await startBackend({ port: 0 });
});
afterAll(() => backend.close());

const next = <Answer>(socket: WebSocket, event: 'message' | 'close') =>
  new Promise<Answer>((done) => socket.once(event, done));

test('a seat opens with its own key only, and for its newest connection', async () => {
  const seats = [1, 2].map((userId) => ({ userId, name: '', avatar: '' }));
  const { address, match } = openTable(
    { battleId: '77', mode: 'turns', turns: 1, prizes: [] },
    seats,
    () => {},
  );
  const own = address(1, new URL(backend.url).host);
  const thief = new WebSocket(own.replace('playerId=1', 'playerId=2'));
  expect(await next(thief, 'close')).toBe(1008);

  const first = new WebSocket(own);
  const { message } = decodeWSMessage(new Uint8Array(await next<Buffer>(first, 'message')));
  expect(message).toMatchObject({ gameState: 0, playerInfo: { playerId: 1 } });
  const second = new WebSocket(own);
  second.on('open', () => second.send(encodeWSMessage({}, CLIENT_MSG_TYPE.ClientReady, 'id')));
  expect(await next(first, 'close')).toBe(4030);
  second.close();
  match.leave(1);
});
