import type { IncomingMessage, Server } from 'node:http';
import type { Socket } from 'node:net';
import { resolve } from 'node:path';
import { serve } from '@hono/node-server';
import { Hono } from 'hono';
import { type WebSocket, WebSocketServer } from 'ws';
import { absoluteUrls } from './absoluteUrls';
import { authRoutes } from './auth';
import { appRoutes } from './builtApp';
import { bundlerRoutes, passSocketOn } from './bundler';
import { collectorRoutes } from './collector';
import { configurationRoutes } from './configuration';
import { adjust, controlRoutes, faultInjection, onControl } from './control';
import { kycRoutes } from './kyc/routes';
import { limitBodies, MAX_FRAME_BYTES, requireJsonBody } from './requestLimits';
// Imported only to register the `endGame` command.
import './lobby/endGame';
import { externalServiceRoutes } from './externalServices';
import { leagueRoutes } from './leagues/routes';
import { lobbyRoutes } from './lobby/routes';
import { lobbySocket } from './lobby/socket';
import { locationRoutes } from './location';
import { missionRoutes } from './missions/routes';
import { myGamesRoutes } from './myGames';
import { noticeRoutes } from './notices';
import { phoneRoute } from './phonePage';
import { profileRoutes } from './profile';
import { promotionRoutes } from './promotions/routes';
import { referralRoutes } from './referral/routes';
import { reinvestmentRoutes } from './reinvestment';
import { tableSocket } from './table';
import { logRoutes } from './table/logs';
import { taxRoutes } from './taxes';
import { packageRoutes } from './updates/packages';
import { releasePage, releaseRoutes } from './updates/releases';
import { storeRoutes } from './updates/store';

export interface Backend {
  url: string;
  close(): Promise<void>;
}

/** By default only this computer can connect, because `/control` gives access to every account. */
const LOCAL_HOST = '127.0.0.1';

interface Options {
  port: number;
  /**
   * Network address to listen on. "0.0.0.0" lets other devices in the network connect, such as a
   * phone.
   */
  host?: string;
  /** Folder of the built app. Tests that only call the backend need none. */
  web?: string;
  /** URL of the bundler. In development it serves the app instead of `web`. */
  bundler?: string;
}

type Accept = (socket: WebSocket, request: IncomingMessage) => void;

const socketRoutes: Record<string, Accept> = {
  '/lobby': lobbySocket,
  '/v2/lobby': lobbySocket,
  '/table': tableSocket,
};

export async function startBackend({
  port,
  host = LOCAL_HOST,
  web,
  bundler,
}: Options): Promise<Backend> {
  const app = new Hono({ getPath: singleSlashes });
  app.use(limitBodies, requireJsonBody, faultInjection);
  // The app measures its connection with this request, and counts a latency of 0 ms as offline.
  app.get('/reachable', async (context) => {
    await new Promise((done) => setTimeout(done, 5));
    return context.body(null, 204);
  });
  controlRoutes(app);
  app.use(absoluteUrls);
  collectorRoutes(app);
  authRoutes(app);
  profileRoutes(app);
  locationRoutes(app);
  leagueRoutes(app);
  lobbyRoutes(app);
  myGamesRoutes(app);
  reinvestmentRoutes(app);
  taxRoutes(app);
  logRoutes(app);
  promotionRoutes(app);
  referralRoutes(app);
  missionRoutes(app);
  configurationRoutes(app);
  noticeRoutes(app);
  externalServiceRoutes(app);
  packageRoutes(app);
  releaseRoutes(app, web);
  storeRoutes(app);
  kycRoutes(app);
  phoneRoute(app);
  if (bundler) {
    bundlerRoutes(app, bundler);
  } else if (web) {
    appRoutes(app, resolve(web), releasePage);
  }

  const server = await listen(app, port, host);
  acceptSockets(server, bundler);
  const tracker = trackConnections(server);
  const address = server.address();
  const actualPort = typeof address === 'object' && address ? address.port : port;
  return {
    url: `http://localhost:${actualPort}`,
    close: () =>
      new Promise((done) => {
        server.close(() => done());
        tracker.cut();
      }),
  };
}

/** Returns the path of a request without double slashes, which some URLs of the app contain. */
function singleSlashes(request: Request): string {
  return new URL(request.url).pathname.replace(/\/{2,}/g, '/');
}

function listen(app: Hono, port: number, hostname: string): Promise<Server> {
  return new Promise((done, failed) => {
    const server = serve({ fetch: app.fetch, port, hostname }, () => done(server as Server));
    server.once('error', failed);
    // Keeps idle connections open. If one were closed just when a browser reuses it, the page would
    // not load.
    (server as Server).keepAliveTimeout = 0;
  });
}

/**
 * Closes a socket after an error, such as an invalid frame. Without a handler the error would end
 * the process.
 */
function withErrorHandler(socket: WebSocket): WebSocket {
  return socket.on('error', () => socket.terminate());
}

function acceptSockets(server: Server, bundler?: string): void {
  const sockets = new WebSocketServer({ noServer: true, maxPayload: MAX_FRAME_BYTES });
  server.on('upgrade', (request, connection, head) => {
    connection.on('error', () => connection.destroy());
    const [path = ''] = (request.url ?? '').split('?');
    const accept = socketRoutes[path];
    if (!accept) {
      if (bundler) {
        passSocketOn(bundler, request, connection, head);
      } else if (path === '/hot' || path === '/message') {
        // Development bundles connect here for live reload, and reload the page for ever if they
        // are refused.
        sockets.handleUpgrade(request, connection, head, withErrorHandler);
      } else {
        connection.destroy();
      }
      return;
    }
    sockets.handleUpgrade(request, connection, head, (socket) =>
      accept(withErrorHandler(socket), request),
    );
  });
}

function trackConnections(server: Server): { cut(): void } {
  const open = new Set<Socket>();
  let isDown = false;
  const cut = () => {
    for (const connection of open) {
      connection.destroy();
    }
  };
  server.on('connection', (connection) => {
    if (isDown) {
      connection.destroy();
      return;
    }
    open.add(connection);
    connection.on('close', () => open.delete(connection));
  });
  const help = '{ms}: closes all connections and refuses new ones for so many milliseconds (5000).';
  onControl('outage', help, (options) => {
    const { ms } = adjust({ ms: 5000 }, options);
    isDown = true;
    // The reply to this command has to be sent first.
    setTimeout(cut, 20);
    setTimeout(() => {
      isDown = false;
    }, ms);
  });
  return { cut };
}
