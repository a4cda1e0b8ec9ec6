/**
 * Names of the files that were downloaded since the page was loaded. A page can't look into the
 * browser's download folder.
 */
const downloaded = new Set<string>();

export async function isDownloaded(name: string): Promise<boolean> {
  return downloaded.has(name);
}

/** Downloads a file and returns the HTTP status. The file is kept only if the status is 200. */
export async function download(url: string, name: string): Promise<number> {
  const response = await fetch(url);
  if (response.status === 200) {
    const link = document.createElement('a');
    link.href = URL.createObjectURL(await response.blob());
    link.download = name;
    link.click();
    URL.revokeObjectURL(link.href);
    downloaded.add(name);
  }
  return response.status;
}
