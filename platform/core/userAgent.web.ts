/** A browser sends its own and lets nobody else set it. */
export function userAgentHeader(): { 'User-Agent'?: string } {
  return {};
}
