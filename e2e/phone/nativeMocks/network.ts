import { gzipSync } from 'node:zlib';
import { WebSocket as Line } from 'ws';
import { readFile } from './files';
import { type Call, connections, cookieHeader, type Reply, send } from './http';
import { phone } from './phone';
import { untilEnd } from './process';
import { tellApp } from './tellApp';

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

const calls = new Map<number, () => void>();

const BOUNDARY = 'a-part-of-the-form';

/** Files are read only here, from where the app says that they are. */
function formOf(parts: Part[]): Buffer {
  const pieces = parts.map(({ headers, string = '', uri }) => {
    const lines = headers.map(([name, value]) => `${name}: ${value}\r\n`).join('');
    const content = uri ? readFile(uri) : Buffer.from(string);
    return [Buffer.from(`--${BOUNDARY}\r\n${lines}\r\n`), content, Buffer.from('\r\n')];
  });
  return Buffer.concat([...pieces.flat(), Buffer.from(`--${BOUNDARY}--\r\n`)]);
}

function bodyOf(data: RequestBody, headers: Record<string, string>): Call['body'] {
  const isPacked = headers['content-encoding'] === 'gzip' && data.string !== undefined;
  if (!isPacked) {
    delete headers['content-encoding'];
  }
  if (data.formData) {
    headers['content-type'] = `multipart/form-data; boundary=${BOUNDARY}`;
    return formOf(data.formData);
  }
  const content = data.string ?? (data.base64 && Buffer.from(data.base64, 'base64'));
  if (content !== undefined && !headers['content-type']) {
    throw new Error('Payload is set but no content-type header specified');
  }
  return content !== undefined && isPacked ? gzipSync(content) : content;
}

/** Of `NetworkingModule.kt`; the framework's `XMLHttpRequest` stands on it. */
export const networking = {
  sendRequest(
    method: string,
    url: string,
    id: number,
    headerList: [string, string][],
    data: RequestBody,
    responseType: 'text' | 'base64',
    _tellsProgress: boolean,
    _timeout: number,
    withCredentials: boolean,
  ): void {
    const headers = Object.fromEntries(
      headerList.map(([name, value]) => [name.toLowerCase(), String(value)]),
    );
    const hasBody = !['GET', 'HEAD'].includes(method.toUpperCase());
    const transmit = async () => {
      const body = hasBody ? bodyOf(data, headers) : undefined;
      const { reply, cancel } = send(url, { method, headers, body }, withCredentials);
      calls.set(id, cancel);
      return reply;
    };
    transmit()
      .then(
        (reply) => {
          tellApp('didReceiveNetworkResponse', [id, reply.status, reply.headers, reply.url]);
          const encoding = responseType === 'text' ? 'utf8' : 'base64';
          tellApp('didReceiveNetworkData', [id, reply.body.toString(encoding)]);
          tellApp('didCompleteNetworkResponse', [id, null]);
        },
        (error) => tellApp('didCompleteNetworkResponse', [id, error.message]),
      )
      .finally(() => calls.delete(id));
  },
  abortRequest(id: number): void {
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

/** By `ConnectivityReceiver.java`. */
export const connectivity = () => ({
  type: phone.isOnline ? 'wifi' : 'none',
  isConnected: phone.isOnline,
  isInternetReachable: phone.isOnline,
  details: phone.isOnline ? { isConnectionExpensive: false } : {},
});

/** A phone that leaves its network takes every connection along. */
export function setOnline(isOnline: boolean): void {
  phone.isOnline = isOnline;
  for (const cut of isOnline ? [] : connections) {
    cut();
  }
  tellApp('netInfo.networkStatusDidChange', connectivity());
}

/** Of `WebSocketModule.kt`: it knows a connection only once it is open. */
const lines = new Map<number, Line>();

/** For what ends without a word, Android tells a failure and no code. */
const WITHOUT_CODE = [1005, 1006];

function sendOver(id: number, message: string | Buffer): void {
  const line = lines.get(id);
  if (line) {
    line.send(message);
  } else {
    tellApp('websocketFailed', { id, message: 'client is null' });
  }
}

export const webSocketModule = {
  connect(
    url: string,
    protocols: string[] | null,
    { headers = {} }: { headers?: object },
    id: number,
  ) {
    const fail = (message: string) => tellApp('websocketFailed', { id, message });
    if (!phone.isOnline) {
      setImmediate(fail, 'Unable to resolve host');
      return;
    }
    const { origin } = new URL(url.replace(/^ws/, 'http'));
    const line = new Line(url, protocols ?? [], {
      headers: { ...cookieHeader(), origin, ...headers },
    });
    line.on('open', () => {
      lines.set(id, line);
      tellApp('websocketOpen', { id, protocol: line.protocol });
    });
    line.on('message', (data, isBinary) => {
      const content = data as Buffer;
      tellApp('websocketMessage', {
        id,
        type: isBinary ? 'binary' : 'text',
        data: content.toString(isBinary ? 'base64' : 'utf8'),
      });
    });
    line.on('error', () => {});
    const cut = () => line.terminate();
    connections.add(cut);
    line.on('close', (code, reason) => {
      connections.delete(cut);
      forget();
      if (WITHOUT_CODE.includes(code)) {
        fail('Connection closed');
      } else {
        tellApp('websocketClosed', { id, code, reason: String(reason) });
      }
    });
    const forget = untilEnd(() => {
      line.removeAllListeners().on('error', () => {});
      line.terminate();
    });
  },
  send: (message: string, id: number) => sendOver(id, message),
  sendBinary: (content: string, id: number) => sendOver(id, Buffer.from(content, 'base64')),
  ping() {},
  close(code: number, reason: string, id: number) {
    try {
      lines.get(id)?.close(code, reason);
      lines.delete(id);
    } catch {
      // A code that the protocol keeps to itself closes nothing.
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

/** Of `ExpoFetchModule.kt`; a phone's `fetch` stands on it. */
export function fetchModule() {
  const { SharedObject } = globalThis.expo;

  class NativeResponse extends SharedObject {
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
      return false;
    }
    async startStreaming() {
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
      this.cancel = cancel;
      this.response.reply = await reply;
    }
  }

  return { NativeRequest, NativeResponse };
}
