/** A browser asks the server by itself whether a picture is still the one that it has. */
export async function clearFastImageCache(): Promise<void> {}
