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
// Only adds a command.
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

/** `/control` opens every account, so nobody else in the network may reach it unasked. */
const ONLY_HERE = '127.0.0.1';

interface Options {
  port: number;
  /** The address to listen on, for a phone in the same network: "0.0.0.0" is every one. */
  host?: string;
  /** Folder of the built app; none for tests that only talk to the backend. */
  web?: string;
  /** Address of the bundler in development; it serves the app in place of `web`. */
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
  host = ONLY_HERE,
  web,
  bundler,
}: Options): Promise<Backend> {
  const app = new Hono({ getPath: singleSlashes });
  app.use(limitBodies, requireJsonBody, faultInjection);
  // The app asks here whether it is online. An answer within the same millisecond counts as none.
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
  const connections = trackConnections(server);
  const address = server.address();
  const actualPort = typeof address === 'object' && address ? address.port : port;
  return {
    url: `http://localhost:${actualPort}`,
    close: () =>
      new Promise((done) => {
        server.close(() => done());
        connections.cut();
      }),
  };
}

/** Some addresses of the app carry a doubled slash. */
function singleSlashes(request: Request): string {
  return new URL(request.url).pathname.replace(/\/{2,}/g, '/');
}

function listen(app: Hono, port: number, hostname: string): Promise<Server> {
  return new Promise((done, failed) => {
    const server = serve({ fetch: app.fetch, port, hostname }, () => done(server as Server));
    server.once('error', failed);
    // Browsers use a resting line again; closed under their hands, it would fail a page's loading.
    (server as Server).keepAliveTimeout = 0;
  });
}

/** An error that nobody listens to, such as one bad frame, would end the whole backend. */
function guarded(socket: WebSocket): WebSocket {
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
        // A built development bundle looks for changes here; refused, it reloads its page for ever.
        sockets.handleUpgrade(request, connection, head, guarded);
      } else {
        connection.destroy();
      }
      return;
    }
    sockets.handleUpgrade(request, connection, head, (socket) => accept(guarded(socket), request));
  });
}

function trackConnections(server: Server): { cut(): void } {
  const open = new Set<Socket>();
  let down = false;
  const cut = () => {
    for (const connection of open) {
      connection.destroy();
    }
  };
  server.on('connection', (connection) => {
    if (down) {
      connection.destroy();
      return;
    }
    open.add(connection);
    connection.on('close', () => open.delete(connection));
  });
  const help = '{ms}: cuts every connection and takes no new one until the time is over (5 s).';
  onControl('outage', help, (options) => {
    const { ms } = adjust({ ms: 5000 }, options);
    down = true;
    // After this call's own answer is out.
    setTimeout(cut, 20);
    setTimeout(() => {
      down = false;
    }, ms);
  });
  return { cut };
}
