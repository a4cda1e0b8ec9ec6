import { createApiClient } from './apiClient';
import { BASE_URL } from './endpoints';

/** Client for the base gateway, the log server and the configuration server. */
export const apiClient = createApiClient(BASE_URL);

type HeaderValues = Record<string, string>;

/** If `timeout` is missing, the client's default applies. */
export const api = {
  get: <Body>(url: string, params: object = {}, headers?: HeaderValues, timeout?: number) =>
    apiClient.request<Body>({ url, params, headers, timeout }),
  post: <Body>(url: string, data: object = {}, headers?: HeaderValues, timeout?: number) =>
    apiClient.request<Body>({ url, method: 'post', data, headers, timeout }),
  put: <Body>(url: string, data: object = {}, headers?: HeaderValues, timeout?: number) =>
    apiClient.request<Body>({ url, method: 'put', data, headers, timeout }),
};
