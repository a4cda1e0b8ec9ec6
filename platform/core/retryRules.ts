const DEFAULT_STATUS_CODES_TO_RETRY = [503, 504];
const DEFAULT_RETRY_THRESHOLD = 2;

interface RetryRules {
  statusCodesToRetry?: number[];
  retryCount?: { default?: unknown; apis?: Record<string, unknown> };
}

let readRules = (): RetryRules => ({});

/**
 * Sets the function that reads the retry rules from the remote configuration, where they can change
 * at any time. The configuration is loaded by HTTP itself, so the HTTP client can't import it.
 */
export function setRetryRules(read: () => RetryRules): void {
  readRules = read;
}

export function getRetryCount(identifier?: string): number {
  const { retryCount } = readRules();
  const ownCount = identifier ? retryCount?.apis?.[identifier] : undefined;
  const count = Number(ownCount ?? retryCount?.default);
  return Number.isNaN(count) ? DEFAULT_RETRY_THRESHOLD : count;
}

export function getStatusCodesToRetry(): number[] {
  const codes = readRules().statusCodesToRetry ?? DEFAULT_STATUS_CODES_TO_RETRY;
  return Array.isArray(codes) ? codes : [];
}
