/** No-op: browsers ask the server whether a cached picture is still current. */
export async function clearFastImageCache(): Promise<void> {}
