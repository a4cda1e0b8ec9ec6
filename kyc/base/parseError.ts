import { hideIdentity } from './identityData';

/** An error as logs keep it. */
export interface PlainError {
  errorMsg: string;
  errorName: string;
  errorCause?: PlainError;
  /** What a failed call tells besides: its request, its code, the status of the reply. */
  errorJson?: Record<string, unknown>;
}

const CREDENTIALS = ['x-access-token', 'x-client-token', 'init-id'];

/** Leaves out the credentials of a failed request and what it told about the user. */
export function parseError(error: unknown): PlainError {
  if (!(error instanceof Error)) {
    return { errorMsg: String(error), errorName: typeof error };
  }
  const { message: errorMsg, name: errorName, cause } = error;
  return {
    errorMsg,
    errorName,
    ...(cause ? { errorCause: parseError(cause) } : {}),
    ...('toJSON' in error && typeof error.toJSON === 'function'
      ? { errorJson: describe(error.toJSON()) }
      : {}),
  };
}

function describe({ message, name, stack, cause, config, ...rest }: Record<string, unknown>) {
  return config ? { ...rest, config: describeRequest(config) } : rest;
}

function describeRequest(config: object) {
  const { url, baseURL, method, headers, params, data }: Record<string, unknown> = { ...config };
  return {
    url,
    baseURL,
    method,
    headers: Object.fromEntries(
      Object.entries(headers ?? {}).filter(([name]) => !CREDENTIALS.includes(name.toLowerCase())),
    ),
    ...hideIdentity({ params, data: readBody(data) }),
  };
}

/** Forms are left out: they hold pictures of documents. */
function readBody(data: unknown): unknown {
  try {
    return typeof data === 'string' ? JSON.parse(data) : undefined;
  } catch {
    return undefined;
  }
}
