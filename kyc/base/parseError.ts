import { hideIdentity } from './identityData';

/** An error as it is stored in the log. */
export interface PlainError {
  errorMsg: string;
  errorName: string;
  errorCause?: PlainError;
  /** Only for HTTP errors: the request, the error code and the status of the reply. */
  errorJson?: Record<string, unknown>;
}

const CREDENTIALS = ['x-access-token', 'x-client-token', 'init-id'];

/**
 * Converts an error for the log. The credentials and personal data of a failed request are left
 * out.
 */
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

/** Returns undefined for forms, because they contain pictures of documents. */
function readBody(data: unknown): unknown {
  try {
    return typeof data === 'string' ? JSON.parse(data) : undefined;
  } catch {
    return undefined;
  }
}
