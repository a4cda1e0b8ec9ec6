/** No header: browsers send their own, and code can't change it. */
export function userAgentHeader(): { 'User-Agent'?: string } {
  return {};
}
