/*
 * Checks how the lobby socket module reacts to sessions that end or were never valid. Players sign
 * in through the control routes, and their phones are plain connection objects instead of real
 * sockets. Importing the socket module also registers the sign-out handler on which the first test
 * relies.
 */
import { MessageType } from '@app/protocol/lobby/vocabulary';
import { Hono } from 'hono';
import { openAccount } from '../accounts';
import { controlRoutes } from '../control';
import { closeSession, closeSessionsOf } from '../sessions';
import { addConnection, codec } from './connections';
import { searchOf, startSearch } from './matchmaking';
import { lobbySocket } from './socket';
import { findTemplate, type Template } from './templates';

// Timers of the global functions stand still, because no test here advances them.
jest.useFakeTimers();
const app = new Hono();
controlRoutes(app);

/**
 * Signs a player in on several phones and starts a search. Returns the player's id and the session
 * ids of the phones.
 */
async function startSearchOn(mobile: string, phones: { isConnected: boolean }[]) {
  const account = openAccount(mobile);
  const sids = await Promise.all(
    phones.map(async ({ isConnected }) => {
      const body = JSON.stringify({ mobile });
      const reply = await app.request('/control/signIn', { method: 'POST', body });
      const { sid } = await reply.json();
      // A phone that isn't connected still has a session, but the sign-out handler doesn't find it
      // among the open connections.
      if (isConnected) {
        const { userId } = account;
        const doNothing = () => {};
        addConnection({
          userId,
          sid,
          host: '',
          send: doNothing,
          onceArrived: doNothing,
          close: doNothing,
        });
      }
      return sid as string;
    }),
  );
  startSearch(account, findTemplate(5002) as Template);
  return { userId: account.userId, sids };
}

test('a search ends when the player has signed out on all connected phones', async () => {
  const offlinePlayer = await startSearchOn('9200000001', [{ isConnected: false }]);
  closeSessionsOf(offlinePlayer.userId);
  expect(searchOf(offlinePlayer.userId)).toBeUndefined();

  const onlinePlayer = await startSearchOn('9200000002', [
    { isConnected: true },
    { isConnected: true },
  ]);
  // `close` does nothing here, so both connections stay registered. The search goes on because the
  // second one still has a valid session.
  closeSession(onlinePlayer.sids[0] ?? '');
  expect(searchOf(onlinePlayer.userId)).toBeDefined();
  closeSessionsOf(onlinePlayer.userId);
  expect(searchOf(onlinePlayer.userId)).toBeUndefined();
});

test('an app without a valid session gets no status, and its socket is closed', () => {
  const socket = { on: jest.fn(), send: jest.fn(), close: jest.fn() };
  const request = { url: '/v2/lobby?connect.sid=old', headers: {} };
  lobbySocket(socket as never, request as never);
  // Picks the handler that `lobbySocket` registered for messages, to call it without a network.
  const [, onMessage] = socket.on.mock.calls.find(([event]) => event === 'message') ?? [];
  // The second argument marks the frame as binary; text frames are ignored.
  onMessage(codec.encode('schema.WSMessage', { type: MessageType.RECONN }), true);
  expect(socket.send).not.toHaveBeenCalled();
  // 4030 is the app's own code 1030 plus the offset of 3000.
  expect(socket.close).toHaveBeenCalledWith(4030);
});
