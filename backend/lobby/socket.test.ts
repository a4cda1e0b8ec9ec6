import { MessageType } from '@app/protocol/lobby/vocabulary';
import { Hono } from 'hono';
import { openAccount } from '../accounts';
import { controlRoutes } from '../control';
import { closeSession, closeSessionsOf } from '../sessions';
import { addConnection, codec } from './connections';
import { searchOf, startSearch } from './matchmaking';
import { lobbySocket } from './socket';
import { findTemplate, type Template } from './templates';

jest.useFakeTimers();
const app = new Hono();
controlRoutes(app);

/** Phones of one player who searches a battle; the answer are their sessions. */
async function search(mobile: string, phones: { isInTouch: boolean }[]) {
  const account = openAccount(mobile);
  const sids = await Promise.all(
    phones.map(async ({ isInTouch }) => {
      const body = JSON.stringify({ mobile });
      const reply = await app.request('/control/signIn', { method: 'POST', body });
      const { sid } = await reply.json();
      if (isInTouch) {
        const { userId } = account;
        const nothing = () => {};
        addConnection({
          userId,
          sid,
          host: '',
          send: nothing,
          onceArrived: nothing,
          close: nothing,
        });
      }
      return sid as string;
    }),
  );
  startSearch(account, findTemplate(5002) as Template);
  return { userId: account.userId, sids };
}

test('nobody pays for a search after signing out, in touch or not, on however many phones', async () => {
  const silent = await search('9200000001', [{ isInTouch: false }]);
  closeSessionsOf(silent.userId);
  expect(searchOf(silent.userId)).toBeUndefined();

  const busy = await search('9200000002', [{ isInTouch: true }, { isInTouch: true }]);
  closeSession(busy.sids[0] ?? '');
  expect(searchOf(busy.userId)).toBeDefined();
  closeSessionsOf(busy.userId);
  expect(searchOf(busy.userId)).toBeUndefined();
});

test('whose session has ended is not told that he has no game', () => {
  const socket = { on: jest.fn(), send: jest.fn(), close: jest.fn() };
  const request = { url: '/v2/lobby?connect.sid=old', headers: {} };
  lobbySocket(socket as never, request as never);
  const [, hear] = socket.on.mock.calls.find(([event]) => event === 'message') ?? [];
  hear(codec.encode('schema.WSMessage', { type: MessageType.RECONN }), true);
  expect(socket.send).not.toHaveBeenCalled();
  expect(socket.close).toHaveBeenCalledWith(4030);
});
