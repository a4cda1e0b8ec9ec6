import { api } from './api';
import type { ApiClient } from './apiClient';
import { EVENT_CONSTANTS, GatewayError } from './constants';
import { API_ENDPOINTS } from './endpoints';
import { session } from './session';

interface TokenReply {
  data: { accessToken: string };
}

const TOKEN_HEADER = 'X-Access-Token';
const CLIENT_TOKEN_HEADER = 'X-Client-Token';

const NOBODY = { clientToken: '', tenantId: 0, subOrgId: 0 };

/** One for all clients of the process. */
let accessToken = '';
/** Whose token it is. */
let holder = NOBODY;
/** Under way, by the token that they replace. */
const renewals = new Map<string, Promise<void>>();

session.onEnd(() => {
  accessToken = '';
  holder = NOBODY;
});

async function getAccessToken(clientToken: string, tenantId: number, subOrgId: number) {
  const { data } = await api.post<TokenReply>(API_ENDPOINTS.GENERATE_TOKEN, undefined, {
    [CLIENT_TOKEN_HEADER]: clientToken,
    'X-Tenant-Id': String(tenantId),
    'X-SubOrg-Id': String(subOrgId),
  });
  return read(data);
}

async function getRefreshedToken(token: string): Promise<string> {
  const headers = { [TOKEN_HEADER]: token };
  const { data } = await api.post<TokenReply>(API_ENDPOINTS.REFRESH_TOKEN, undefined, headers);
  return read(data);
}

/** What the gateway knows of the user whose token this is. */
export async function getEventAttributes(token: string): Promise<unknown> {
  const headers = { [TOKEN_HEADER]: token };
  return (await api.get(API_ENDPOINTS.GET_EVENT_ATTRIBUTES, undefined, headers)).data;
}

function read({ data }: TokenReply): string {
  if (!data.accessToken) {
    throw new Error(EVENT_CONSTANTS.INVALID_TOKEN);
  }
  return data.accessToken;
}

/** Trades the host's token for an access token; answers what that says about the user. */
export async function fetchUserData<UserData>(
  clientToken: string,
  tenantId: number,
  subOrgId: number,
): Promise<UserData> {
  const current = { clientToken, tenantId, subOrgId };
  holder = current;
  // Nobody may go on with the token of who was signed in before.
  accessToken = '';
  const token = await getAccessToken(clientToken, tenantId, subOrgId);
  const userData = readPayload<UserData>(token);
  if (holder !== current) {
    throw new Error('Nobody wants this token any more');
  }
  accessToken = token;
  return userData;
}

/** The signature is for the gateways: nothing is decided here by what the token says. */
function readPayload<Payload>(token: string): Payload {
  const segment = token.split('.')[1];
  if (!segment) {
    throw new Error(EVENT_CONSTANTS.INVALID_TOKEN);
  }
  try {
    const bytes = atob(segment.replaceAll('-', '+').replaceAll('_', '/'));
    const escaped = Array.from(
      bytes,
      (byte) => `%${byte.charCodeAt(0).toString(16).padStart(2, '0')}`,
    );
    return JSON.parse(decodeURIComponent(escaped.join('')));
  } catch {
    // What the parser says would quote the token.
    throw new Error(EVENT_CONSTANTS.INVALID_TOKEN);
  }
}

/**
 * Sends the access token with each request and gets another one when the gateway wants it. With
 * `getClientToken` it also helps itself when the host's token is no longer accepted.
 */
export function addAuthInterceptor(
  client: ApiClient,
  getClientToken?: () => string | Promise<string>,
): () => void {
  return client.install({
    // What one player has sent must not reach the account of the next, nor its answer him.
    follow: () => session.createCurrentCheck(),
    prepare({ headers }) {
      headers[TOKEN_HEADER] = accessToken;
    },
    async mend({ data }, { headers }) {
      const code = data?.status?.code;
      if (code === GatewayError.JWTTokenExpired) {
        await renew(headers[TOKEN_HEADER] ?? '');
        return true;
      }
      if (code === GatewayError.ClientTokenInvalid && getClientToken) {
        await fetchUserData(await getClientToken(), holder.tenantId, holder.subOrgId);
        return true;
      }
      return false;
    },
  });
}

/** Notices when the host's token is no longer accepted: the user has been signed out elsewhere. */
export function addSessionInterceptor(client: ApiClient, onEnd: () => void): () => void {
  return client.install({
    conclude({ headers }, reply) {
      // A late reply may be meant for who was signed in before.
      const isCurrent =
        headers[CLIENT_TOKEN_HEADER] === holder.clientToken ||
        headers[TOKEN_HEADER] === accessToken;
      if (isCurrent && reply?.data?.status?.code === GatewayError.ClientTokenInvalid) {
        onEnd();
      }
    },
  });
}

/** However many calls are refused for the same token, it is renewed once. */
async function renew(refused: string): Promise<void> {
  if (refused !== accessToken) {
    return;
  }
  const renewal = renewals.get(refused) ?? replace(refused);
  renewals.set(refused, renewal);
  await renewal.finally(() => renewals.delete(refused));
}

async function replace(refused: string): Promise<void> {
  const token = await getRefreshedToken(refused);
  if (refused === accessToken) {
    accessToken = token;
  }
}
