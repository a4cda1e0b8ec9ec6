const DEFAULT_STATUS_CODES_TO_RETRY = [503, 504];
const DEFAULT_RETRY_THRESHOLD = 2;

interface RetryRules {
  statusCodesToRetry?: number[];
  retryCount?: { default?: unknown; apis?: Record<string, unknown> };
}

let readRules = (): RetryRules => ({});

/** The remote configuration hands its rules down when it starts; they may change at any time. */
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
