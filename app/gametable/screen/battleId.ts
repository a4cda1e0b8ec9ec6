/** Returns the battle id in the URL of a table, or "" if there is none. */
export function extractBattleIdFromWsUrl(url: string): string {
  const start = url.indexOf('__g_key');
  const end = url.lastIndexOf('&playerId');
  return start < 0 || end < start
    ? ''
    : (url.slice(start + '__g_key'.length, end).split('_')[1] ?? '');
}
