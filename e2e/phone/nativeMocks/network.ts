/*
 * Gives the app its network: `networking` for `XMLHttpRequest`, `webSocketModule` for WebSockets
 * and `fetchModule()` for `fetch`. HTTP requests go through `send()` in `http.ts`, while sockets
 * are opened here. All of them obey `phone.isOnline` when they start and register in
 * `connections`, so `setOnline(false)` can break them. Results of `XMLHttpRequest` and sockets
 * return as native events that carry the app's own id, those of `fetch` as promises.
 */
import { gzipSync } from 'node:zlib';
import { WebSocket as NodeWebSocket } from 'ws';
import { emitNativeEvent } from './emitNativeEvent';
import { readFile } from './files';
import { type Call, connections, cookieHeader, type Reply, send } from './http';
import { phone } from './phone';
import { onProcessEnd } from './process';

interface Part {
  headers: [string, string][];
  string?: string;
  uri?: string;
}

interface RequestBody {
  string?: string;
  base64?: string;
  formData?: Part[];
}

/**
 * Functions that cancel the running requests of `networking`, by the id that the app has given
 * them.
 */
const calls = new Map<number, () => void>();

const BOUNDARY = 'a-part-of-the-form';

/**
 * Builds the body of a form. Reads the files only when the request is sent, as on a phone. The
 * request fails if a file is gone.
 */
function formOf(parts: Part[]): Buffer {
  const chunks = parts.map(({ headers, string = '', uri }) => {
    const lines = headers.map(([name, value]) => `${name}: ${value}\r\n`).join('');
    const content = uri ? readFile(uri) : Buffer.from(string);
    // An empty line separates headers and content. A part with the header `x: y` and the string
    // `1` becomes `--a-part-of-the-form`, `x: y`, an empty line and `1`, each ended by `\r\n`. The
    // closing boundary has two more dashes at its end.
    return [Buffer.from(`--${BOUNDARY}\r\n${lines}\r\n`), content, Buffer.from('\r\n')];
  });
  return Buffer.concat([...chunks.flat(), Buffer.from(`--${BOUNDARY}--\r\n`)]);
}

/**
 * Changes `headers` to fit the body, so it must run before they are sent. Expects their names in
 * lower case.
 */
function bodyOf(data: RequestBody, headers: Record<string, string>): Call['body'] {
  const isCompressed = headers['content-encoding'] === 'gzip' && data.string !== undefined;
  if (!isCompressed) {
    // Only strings are compressed here. For forms and base64 data the header has to go, or the
    // server would try to unzip a plain body.
    delete headers['content-encoding'];
  }
  if (data.formData) {
    // Replaces any type set by the app, because the server needs this boundary to split the parts.
    headers['content-type'] = `multipart/form-data; boundary=${BOUNDARY}`;
    return formOf(data.formData);
  }
  const content = data.string ?? (data.base64 && Buffer.from(data.base64, 'base64'));
  if (content !== undefined && !headers['content-type']) {
    throw new Error('Payload is set but no content-type header specified');
  }
  return content !== undefined && isCompressed ? gzipSync(content) : content;
}

/** Behaves like `NetworkingModule.kt`, on which `XMLHttpRequest` is based. */
export const networking = {
  sendRequest(
    method: string,
    url: string,
    id: number,
    headerList: [string, string][],
    data: RequestBody,
    responseType: 'text' | 'base64',
    _reportsProgress: boolean,
    _timeout: number,
    withCredentials: boolean,
  ): void {
    const headers = Object.fromEntries(
      headerList.map(([name, value]) => [name.toLowerCase(), String(value)]),
    );
    const hasBody = !['GET', 'HEAD'].includes(method.toUpperCase());
    // As an async function it turns errors of `bodyOf()`, such as a missing file, into a
    // rejection, which is reported like a failed connection. Nothing in it waits before
    // `calls.set()`, so `abortRequest()` works as soon as `sendRequest()` has returned.
    const transmit = async () => {
      const body = hasBody ? bodyOf(data, headers) : undefined;
      const { reply, cancel } = send(url, { method, headers, body }, withCredentials);
      calls.set(id, cancel);
      return reply;
    };
    transmit()
      .then(
        (reply) => {
          // The order of the three events matters: status and headers, then the whole body at
          // once, then completion with null for "no error". A failed request sends only the last
          // one, with the error's message.
          emitNativeEvent('didReceiveNetworkResponse', [
            id,
            reply.status,
            reply.headers,
            reply.url,
          ]);
          const encoding = responseType === 'text' ? 'utf8' : 'base64';
          emitNativeEvent('didReceiveNetworkData', [id, reply.body.toString(encoding)]);
          emitNativeEvent('didCompleteNetworkResponse', [id, null]);
        },
        (error) => emitNativeEvent('didCompleteNetworkResponse', [id, error.message]),
      )
      .finally(() => calls.delete(id));
  },
  abortRequest(id: number): void {
    // The request then fails with `Canceled` and is reported as completed with that error. An id
    // that has already finished is ignored.
    calls.get(id)?.();
  },
  clearCookies(done: (hadSome: boolean) => void): void {
    const hadSome = phone.cookies.size > 0;
    phone.cookies.clear();
    done(hadSome);
  },
  addListener() {},
  removeListeners() {},
};

/** Returns the network state in the format of `ConnectivityReceiver.java`. */
export const connectivity = () => ({
  type: phone.isOnline ? 'wifi' : 'none',
  isConnected: phone.isOnline,
  isInternetReachable: phone.isOnline,
  details: phone.isOnline ? { isConnectionExpensive: false } : {},
});

/** Switches the network on or off. Switching it off breaks all connections. */
export function setOnline(isOnline: boolean): void {
  // Set before the connections break, so that a request which the app repeats at once fails too.
  phone.isOnline = isOnline;
  for (const breakConnection of isOnline ? [] : connections) {
    breakConnection();
  }
  emitNativeEvent('netInfo.networkStatusDidChange', connectivity());
}

/**
 * Open WebSockets by the id that the app has given them. Like `WebSocketModule.kt`, without those
 * still opening.
 */
const openSockets = new Map<number, NodeWebSocket>();

/**
 * Close codes that mean that no code was received. Android then reports a failure instead of a
 * close.
 */
const MISSING_CODES = [1005, 1006];

function sendMessage(id: number, message: string | Buffer): void {
  const socket = openSockets.get(id);
  if (socket) {
    socket.send(message);
  } else {
    emitNativeEvent('websocketFailed', { id, message: 'client is null' });
  }
}

export const webSocketModule = {
  connect(
    url: string,
    protocols: string[] | null,
    { headers = {} }: { headers?: object },
    id: number,
  ) {
    const fail = (message: string) => emitNativeEvent('websocketFailed', { id, message });
    if (!phone.isOnline) {
      // Delayed until `connect()` has returned, as a real failure would be.
      setImmediate(fail, 'Unable to resolve host');
      return;
    }
    const { origin } = new URL(url.replace(/^ws/, 'http'));
    const socket = new NodeWebSocket(url, protocols ?? [], {
      headers: { ...cookieHeader(), origin, ...headers },
    });
    socket.on('open', () => {
      openSockets.set(id, socket);
      emitNativeEvent('websocketOpen', { id, protocol: socket.protocol });
    });
    socket.on('message', (data, isBinary) => {
      const content = data as Buffer;
      emitNativeEvent('websocketMessage', {
        id,
        type: isBinary ? 'binary' : 'text',
        data: content.toString(isBinary ? 'base64' : 'utf8'),
      });
    });
    // Node throws on an `error` event without a listener. Nothing is reported here because `close`
    // follows and does that, so the app hears of a failure once.
    socket.on('error', () => {});
    const breakConnection = () => socket.terminate();
    connections.add(breakConnection);
    socket.on('close', (code, reason) => {
      connections.delete(breakConnection);
      // Declared further down, which works because `close` is only emitted after `connect()` has
      // returned.
      removeEndListener();
      // `terminate()` closes without a closing handshake, which gives code 1006, so going offline
      // reaches the app as `websocketFailed` and not as `websocketClosed`.
      if (MISSING_CODES.includes(code)) {
        fail('Connection closed');
      } else {
        emitNativeEvent('websocketClosed', { id, code, reason: String(reason) });
      }
    });
    const removeEndListener = onProcessEnd(() => {
      // Without its listeners the socket can't send events to the next start of the app. The empty
      // `error` listener is needed again because ending a socket that is still connecting emits an
      // error.
      socket.removeAllListeners().on('error', () => {});
      socket.terminate();
    });
  },
  send: (message: string, id: number) => sendMessage(id, message),
  sendBinary: (content: string, id: number) => sendMessage(id, Buffer.from(content, 'base64')),
  ping() {},
  close(code: number, reason: string, id: number) {
    try {
      openSockets.get(id)?.close(code, reason);
      // Skipped if `close()` throws, so the socket remains usable. After a successful call,
      // sending with this id fails with `client is null`, even while the closing handshake is
      // still under way.
      openSockets.delete(id);
    } catch {
      // The protocol forbids apps to use some codes. The socket then stays open.
    }
  },
  addListener() {},
  removeListeners() {},
};

interface FetchRequest {
  credentials: 'include' | 'omit';
  headers: [string, string][];
  method: string;
}

/** Behaves like `ExpoFetchModule.kt`, on which `fetch` is based on phones. */
export function fetchModule() {
  const { SharedObject } = globalThis.expo;

  class NativeResponse extends SharedObject {
    /**
     * Set by `NativeRequest` once the whole reply has arrived. Until then the getters return
     * defaults, such as -1 for the status.
     */
    reply?: Reply;
    get _rawHeaders() {
      return Object.entries(this.reply?.headers ?? {});
    }
    get status() {
      return this.reply?.status ?? -1;
    }
    get statusText() {
      return this.reply?.statusText ?? '';
    }
    get url() {
      return this.reply?.url ?? '';
    }
    get redirected() {
      // Node's `request()` doesn't follow redirects, so the reply is for the requested address.
      return false;
    }
    async startStreaming() {
      // The body is complete by now, so it is returned in one piece and no events for further
      // chunks follow.
      return new Uint8Array(this.reply?.body ?? []);
    }
    async cancelStreaming() {}
    async arrayBuffer() {
      return new Uint8Array(this.reply?.body ?? []).buffer;
    }
    async text() {
      return String(this.reply?.body ?? '');
    }
  }

  class NativeRequest extends SharedObject {
    cancel = () => {};
    constructor(private response: NativeResponse) {
      super();
    }
    async start(
      url: string,
      { credentials, headers, method }: FetchRequest,
      body: Uint8Array | null,
    ): Promise<void> {
      const call = { method, headers: Object.fromEntries(headers), body: body ?? undefined };
      const { reply, cancel } = send(url, call, credentials === 'include');
      // Assigned before waiting for the reply, since cancelling is of use only while the request
      // runs. It makes `start()` reject.
      this.cancel = cancel;
      this.response.reply = await reply;
    }
  }

  return { NativeRequest, NativeResponse };
}
