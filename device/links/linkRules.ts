/** Whether opening the URL could run code that the URL itself contains. */
export function canRunCode(url: string): boolean {
  return /^\s*(javascript|vbscript|data|blob):/i.test(url);
}
