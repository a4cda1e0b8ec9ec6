/** The battle's id within the address of its table; nothing when it can't be found there. */
export function extractBattleIdFromWsUrl(url: string): string {
  const start = url.indexOf('__g_key');
  const end = url.lastIndexOf('&playerId');
  return start < 0 || end < start
    ? ''
    : (url.slice(start + '__g_key'.length, end).split('_')[1] ?? '');
}
