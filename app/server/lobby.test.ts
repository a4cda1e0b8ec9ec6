/** Tests the lobby code with the real local backend. Only phone modules and navigation are mocked. */

import { BASE_URL, WS_URL } from '@app/config/environment';
import { TimeSyncUtil } from '@app/connection/TimeSyncUtil';
import { MessageType } from '@app/protocol/lobby/vocabulary';
import { fetchGameDetail } from '@app/server/battles';
import { LobbyWebsocketManager } from '@app/server/LobbyWebsocketManager';
import { callJoinBattleApi, callLeaveBattleApi } from '@app/server/searchCalls';
import { lobbyHolder } from '@app/store/lobbyConnection';
import { rootStore, startWorkers } from '@app/store/rootStore';
import { showToast } from '@device/dialogs/toast';
import { backendOrigin } from '@device/network/backendOrigin';
import { getDeviceInfo } from '@device/phone/deviceInfo';
import { account } from '@platform/account/area';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { playerLifetime } from '@platform/core/lifetime';
import { KivoraPlatform } from '@platform/core/registry';
import { dataChanged } from '@platform/core/serverData';
import axios, { type InternalAxiosRequestConfig } from 'axios';
import { WebSocket } from 'ws';
import { type Backend, startBackend } from '../../backend/server';

const port = Number(backendOrigin.split(':').pop());
/**
 * The tests rely on this battle's fee of 10: the first one checks it, and the refund test expects
 * the balance to fall by that amount.
 */
const BATTLE = 5002;
/**
 * In milliseconds. It is the distance by which the clock test moves the server's time, and also a
 * ping interval too long to elapse during a test.
 */
const HOUR = 3_600_000;
const CLASSIC = 228;
// A port for this process only, because several checkouts may be tested at the same time.
jest.mock('@device/network/backendOrigin', () => ({
  backendOrigin: `http://localhost:${20_000 + (process.pid % 20_000)}`,
}));

jest.mock('@device/dialogs/toast');
jest.mock('expo-audio', () => ({ createAudioPlayer: jest.fn() }));

/**
 * The prefix `mock` is required: Jest rejects a hoisted mock factory that uses other outside
 * variables. It is an object so that `beforeAll` can fill in the cookie later, while the adapter
 * reads the current value for each request.
 */
const mockSession = { cookie: '' };
// The phone's build of axios works only on phones. The one for Node.js needs the session's cookie.
jest.mock('axios', () => {
  const node = jest.requireActual('../../node_modules/axios/dist/node/axios.cjs');
  const send = node.getAdapter('http');
  // Replaced before other modules receive axios, so instances that they create from the defaults
  // inherit this adapter too.
  node.defaults.adapter = (config: InternalAxiosRequestConfig) => {
    config.headers.set('Cookie', mockSession.cookie);
    return send(config);
  };
  return node;
});

/** Opens a connection to the lobby that sends a ping every `pingDuration` milliseconds. */
const connectEvery = (pingDuration: number) =>
  new LobbyWebsocketManager(`${WS_URL}?${mockSession.cookie}`, () => ({
    pingThreshold: 600,
    pingDuration,
    maxConsecutivePingMisses: 2,
    allowedConsecutivePingMisses: 1,
    socketAutoReconnInterval: 5000,
  }));

/**
 * The restart test assigns a new backend, so helpers read `backend.url` at each call, and
 * `afterAll` closes the latest one.
 */
let backend: Backend;
/**
 * Name of the current screen in the fake navigation below. Tests set it to choose where the player
 * is, and the app changes it through `resetRoot`.
 */
let route = 'Lobby';

/**
 * Changes the backend's behaviour for a test. An HTTP error rejects, as usual with axios, so a
 * failed preparation fails the test at that point.
 */
async function control(name: string, options: object) {
  return (await axios.post(`${backend.url}/${name}`, options)).data;
}

/**
 * Checks at once, then about every 10 ms. It gives up after 401 pauses, roughly 4 seconds, which
 * is below Jest's default limit of 5 seconds, so the error names the condition that was not met.
 */
async function until(holds: () => boolean): Promise<void> {
  for (let tries = 0; !holds(); tries++) {
    if (tries > 400) {
      throw new Error(`Timed out waiting until ${holds}`);
    }
    await new Promise((done) => setTimeout(done, 10));
  }
}

/**
 * Asks the backend instead of the store, so the result doesn't depend on whether the app has
 * already refreshed its own copy.
 */
async function totalBalance(): Promise<number> {
  const { data } = await axios.get(`${backend.url}/bfm/api/currentBalance`);
  return data.data.totBl;
}

/**
 * Functions, because each change of the store creates a new state, and a saved one would stay as
 * it was.
 */
const search = () => rootStore.getState().gameSearch;
const lobby = () => rootStore.getState().cashGame;

beforeAll(async () => {
  Object.assign(globalThis, { WebSocket });
  backend = await startBackend({ port });
  await control('control/matchmaking', { shortest: 100, computersAfter: 200 });
  const { sid } = await control('control/signIn', { mobile: '9000000001' });
  await control('control/location', { mobile: '9000000001', state: 'Maharashtra' });
  // Has to be set before `connectEvery` runs, because that copies the cookie into the query of the
  // socket's URL.
  mockSession.cookie = `connect.sid=${sid}`;
  const { platformConfig } = KivoraPlatform;
  KivoraPlatform.initialize({
    ...platformConfig,
    appTypeMapping: { [getDeviceInfo().bundleId]: { appType: 'rara_paid', appTypeId: 12 } },
    urls: { ...platformConfig.urls, BASE_URL },
  });
  // Contains just the parts of the navigation that these tests need. `resetRoot` notes the first
  // route's name, which is how a test sees that the app has opened another screen.
  KivoraPlatform.setNavigationRef({
    current: {
      isReady: () => true,
      getCurrentRoute: () => ({ name: route }),
      getRootState: () => ({ routes: [] }),
      resetRoot: ({ routes: [first] }: { routes: { name: string }[] }) => {
        route = first?.name ?? '';
      },
    },
  } as never);
  // Started before the connection, so that the workers already run when its first messages arrive.
  startWorkers(account.workers ?? []);
  lobbyHolder.lobbyConnection = connectEvery(100);
});

afterAll(async () => {
  // Disposed before the backend closes, because the app reconnects when it loses the backend, as
  // the last test shows.
  lobbyHolder.lobbyConnection?.disposeWS();
  // Otherwise the app keeps requesting the balance from the closed backend.
  playerLifetime.end();
  await backend.close();
});

test('the lobby loads the battles and the number of online players', async () => {
  await until(() => lobby().onlinePlayerCount > 0 && lobby().battleIdMap.length > 0);
  expect(lobby().battles[BATTLE]).toMatchObject({ entryValue: 10, winnerPrizeAmount: 18 });
});

test('the app uses the server’s clock', async () => {
  await control('control/clock', { move: HOUR });
  // Makes the app measure the server's time again. The wait below accepts an offset of 3,600,040
  // ms, for example, since that is only 40 ms off.
  TimeSyncUtil.onForeground();
  // On a busy machine the first reply may be slow. A faster one then corrects the time.
  await until(() => Math.abs(TimeSyncUtil.getCurrentTime() - Date.now() - HOUR) < 100);
});

test('a damaged list of battles leads to an error message, and the old battles stay', async () => {
  const { battles } = lobby();
  await control('control/binaryReply', { broken: true });
  // Resolves even though the reply can't be read. The failure is visible only in the store.
  await fetchGameDetail(CLASSIC);
  expect(lobby()).toMatchObject({ battles, isLoading: false });
  expect(lobby().errorMessage).not.toBe('');
});

test('a list of battles that arrives after a newer one is ignored', async () => {
  await control('control/fail', { path: 'api/allgames', late: true, delay: 100 });
  // Not awaited yet, so that the second request can overtake it.
  const slow = fetchGameDetail(CLASSIC);
  // Replaces the slow request.
  dataChanged('connection');
  await fetchGameDetail(CLASSIC);
  const { battles } = lobby();
  // Changes the server's list while the slow request is still open.
  await control('control/battles', { extra: [{ battleID: 1 }] });
  await slow;
  // `toBe` compares identity, so the test would fail even if the late reply stored an equal list
  // again.
  expect(lobby().battles).toBe(battles);
});

/**
 * The default is evaluated at each call, so it is the current connection. Without a connection,
 * the promise never settles, and the test runs into Jest's time limit.
 */
const isAlive = (connection = lobbyHolder.lobbyConnection) =>
  new Promise((answer) => connection?.checkIfAlive(answer));

test('a connection check that starts before the connection is open succeeds once it is', async () => {
  // Checked immediately after its creation, when the socket can't be open yet. With an hour
  // between pings, no regular ping can help the check to succeed.
  const connection = connectEvery(HOUR);
  expect(await isAlive(connection)).toBe(true);
  connection.disposeWS();
});

/**
 * Has no limit of its own, so Jest's time limit ends a wait that is in vain. `until` doesn't fit
 * here, because its condition can't be asynchronous.
 */
async function untilConnectionCheckReturns(expected = true): Promise<void> {
  while ((await isAlive()) !== expected) {
    await new Promise((done) => setTimeout(done, 10));
  }
}

test('the connection check fails while pings get no reply, and succeeds after that', async () => {
  await control('control/lobbySocket', { pingDelay: -1 });
  // The reply to an earlier ping may still arrive.
  await untilConnectionCheckReturns(false);
  expect(await isAlive()).toBe(false);
  // Also restores the replies for the tests that follow.
  await control('control/lobbySocket', { pingDelay: 20 });
  await untilConnectionCheckReturns();
});

test('a connection check reconnects after the server has closed with NO_RECONN', async () => {
  await untilConnectionCheckReturns();
  const connection = lobbyHolder.lobbyConnection;
  await control('control/closeLobby', { code: 1030 });
  // Shows that the close has reached the app. Without this wait, the old socket might still answer
  // the check, and nothing would have reconnected.
  await until(() => connection?.getP99() === undefined);
  expect(await isAlive()).toBe(true);
});

test('a damaged message is ignored, and the next one is handled', async () => {
  const before = lobby().onlinePlayerCount;
  // An ONLINE_COUNT_RESPONSE that ends in the middle of its number.
  await control('control/push', { bytes: [24, 11, 34, 2, 8, 0x80] });
  // Arrives after the damaged message on the same socket, so that one has been dealt with by then.
  // The number differs from the current one, so the old value can't satisfy the wait.
  await control('control/push', {
    type: MessageType.ONLINE_COUNT_RESPONSE,
    name: 'OnlineCountResponse',
    payload: { onlinePlayerCount: before + 7 },
  });
  await until(() => lobby().onlinePlayerCount === before + 7);
});

test('a notification about an impossible prize is ignored', async () => {
  const heard = jest.fn();
  const stop = uiEventEmitter.on(EM_UI_EVENTS.IN_APP_NOTIFICATION, heard);
  // The only valid prize comes last. Once it is heard, the four before it have been handled, so a
  // single call proves that they were ignored.
  for (const userTotalRewards of [-1e300, Number.NaN, 0, 1e300, 250.5]) {
    await control('control/push', {
      type: MessageType.IN_APP_NOTIFICATION_RESPONSE,
      name: 'InAppNotificationResponse',
      payload: {
        notificationType: 'LeaderboardWinner',
        meta: { LeaderboardWinner: { userTotalRewards } },
      },
    });
  }
  await until(() => heard.mock.calls.length > 0);
  stop();
  expect(heard.mock.calls).toMatchObject([
    [{ meta: { LeaderboardWinner: { userTotalRewards: 250.5 } } }],
  ]);
});

test.each([1031, 1032, 1033, 1034, 1035, 1036, 1037, 1038, 1040, 1090])(
  'a join that is refused with %i opens the lobby with the server’s message',
  async (statusCode) => {
    // Starts on another screen than the expected one, so that only the refusal can lead to
    // `GameDetails`.
    route = 'GameSearch';
    // Different for each code, so the toast of the previous case can't satisfy the check.
    const message = `Refused with ${statusCode}`;
    await control('control/joinStatus', { statusCode, message });
    await callJoinBattleApi(BATTLE, 300);
    expect(showToast).toHaveBeenLastCalledWith(message, expect.anything());
    expect(route).toBe('GameDetails');
  },
);

test('a join that is refused because of another search reconnects and keeps the search screen open', async () => {
  route = 'GameSearch';
  const { lobbyConnection } = lobbyHolder;
  // The spy still calls the real method, so the shared connection does reconnect.
  const reconnect = jest.spyOn(lobbyConnection as LobbyWebsocketManager, 'reconnectWS');
  await control('control/joinStatus', { statusCode: 1039, data: { templateId: '1' } });
  await callJoinBattleApi(BATTLE, 300);
  expect([route, reconnect.mock.calls.length]).toEqual(['GameSearch', 1]);
  reconnect.mockRestore();
});

// Only the first reply has a message of its own. The other two lead to the app's general text.
test.each([
  ['status code 1090', { data: { statusCode: 1090, message: 'Too late' } }, 'Too late'],
  [
    'errors in the status',
    { status: { errors: [{ code: 400 }] } },
    'Game leave failed. Please try again.',
  ],
  ['the field err', { err: true }, 'Game leave failed. Please try again.'],
])('a leave that is refused with %s keeps the search, and shows why', async (_, reply, text) => {
  await control('control/reply', { call: 'battleLeave', reply });
  // True means that the search goes on. The refund test below gets false from a leave that
  // succeeds.
  expect(await callLeaveBattleApi(BATTLE, 300)).toBe(true);
  expect(showToast).toHaveBeenLastCalledWith(text, expect.anything());
});

test('a leave refunds the fee, and the next search finds a match', async () => {
  route = 'Lobby';
  // A minute is far longer than this test takes, so no computer player can turn the search into a
  // match before the player leaves.
  await control('control/matchmaking', { shortest: 100, computersAfter: 60_000 });
  const before = await totalBalance();
  await callJoinBattleApi(BATTLE, 300);
  await until(() => search().status === 'SEARCHING');
  expect(route).toBe('GameSearch');
  // With 500 at the start, for example, this is 490, and the leave brings it back to 500.
  expect(await totalBalance()).toBe(before - 10);
  expect(await callLeaveBattleApi(BATTLE, 300)).toBe(false);
  await until(() => search().status === 'IDLE');
  expect(await totalBalance()).toBe(before);

  await control('control/matchmaking', { computersAfter: 100 });
  await callJoinBattleApi(BATTLE, 300);
  await until(() => search().status === 'MATCH_FOUND');
  expect(search().gameState.players).toHaveLength(2);
  expect(search().gameState.battleURL).toMatch(
    /^ws:\/\/localhost:\d+\/table\?.*__g_key_\d+_.*&playerId=/,
  );
  // Once a match is found, leaving is no longer possible, so the game is kept.
  expect(await callLeaveBattleApi(BATTLE, 300)).toBe(true);
});

test('the app reconnects after a restart of the backend, and loads online count and balance', async () => {
  // Makes sure that the connection works first, so that the restart is what interrupts it.
  await untilConnectionCheckReturns();
  route = 'Lobby';
  await backend.close();
  // Removes the old number, so that a number above 0 has to come from the restarted backend.
  rootStore.dispatch({ type: 'UPDATE_ONLINE_PLAYER_COUNT', payload: { onlinePlayerCount: 0 } });
  backend = await startBackend({ port });
  await until(() => lobby().onlinePlayerCount > 0);
  await until(() => rootStore.getState().profileStore.balanceFetched);
});
