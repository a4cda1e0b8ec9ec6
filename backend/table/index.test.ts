/*
 * Tests who may take a seat and when a result counts as seen, first over real WebSockets against a
 * started backend, then through `takeSeat` with stub connections and a shifted clock. A player
 * leaving ends each game.
 */
import { decodeWSMessage, encodeWSMessage } from '@app/protocol/table/frames';
import { CLIENT_MSG_TYPE } from '@app/protocol/table/messageTypes';
import { WebSocket } from 'ws';
import { moveClock } from '../clock';
import { type Backend, startBackend } from '../server';
import { openTable, takeSeat } from './index';

let backend: Backend;

beforeAll(async () => {
  backend = await startBackend({ port: 0 });
});
afterAll(() => backend.close());

const next = <Answer>(socket: WebSocket, event: 'message' | 'close') =>
  new Promise<Answer>((done) => socket.once(event, done));

const seats = [1, 2].map((userId) => ({ userId, name: '', avatar: '' }));
const open = (battleId: string) =>
  openTable({ battleId, mode: 'turns', turns: 1, prizes: [] }, seats, () => {});

test('a seat only opens with its own URL, and a newer connection replaces the older one', async () => {
  const { urlOf, match } = open('77');
  const own = urlOf(1, new URL(backend.url).host);
  // Combines player 1's key with player 2's id. The key is compared with the one stored for that
  // id, so no seat opens.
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

test('a result counts as seen if the player is connected, has closed for good, or the table is deleted', () => {
  const { urlOf, match, hasSeenResult } = open('78');
  const sitDown = () => takeSeat(urlOf(1, 'host'), { send: () => {}, replaced: () => {} });
  const player = sitDown();
  // With two seats and no league, one departure ends the game, so player 1 now has a result to
  // see.
  match.leave(2);
  expect(hasSeenResult(1)).toBe(true);
  player?.closed();
  expect(hasSeenResult(1)).toBe(false);
  sitDown()?.closed(true);
  expect(hasSeenResult(1)).toBe(true);

  // Reconnecting and then dropping without a final close withdraws the earlier mark.
  sitDown()?.closed();
  expect(hasSeenResult(1)).toBe(false);
  // Two hours exceed the hour that results are kept, but old tables are only deleted when another
  // one opens, hence table 79.
  moveClock(2 * 60 * 60_000);
  open('79').match.leave(1);
  expect(hasSeenResult(1)).toBe(true);
});
