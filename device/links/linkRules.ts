/** Addresses that run code, or bring some along, wherever they are opened. */
export function runsCode(address: string): boolean {
  return /^\s*(javascript|vbscript|data|blob):/i.test(address);
}
