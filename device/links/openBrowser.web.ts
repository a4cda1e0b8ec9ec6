/** There is no other way out of a browser than that of every link. */
export async function openBrowser(_address: string): Promise<boolean> {
  return false;
}
