/** Always false: in a browser the caller has to use `openLink`. */
export async function openBrowser(_url: string): Promise<boolean> {
  return false;
}
