/**
 * Access tokens for the KYC servers.
 *
 * The app gives the SDK its session id, the client token. The SDK exchanges it for an access token:
 * a JWT whose payload contains the user data. Each request to the gateway carries the access token.
 * The gateway refuses a token with one of these codes:
 *
 * - 4003, expired, or 4002, unknown: the token is replaced, once for all requests that were refused.
 *   Then each of them is sent again, once. New requests wait for the new token.
 * - 4001, the app's session has ended: the app is notified and signs the user out.
 *
 * The gateway replaces a token when it renews it, and from then on refuses the old one as unknown. If
 * the reply to the renewal is lost, the app has only the old token. So after 4002 for a renewal, it
 * exchanges the client token again.
 *
 * A sign-out clears the token. Requests of the previous user are not repeated, and their callers
 * get no result.
 */

import { isAxiosError } from 'axios';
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

const NO_HOLDER = { clientToken: '', tenantId: 0, subOrgId: 0 };

/** Empty until the first exchange, and after a sign-out. */
let accessToken = '';
/** The credentials for which `accessToken` was issued, or is being requested. */
let holder = NO_HOLDER;
/** Running renewals, by the token that is being replaced. */
const renewals = new Map<string, Promise<void>>();

session.onEnd(() => {
  accessToken = '';
  holder = NO_HOLDER;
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

/** Returns the gateway's analytics properties of the user to whom the token belongs. */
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

/** Exchanges the client token for an access token, and returns the user data in its payload. */
export async function fetchUserData<UserData>(
  clientToken: string,
  tenantId: number,
  subOrgId: number,
): Promise<UserData> {
  const current = { clientToken, tenantId, subOrgId };
  holder = current;
  // No request may use the previous user's token while the new one is being fetched.
  accessToken = '';
  const token = await getAccessToken(clientToken, tenantId, subOrgId);
  const userData = readPayload<UserData>(token);
  if (holder !== current) {
    throw new Error('Dropped an access token: the user has signed out in the meantime');
  }
  accessToken = token;
  return userData;
}

/**
 * Decodes the payload without checking the signature. Only the servers check it, so the app must
 * not grant any rights by what the payload says.
 */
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
    // The original error message could contain parts of the token.
    throw new Error(EVENT_CONSTANTS.INVALID_TOKEN);
  }
}

/**
 * Adds the access token to each request of the client, and renews it when it has expired. With
 * `getClientToken`, a client token that is no longer accepted is replaced too.
 */
export function addAuthInterceptor(
  client: ApiClient,
  getClientToken?: () => string | Promise<string>,
): () => void {
  return client.install({
    // After a sign-out, a repeated request would carry the next user's token.
    createRelevanceCheck: () => session.createCurrentCheck(),
    async prepare({ headers }) {
      // If the renewal fails, the gateway refuses the old token again, which starts another renewal.
      await renewals.get(accessToken)?.catch(() => {});
      headers[TOKEN_HEADER] = accessToken;
    },
    async resolveRefusal({ data }, { headers }) {
      const code = data?.status?.code;
      if (code === GatewayError.JWTTokenExpired || code === GatewayError.JWTTokenTampered) {
        await renewOnce(headers[TOKEN_HEADER] ?? '');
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

/** Calls `onEnd` if the server refuses the client token because the app's session has ended. */
export function addSessionInterceptor(client: ApiClient, onEnd: () => void): () => void {
  return client.install({
    onFinished({ headers }, reply) {
      // Ignore late replies to requests of the previous user.
      const isCurrent =
        headers[CLIENT_TOKEN_HEADER] === holder.clientToken ||
        headers[TOKEN_HEADER] === accessToken;
      if (isCurrent && reply?.data?.status?.code === GatewayError.ClientTokenInvalid) {
        onEnd();
      }
    },
  });
}

/** Replaces a refused token once, however many requests were refused because of it. */
async function renewOnce(refusedToken: string): Promise<void> {
  if (refusedToken !== accessToken) {
    return;
  }
  const renewal = renewals.get(refusedToken) ?? renew(refusedToken);
  renewals.set(refusedToken, renewal);
  await renewal.finally(() => renewals.delete(refusedToken));
}

async function renew(refusedToken: string): Promise<void> {
  const { clientToken, tenantId, subOrgId } = holder;
  const token = await getRefreshedToken(refusedToken).catch((failure) => {
    if (isUnknownToken(failure)) {
      return getAccessToken(clientToken, tenantId, subOrgId);
    }
    throw failure;
  });
  if (refusedToken === accessToken) {
    accessToken = token;
  }
}

const isUnknownToken = (failure: unknown) =>
  isAxiosError(failure) && failure.response?.data?.status?.code === GatewayError.JWTTokenTampered;
